import { linkKind } from '../../app/catalogue/home.ts'
import { dadosDe } from '../../app/people/registration.ts'
import { enderecoEm } from '../../app/places/address.ts'
import { formatDate } from '../../app/text/formats.ts'
import { FormatarCEP } from '../../app/text/masks.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { open } from '../../runtime/navigation.ts'
import { TelefonesCadastro } from '../personal/contract.ts'
import {
  DadosPessoaisReceitaCadastro,
  DeficienciaCadastro,
  DocumentacaoCadastro,
  EnderecoResidencialCadastro,
  OutrosDadosPessoaisCadastro,
} from '../personal/editors/contract.ts'
import { EmailsCadastro, EmailsConfirmacaoCadastro } from '../personal/email/contract.ts'
import {
  type Tipo,
  ValidacaoCadastralAcumuloBeneficioAposentado,
  ValidacaoCadastralAutodeclaracaoPensionista,
  ValidacaoCadastralAutodeclaracaoServidor,
  type wizards,
} from './contract.ts'

export type Dados = Outputs<(typeof wizards)['servidor']['passos'][number]['Carregar']>

/** Data that belong together: what is on record, what to mind of it, and the way to correct it. */
export interface Grupo {
  titulo: string
  linhas: (dados: Dados) => [rotulo: string, valor: string][]
  /** What lacks or differs, in plain words. */
  aviso?: (dados: Dados) => string | false
  corrigir?: (dados: Dados) => unknown
  /** Opens also while the step is on its way to the next one. */
  sempre?: boolean
  /** Its name in the event that tells of a correction. */
  assunto?: string
  /** The e-mail that it is about. */
  email?: 'pessoal' | 'institucional'
}

const autodeclaracao: Grupo = {
  titulo: 'Raça ou cor',
  linhas: ({ CorRaca }) => [['Você se declara', CorRaca.Descricao]],
  aviso: ({ CorRaca }) => !CorRaca.Codigo && 'Falta a sua declaração.',
  corrigir: () => open(ValidacaoCadastralAutodeclaracaoServidor),
  assunto: 'autodeclaracao',
}
const autodeclaracaoPensionista: Grupo = {
  ...autodeclaracao,
  corrigir: () => open(ValidacaoCadastralAutodeclaracaoPensionista),
  assunto: undefined,
}
const deficiencia: Grupo = {
  titulo: 'Deficiência',
  linhas: ({ ServidorFetch }) => [
    ['No seu cadastro', ServidorFetch.DadosBasicos.DeficienciaFisica.Descricao || 'Nenhuma'],
  ],
  corrigir: () => open(DeficienciaCadastro),
  sempre: true,
}

const origem: Grupo = {
  titulo: 'Onde você nasceu',
  linhas(dados) {
    const { Nacionalidade, nascidoExterior, PaisOrigem, AnoChegadaBrasil, Naturalidade } =
      dadosDe(dados).DadosBasicos
    return [
      ['Nacionalidade', Nacionalidade.Descricao],
      nascidoExterior ? ['País de origem', PaisOrigem.Descricao] : ['Nasceu em', Naturalidade.Formatado],
      ...(AnoChegadaBrasil ? [['Chegou ao Brasil em', AnoChegadaBrasil] as [string, string]] : []),
    ]
  },
  corrigir: () => open(OutrosDadosPessoaisCadastro, { IsValidacao: true }),
  assunto: 'dados_pessoais',
}

const comparados = [
  ['Nome', 'o nome'],
  ['NomeMae', 'o nome da mãe'],
  ['DataNascimento', 'a data de nascimento'],
  ['Sexo', 'o sexo'],
] as const
/** What the tax authority has otherwise, as people call it. */
export const divergencias = ({ ControleDivergencia, Receita }: Dados) =>
  comparados
    .filter(([campo]) => ControleDivergencia[campo])
    .map(([campo, nome]) => ({
      nome,
      receita: campo === 'DataNascimento' ? formatDate(Receita[campo]) : Receita[campo],
    }))
const receita: Grupo = {
  titulo: 'Nome e nascimento',
  linhas: ({ Cadastro }) => [
    ['Nome', Cadastro.Nome],
    ['Nome da mãe', Cadastro.NomeMae],
    ['Nascimento', formatDate(Cadastro.DataNascimento)],
    ['Sexo', Cadastro.Sexo],
  ],
  aviso: dados =>
    divergencias(dados)
      .map(({ nome, receita }) => `Na Receita Federal, ${nome} é ${receita}.`)
      .join(' '),
  corrigir: () => open(DadosPessoaisReceitaCadastro),
  assunto: 'dados_pessoais_receita',
}

const telefones: Grupo = {
  titulo: 'Telefones',
  linhas(dados) {
    const { TelefoneCelular, TelefoneFixo } = dadosDe(dados).DadosContato
    return [
      ['Celular', TelefoneCelular.Formatado],
      ['Fixo', TelefoneFixo.Formatado],
    ]
  },
  aviso: dados => !dadosDe(dados).DadosContato.TelefoneCelular.Numero && 'Falta o número do celular.',
  corrigir: () => open(TelefonesCadastro),
  assunto: 'telefones',
}
const endereco: Grupo = {
  titulo: 'Endereço residencial',
  linhas(dados) {
    const { Cep, ...lugar } = dadosDe(dados).Endereco
    return [
      ['Rua', enderecoEm({ ...lugar, Cep: '' }).rua],
      ['Cidade', enderecoEm({ ...lugar, Cep: '' }).lugar],
      ['CEP', FormatarCEP(Cep)],
    ]
  },
  corrigir: () => open(EnderecoResidencialCadastro),
  assunto: 'endereco',
}
const emailDe = (IsInstitucional: boolean): Grupo => {
  const tipo = IsInstitucional ? 'institucional' : 'pessoal'
  const nome = IsInstitucional ? 'Institucional' : 'Pessoal'
  const novo = ({ DadosAlteracaoEmail }: Dados) => DadosAlteracaoEmail[nome].Novo
  return {
    titulo: `E-mail ${tipo}`,
    linhas: dados => [['E-mail', dadosDe(dados).Email[nome]]],
    aviso(dados) {
      if (novo(dados)) return `Falta confirmar o novo: ${novo(dados)}`
      const { Email } = dadosDe(dados)
      return !Email[nome] && !(IsInstitucional && Email.InstitucionalOpcional) && 'Falta informar.'
    },
    corrigir: dados =>
      novo(dados)
        ? open(EmailsConfirmacaoCadastro, { IsOrigemValidacaoCadastral: true })
        : open(EmailsCadastro, { IsInstitucional, IsOrigemValidacaoCadastral: true }),
    assunto: `email_${tipo}`,
    email: tipo,
  }
}
const [emailInstitucional, emailPessoal] = [emailDe(true), emailDe(false)]

const documentos: Grupo = {
  titulo: 'Identidade e título',
  linhas(dados) {
    const { documentoIdentificacao: identidade, TituloEleitor, ...outros } = dadosDe(dados).Documentacao
    return [
      ['Identidade', [identidade.numero, identidade.orgao].filter(Boolean).join(' · ')],
      ['Emitida em', formatDate(identidade.dataExpedicao)],
      ['Título de eleitor', TituloEleitor.Numero],
      ['Emitido em', formatDate(TituloEleitor.DataEmissao)],
      ...('PisPasep' in outros ? [['PIS/PASEP', String(outros.PisPasep)] as [string, string]] : []),
    ]
  },
  aviso(dados) {
    const faltam = documentos.linhas(dados).filter(([, valor]) => !valor)
    return faltam.length > 0 && 'Complete o que não está informado.'
  },
  corrigir: () => open(DocumentacaoCadastro, { IsValidacaoCadastral: true }),
  assunto: 'documentos',
}

const pessoais: Grupo = {
  titulo: 'Quem você é',
  linhas: dados => [...receita.linhas(dados), ...origem.linhas(dados)],
}
const estagio: Grupo = {
  titulo: 'O seu estágio',
  linhas: ({ Vinculo: { Orgao, Unidade, Cargo, DataInicio, Chefia } }) => [
    ['Estágio', Cargo],
    ['Órgão', Orgao],
    ['Unidade', Unidade],
    ['Início', DataInicio],
    ['Supervisão', Chefia],
  ],
}
const acumulo: Grupo = {
  titulo: 'Acúmulo de benefícios',
  linhas: ({ AcumulaBeneficio }) => [['Recebe outro benefício', AcumulaBeneficio]],
  aviso: ({ AcumulaBeneficio }) => !AcumulaBeneficio && 'Falta a sua declaração.',
  corrigir: () => open(ValidacaoCadastralAcumuloBeneficioAposentado),
}

interface Etapa {
  titulo: string
  grupos: Grupo[]
}
const dadosPessoais = { titulo: 'Dados pessoais', grupos: [receita, origem] }
const contatos = (...grupos: Grupo[]) => ({ titulo: 'Contatos', grupos })
const conclusao = (...grupos: Grupo[]) => ({ titulo: 'Conclusão', grupos })
/** What each kind of user confirms, step by step. */
export const etapas: Record<Tipo, Etapa[]> = {
  servidor: [
    { titulo: 'Autodeclaração', grupos: [autodeclaracao, deficiencia] },
    dadosPessoais,
    contatos(telefones, endereco, emailInstitucional, emailPessoal),
    { titulo: 'Documentos', grupos: [documentos] },
    conclusao(),
  ],
  aposentado: [
    { titulo: 'Autodeclaração', grupos: [autodeclaracao] },
    dadosPessoais,
    contatos(telefones, endereco, emailPessoal),
    conclusao(acumulo),
  ],
  estagiario: [
    { titulo: 'Dados pessoais', grupos: [pessoais] },
    { titulo: 'Estágio', grupos: [estagio] },
    contatos(emailPessoal),
    conclusao(),
  ],
  pensionista: [
    { titulo: 'Autodeclaração', grupos: [autodeclaracaoPensionista] },
    dadosPessoais,
    contatos(telefones, endereco, emailPessoal),
    { titulo: 'Documentos', grupos: [{ ...documentos, assunto: undefined }] },
    conclusao(),
  ],
}
/** The steps' names, for whoever uses the app now. */
export const etapasDe = () => etapas[linkKind()].map(({ titulo }) => titulo)
