import { Accessibility, FilePen, IdCard, Landmark, Signature, UserRound } from '@lucide/vue'
import { client } from '../../app/client.ts'
import {
  DocumentacaoConsulta,
  OutrosDadosPessoaisConsulta,
  OutrosDadosPessoaisConsultaExServidor,
} from './contract.ts'
import { OutrosDadosCadastoCorrecao } from './corrections/contract.ts'
import { DadosPessoaisReceitaCadastro, DeficienciaCadastro, NomeSocialCadastro } from './editors/contract.ts'

/** What the registration has besides contacts and address, for whoever is signed in. */
export const secoes = (correcao = '') => [
  {
    tela: DocumentacaoConsulta,
    icon: IdCard,
    title: 'Documentos',
    text: client.IsServidor ? 'Identidade, título de eleitor e PIS/PASEP' : 'Identidade e título de eleitor',
  },
  {
    tela: client.IsExServidor ? OutrosDadosPessoaisConsultaExServidor : OutrosDadosPessoaisConsulta,
    icon: UserRound,
    title: 'Outros dados pessoais',
    text: 'Nascimento, nacionalidade e filiação',
  },
  {
    tela: NomeSocialCadastro,
    icon: Signature,
    title: 'Nome social',
    text: 'O nome que você usa',
  },
  ...(client.IsServidor
    ? [
        {
          tela: DeficienciaCadastro,
          icon: Accessibility,
          title: 'Deficiência',
          text: 'Se você tem, e de que tipo',
        },
      ]
    : []),
  {
    tela: DadosPessoaisReceitaCadastro,
    icon: Landmark,
    title: 'Dados da Receita Federal',
    text: 'Compare com o seu cadastro',
  },
  ...(client.IsExServidor
    ? []
    : [
        {
          tela: OutrosDadosCadastoCorrecao,
          icon: FilePen,
          title: client.IsServidorAposentado
            ? 'Estado civil e escolaridade'
            : client.IsServidor
              ? 'Estado civil, escolaridade e chefia'
              : 'Estado civil',
          text: 'Peça a correção do que estiver errado',
          situacao: correcao,
        },
      ]),
]
