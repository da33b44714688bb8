/** Codes of functioning, and what people have difficulty with. */
const CODES = `
b117 Funções intelectuais
b130 Energia e disposição
b134 Sono
b140 Atenção
b144 Memória
b152 Emoções
b156 Percepção
b164 Planejamento e organização
b210 Visão
b230 Audição
b235 Equilíbrio
b240 Tontura e zumbido
b280 Sensação de dor
b310 Voz
b410 Funções do coração
b420 Pressão arterial
b440 Respiração
b455 Resistência ao esforço
b710 Mobilidade das articulações
b730 Força muscular
b740 Resistência muscular
b760 Controle dos movimentos
d160 Concentrar a atenção
d166 Ler
d170 Escrever
d175 Resolver problemas
d220 Realizar várias tarefas
d240 Lidar com o estresse
d310 Compreender o que dizem
d330 Falar
d410 Mudar de posição
d415 Permanecer sentado ou em pé
d430 Levantar e carregar objetos
d440 Usar as mãos com precisão
d445 Usar as mãos e os braços
d450 Andar
d455 Subir escadas e correr
d470 Usar transporte
d475 Dirigir
d710 Conviver com outras pessoas
d850 Trabalhar`

export const difficulties = CODES.trim()
  .split('\n')
  .map(line => ({ codigoCif: line.slice(0, 4), descricaoCif: line.slice(5) }))
