import { isoMonth } from '../../../app/text/formats.ts'
import { digitsOf } from '../../../app/text/text.ts'
import { isEmail, ValidaProfileLinkedin } from '../../../app/text/validation.ts'
import type {
  BancoTalentosIdiomaRec,
  BancoTalentosSelosRestRec,
  CapacitacoItemRec,
  CertificacaoItemRec,
  dadosUsuarioExternoRec,
  ExperienciaProfissionaiItemRec,
  FormacoesAcademicaItemRec,
} from '../../../records/people/curriculum.ts'
import type { BancoTalentosInfoProfissionalRestRec } from '../../../records/people/talent.ts'

// What is wrong with an entry of the curriculum, by field: the app says it there, and the server refuses the same.

export type Problemas = Record<string, string>

/** So much of a person, at least, makes others want to read on. */
export const MINI_CURRICULO = { min: 100, max: 2000 }
export const MOST_SIGNS = 150

const needed = (value: unknown, problem: string) => (String(value || '').trim() ? '' : problem)
/** A month as text, which compares as one. */
export const mesEm = (ano: number, mes: number) => (ano && mes ? isoMonth(ano, mes) : '')

interface Periodo {
  MesInicio: number
  AnoInicio: number
  MesFim: number
  AnoFim: number
}
const fimErrado = ({ MesInicio, AnoInicio, MesFim, AnoFim }: Periodo) => {
  const fim = mesEm(AnoFim, MesFim)
  return fim && fim < mesEm(AnoInicio, MesInicio) ? 'O fim não pode vir antes do início.' : ''
}

export const problemasDoIdioma = ({ IdIdioma }: BancoTalentosIdiomaRec): Problemas => ({
  IdIdioma: needed(IdIdioma, 'Escolha o idioma.'),
})

export const CONCLUIDA = 'CON'
export const problemasDaFormacao = ({
  Nivel,
  Curso,
  Instituicao,
  Situacao,
  AnoInicio,
  AnoFim,
}: FormacoesAcademicaItemRec): Problemas => ({
  Nivel: needed(Nivel.Id, 'Escolha o nível.'),
  Curso: needed(Curso, 'Informe o curso.'),
  Instituicao: needed(Instituicao.Id, 'Escolha a instituição.'),
  Situacao: needed(Situacao.Codigo, 'Escolha a situação.'),
  AnoInicio: needed(AnoInicio, 'Escolha o ano de início.'),
  AnoFim:
    Situacao.Codigo === CONCLUIDA
      ? needed(AnoFim, 'Escolha o ano de conclusão.') ||
        (AnoFim < AnoInicio ? 'A conclusão não pode vir antes do início.' : '')
      : '',
})

export const problemasDaCapacitacao = (curso: CapacitacoItemRec): Problemas => ({
  Nome: needed(curso.Nome, 'Informe o nome do curso.'),
  Instituicao: needed(curso.IdInstituicao, 'Escolha a instituição.'),
  Fim: fimErrado(curso),
})

export const problemasDaCertificacao = ({ Nome, IdInstituicao }: CertificacaoItemRec): Problemas => ({
  Nome: needed(Nome, 'Informe o nome da certificação.'),
  Instituicao: needed(IdInstituicao, 'Escolha quem certificou.'),
})

export const problemasDoSelo = ({ NomeSelo }: BancoTalentosSelosRestRec): Problemas => ({
  NomeSelo: needed(NomeSelo, 'Informe o nome do selo.'),
})

export const problemasDaExperiencia = (experiencia: ExperienciaProfissionaiItemRec): Problemas => ({
  Instituicao: needed(
    experiencia.NomeInstituicao,
    experiencia.ServidorPublico ? 'Escolha o órgão.' : 'Informe onde você trabalhou.',
  ),
  NomeFuncao: needed(experiencia.NomeFuncao, 'Informe o que você fazia.'),
  Inicio: needed(mesEm(experiencia.AnoInicio, experiencia.MesInicio), 'Escolha o mês em que começou.'),
  Fim:
    experiencia.TrabalhoAtual || experiencia.AnoFim
      ? fimErrado(experiencia)
      : 'Escolha o mês em que terminou, ou diga que é o trabalho atual.',
})

export const problemasDoCabecalho = ({
  Linkedin,
  BlogPessoal,
}: BancoTalentosInfoProfissionalRestRec): Problemas => ({
  Linkedin:
    Linkedin && !ValidaProfileLinkedin(Linkedin)
      ? 'Informe o endereço do seu perfil na rede profissional.'
      : '',
  BlogPessoal:
    BlogPessoal && !/^(https?:\/\/)?[^\s/.]+(\.[^\s/.]+)+(\/\S*)?$/i.test(BlogPessoal)
      ? 'Informe o endereço completo, como meublog.com.br.'
      : '',
})

export const problemasDoContato = ({ Email, Telefone }: dadosUsuarioExternoRec): Problemas => ({
  Email: Email && !isEmail(Email) ? 'Informe o e-mail completo, como nome@exemplo.com.' : '',
  Telefone: Telefone && !/^\d{10,11}$/.test(digitsOf(Telefone)) ? 'Informe o telefone com o DDD.' : '',
})
