import { opcoesDeCadastro } from '../../../app/dependants/options.ts'
import { withLoad } from '../../../app/filing/contract.ts'
import {
  GetFuncionalDependenteRestResponseRec,
  TotalDependenteRec,
} from '../../../records/people/dependants.ts'
import { CodigoMensagemRec } from '../../../records/people/errors.ts'
import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { hidden, own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, list, record, Text, type Value } from '../../../runtime/record.ts'

export const MeusDependentesConsulta = screen('MeusDependentes.MeusDependentesConsulta', {})
export const GetListaDependentesFetch = MeusDependentesConsulta.dataAction('GetListaDependentesFetch', {
  ...reply,
  Response: GetFuncionalDependenteRestResponseRec,
  TotalDependente: own(TotalDependenteRec),
})
/** Shows the dependant that `DependenteJson` holds. */
export const DadosDependente = screen('MeusDependentes.DadosDependente', {})

/** Somebody whose registration was asked for, with the newest request for it. */
export const DependenteComRequerimentoRec = record({
  ...ListaRequerimentoRestDTOItemRec.fields,
  Cpf: Text,
  /** Why it came back. */
  Observacao: Text,
})
export type DependenteComRequerimentoRec = Value<typeof DependenteComRequerimentoRec>

export const CadastroDependenteInicio = screen('CadastroDependente.CadastroDependenteInicio', {})
export const CarregarCadastros = CadastroDependenteInicio.dataAction('GetDados', {
  ...reply,
  DependentesComRequerimento: list(DependenteComRequerimentoRec),
})

export const CadastroDependentePasso1 = screen('CadastroDependente.CadastroDependentePasso1', {
  /** It came back from the administration. */
  IsCorrecao: Bool,
  CodigoRequerimentoInput: Text,
  /** Whose registration is under way already. */
  CpfsDependentes: hidden(Text),
  /** It is a draft. */
  IsPreparacao: Bool,
})
export const CarregarOpcoes = CadastroDependentePasso1.dataAction('GetDados', {
  ...reply,
  ...opcoesDeCadastro,
})

export const CadastroDependentePasso2 = screen('CadastroDependente.CadastroDependentePasso2', {})
export const CarregarBeneficios = CadastroDependentePasso2.dataAction('GetDados', {
  ...reply,
  BeneficiosPossiveis: CodigoMensagemRec,
})

export const CadastroDependentePasso3 = withLoad(
  screen('CadastroDependente.CadastroDependentePasso3', {}),
  'GetDados',
)
export const CadastroDependentePasso4 = screen('CadastroDependente.CadastroDependentePasso4', {})
