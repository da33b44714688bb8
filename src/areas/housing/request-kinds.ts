import { Building2, HandCoins, House, Truck } from '@lucide/vue'
import { GetTipoDocumentoMoradia } from '../../app/filing/housing.ts'
import type { RequestKinds } from '../../app/filing/kinds.ts'
import { moradores, SOBRE } from './request-metadata.ts'

/** One of these documents proves it. */
const um = (lugar: string, tipos: string[], opcional = false) =>
  tipos.map(tipo => {
    const { MnemonicoTipoDocumento, NomeDocumento } = JSON.parse(GetTipoDocumentoMoradia(tipo))
    return {
      TipoDocumento: MnemonicoTipoDocumento as string,
      NomeDocumento: NomeDocumento as string,
      lugar,
      opcional,
    }
  })
const custo = um('Recibo ou cobrança do aluguel', ['RECAL', 'BOBAN', 'NTFIS'])

const mudanca = {
  name: 'Mudança de imóvel',
  icon: Truck,
  about: SOBRE,
  data: {
    MORDATA: 'Data da mudança',
    MORVALOR: 'Valor mensal previsto',
    MORENDER: 'Novo endereço',
    moradores,
  },
}
const ressarcimento = {
  name: 'Ressarcimento de moradia',
  icon: HandCoins,
  documents: [...custo, ...um('Comprovante do pagamento', ['COPBA', 'COTRA'], true)],
  about: SOBRE,
  data: { MORPERIODO: 'Período', MORVALOR: 'Valor pedido' },
}

/** The requests of the housing allowance, under the codes by which its home tells them apart. */
export default {
  AUX: {
    name: 'Auxílio-moradia',
    icon: House,
    text: 'Benefício, imóvel, mudança e ressarcimento',
    start: 'MoradiaHome',
    resume: 'MoradiaBeneficioP1?Id=',
    detail: 'MoradiaBeneficioDetalhe?Id=',
    documents: custo,
    about: SOBRE,
    data: { MORVALOR: 'Valor mensal previsto', MORENDER: 'Endereço', MORDECLA: 'Declarações', moradores },
  },
  IMV: {
    name: 'Imóvel do auxílio-moradia',
    icon: Building2,
    start: 'MoradiaHome',
    unlisted: true,
    resume: 'SolicitarImovelP1?Id=',
    detail: 'MoradiaImovelDetalhe?Id=',
    about: SOBRE,
    data: {
      MORFUNC: 'Direito pela função ou pelo cargo',
      MORTIPO: 'Tipo de imóvel',
      MORVALOR: 'Valor mensal',
      MORENDER: 'Endereço',
      MORDECLA: 'Declarações',
      moradores,
    },
  },
  MIA: {
    ...mudanca,
    start: 'MoradiaHome',
    unlisted: true,
    resume: 'SolicitarMudancaImovelP1?Id=',
    detail: 'MoradiaMudancaImovelDetalhe?Id=',
  },
  RCM: {
    ...ressarcimento,
    start: 'MoradiaHome',
    unlisted: true,
    resume: 'SolicitarRessarcimentoP1?Id=',
    detail: 'MoradiaRessarcimentoDetalhe?Id=',
  },
  /** Former servants only read what they told while they were servants. */
  MIAEX: { ...mudanca, start: 'MoradiaHomeExServidor', unlisted: true, resume: 'MoradiaHomeExServidor?Id=' },
  /** They have screens of their own for the reimbursement. */
  RCMEX: {
    ...ressarcimento,
    text: 'Aluguéis pagos enquanto você era servidor',
    start: 'MoradiaHomeExServidor',
    resume: 'SolicitarRessarcimentoExServidorP1?Id=',
    detail: 'MoradiaRessarcimentoDetalheExServidor?Id=',
  },
} satisfies RequestKinds
