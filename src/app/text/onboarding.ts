/** The next thing to do, where the situation alone doesn't tell: by the name under which the server knows it. */
const next: Record<string, string> = {
  enviar: 'Está tudo preenchido. Confira e envie para análise.',
  conta: 'Seus dados foram aprovados. Informe a conta em que você vai receber.',
  termo: 'Seus dados foram aprovados. Assine o termo de posse.',
  outroTermo: 'O termo de posse está sendo corrigido. Avisaremos quando o novo chegar.',
  documentos: 'Parte dos seus dados foi aprovada. Envie o termo de posse assinado.',
  pronto: 'Você tomou posse. O órgão vai falar com você sobre o seu primeiro dia.',
}

/** What the home's card says of a request to be brought into service. */
export function GetTextoCardVRDA(
  SituacaoDePara: string,
  CodigoRequerimento: string,
  Estado: string,
  IsEnvioPermetido: boolean,
) {
  const request = CodigoRequerimento && ` nº ${CodigoRequerimento}`
  const texts: Record<string, string> = {
    'Em Rascunho': `Continue seu ingresso${request} de onde parou.`,
    'Aguardando Preenchimento': 'Preencha seus dados para ingressar no serviço público.',
    'Em Análise': 'Recebemos seus dados. Avisaremos quando a análise terminar.',
    'Devolvido para correção': 'Corrija os dados que apontamos e envie de novo.',
    Deferido: 'Seus dados foram aprovados.',
    'Deferido Parcialmente': 'Parte dos seus dados foi aprovada. Veja o que falta.',
    Indeferido: 'Seu ingresso não foi aprovado. Veja o motivo.',
  }
  const open = ['Em Rascunho', 'Aguardando Preenchimento', 'Devolvido para correção']
  if (open.includes(SituacaoDePara) && !IsEnvioPermetido)
    return 'O prazo para enviar seus dados terminou. Fale com o órgão que chamou você.'
  return next[Estado] ?? texts[SituacaoDePara] ?? Estado
}
