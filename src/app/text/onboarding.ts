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
    'Em Análise': `Recebemos seus dados${request}. Avisaremos quando a análise terminar.`,
    'Devolvido para correção': `Corrija os dados que apontamos${request && ` no pedido${request}`} e envie de novo.`,
    Deferido: 'Seus dados foram aprovados. Acompanhe os próximos passos.',
    'Deferido Parcialmente': 'Parte dos seus dados foi aprovada. Veja o que falta.',
    Indeferido: 'Seu ingresso não foi aprovado. Veja o motivo.',
  }
  const open = ['Em Rascunho', 'Aguardando Preenchimento', 'Devolvido para correção']
  if (open.includes(SituacaoDePara) && !IsEnvioPermetido) return 'O prazo para enviar seus dados terminou.'
  return texts[SituacaoDePara] ?? Estado
}
