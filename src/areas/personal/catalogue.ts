import { CircleUserRound, FilePen, House, IdCard, Phone, Signature } from '@lucide/vue'
import type { Entry } from '../../app/catalogue/catalogue.ts'

const comCadastro: Entry['kinds'] = ['servidor', 'aposentado', 'pensionista', 'estagiario']
const dadosPessoais = {
  label: 'Dados pessoais',
  group: 'Dados e documentos',
  icon: IdCard,
  words: 'cadastro identidade rg título de eleitor pis pasep endereço cep nacionalidade filiação',
} as const
const perfil = {
  label: 'Meu perfil',
  group: 'Dados e documentos',
  icon: CircleUserRound,
  words: 'foto retrato nome',
} as const

export default [
  { ...dadosPessoais, screen: 'MeusDadosPessoais', kinds: comCadastro },
  {
    ...dadosPessoais,
    screen: 'MeusDadosPessoaisExServidor',
    kinds: ['exServidor'],
    words: `${dadosPessoais.words} telefone celular e-mail mudei`,
  },
  {
    screen: 'MeusContatosConsulta',
    label: 'Contatos',
    group: 'Dados e documentos',
    icon: Phone,
    kinds: comCadastro,
    words: 'telefone celular e-mail email',
  },
  {
    screen: 'EnderecoResidencialConsulta',
    label: 'Endereço residencial',
    group: 'Dados e documentos',
    icon: House,
    kinds: comCadastro,
    words: 'mudei cep rua logradouro bairro cidade município casa mudança',
  },
  {
    screen: 'NomeSocialCadastro',
    label: 'Nome social',
    group: 'Dados e documentos',
    icon: Signature,
    kinds: [...comCadastro, 'exServidor'],
  },
  {
    screen: 'OutrosDadosCadastoCorrecao',
    label: 'Correção de dados',
    group: 'Dados e documentos',
    icon: FilePen,
    kinds: comCadastro,
    words:
      'erro errado corrigir casei casamento divórcio divorciei separação cadastrais estado civil união estável escolaridade titulação diploma mestrado doutorado chefia unidade data de ingresso nome do pai',
  },
  { ...perfil, screen: 'MeuPerfil', kinds: [...comCadastro, 'externo'] },
  { ...perfil, screen: 'MeuPerfilExServidor', kinds: ['exServidor'] },
] satisfies Entry[]
