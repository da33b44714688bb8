/** What people agree to before they answer. */
export const TERMO = `<p>O <b>perfil profissional</b> ajuda o órgão que chamou você a escolher a unidade em que você vai trabalhar.</p>
<h3>Quem vê as respostas</h3><p>Só a equipe de gestão de pessoas do órgão. Nenhuma resposta muda a sua classificação nem o seu direito à vaga.</p>
<h3>Por quanto tempo</h3><p>As respostas ficam guardadas até um ano depois da posse. Depois são apagadas.</p>
<h3>O que você pode fazer</h3><ul><li>Responder aos poucos: cada página fica salva.</li><li>Mudar o que respondeu até enviar.</li><li>Pedir ao órgão uma cópia do que enviou.</li></ul>
<h3>Seu compromisso</h3><p>Responda você mesmo, com sinceridade. Se alguma pergunta não fizer sentido, escolha “Nem um nem outro”.</p>
<p>Ao aceitar, você autoriza o uso das respostas para a escolha da sua unidade, e para nada além disso.</p>`
