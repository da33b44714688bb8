import { telefoneDe } from '../../../app/people/phone.ts'
import { FormatarCEP } from '../../../app/text/masks.ts'
import {
  LocalAtestado,
  type LocalAtestadoDeclaracaoMedicaRec,
  type LocalAtestadoOCRRec,
  type LocalAtestadoRec,
} from '../../../records/local/certificates.ts'
import { EnderecoRec, EstadoRec } from '../../../records/requests/places.ts'
import type { Outputs } from '../../../runtime/contract.ts'
import { toJson } from '../../../runtime/record.ts'
import {
  ComprovanteIncapacidadeLocomocaoRec,
  type GetAtestadoV4RestResponseRec,
  PostAtestadosRestRequestRec,
} from '../records.ts'
import type { CarregarPasso3 } from './contract.ts'

// A certificate in the device's table, and as the server takes and gives it.

export const enderecoDe = (row: LocalAtestadoRec) =>
  EnderecoRec({
    Cep: FormatarCEP(row.CEP),
    TipoLogradouro: { Codigo: row.TipoLogradouro, Descricao: row.TipoLogradouroDescricao },
    Logradouro: row.Logradouro,
    Numero: row.Numero,
    Complemento: row.Complemento,
    Bairro: row.Bairro,
    Estado: EstadoRec({ Sigla: row.SiglaUF }),
    Municipio: { Codigo: row.CodigoCidadeBELMAR, Descricao: row.DescricaoCidade },
  })
export const colunasDoEndereco = (endereco: EnderecoRec) => ({
  CEP: FormatarCEP(endereco.Cep),
  TipoLogradouro: endereco.TipoLogradouro.Codigo,
  TipoLogradouroDescricao: endereco.TipoLogradouro.Descricao,
  Logradouro: endereco.Logradouro,
  Numero: endereco.Numero,
  Complemento: endereco.Complemento,
  Bairro: endereco.Bairro,
  SiglaUF: endereco.Estado.Sigla,
  CodigoCidadeBELMAR: endereco.Municipio.Codigo,
  DescricaoCidade: endereco.Municipio.Descricao,
})

type Cadastro = Pick<Outputs<typeof CarregarPasso3>, 'Endereco' | 'Telefones'>
const contatoDe = ({ Endereco, Telefones: [telefone] }: Cadastro) =>
  LocalAtestado.Rec({
    ...colunasDoEndereco(Endereco),
    Telefone: telefone ? telefone.Ddd + telefone.Numero : '',
  })
/**
 * The person's record is where most people are, and fills in what they have not typed. What an older copy of the record had
 * filled in makes way for it.
 */
export function preencherContato(row: LocalAtestadoRec, cadastro: Cadastro, antes?: Cadastro) {
  const [velho, novo] = [antes ? contatoDe(antes) : LocalAtestado.Rec(), contatoDe(cadastro)]
  const endereco = (of: LocalAtestadoRec) => toJson(EnderecoRec, enderecoDe(of))
  if (endereco(row) === endereco(velho)) Object.assign(row, colunasDoEndereco(cadastro.Endereco))
  if (row.Telefone === velho.Telefone) row.Telefone = novo.Telefone
}

export function pedidoDe(row: LocalAtestadoRec, { URLArquivo, BucketArquivo }: LocalAtestadoOCRRec) {
  const { Ddd, Numero } = telefoneDe(row.Telefone)
  return PostAtestadosRestRequestRec({
    Especie: row.Especie,
    DataAtestado: row.DataAtestado,
    DiasAfastamento: row.DiasAfastamento,
    Cid: row.Cid,
    CamposHospitalares: row.CamposHospitalares
      ? { NomeHospital: row.NomeHospital, NumeroQuarto: row.NumeroQuarto }
      : { NomeHospital: '', NumeroQuarto: '' },
    ProfissionalSaude: {
      Conselho: row.Conselho,
      Nome: row.Profissional,
      RegistroConselho: row.RegistroConselho,
      SiglaUFConselho: row.SiglaUFConselho,
    },
    Endereco: enderecoDe(row),
    Contato: { Ddd: Number(Ddd), Telefone: Number(Numero) },
    IncapacidadeLocomocao: row.IncapacidadeLocomocao,
    AceitaPericiaPorTelesaude: row.AceitaPericiaPorTelesaude,
    Url: { Arquivo: URLArquivo, Bucket: BucketArquivo },
  })
}

/** The proof that somebody can't move about goes only with their word that they can't. */
export const provaDe = (
  row: LocalAtestadoRec,
  { IncapacidLocomocaoArquivo }: LocalAtestadoDeclaracaoMedicaRec,
) =>
  ComprovanteIncapacidadeLocomocaoRec(
    row.IncapacidadeLocomocao
      ? { NomeArquivo: row.IncapacidLocomocaoNomeArq, ArquivoBase64: IncapacidLocomocaoArquivo }
      : {},
  )

/** The server's copy, as the one to be changed. */
export const linhaDe = (atestado: GetAtestadoV4RestResponseRec): Partial<LocalAtestadoRec> => ({
  AtestadoId: atestado.Id,
  DataModificacao: atestado.DataModificacao,
  Especie: Number(atestado.Especie.Codigo),
  DataAtestado: atestado.DataAtestado,
  DiasAfastamento: atestado.DiasAfastamento,
  Cid: atestado.Cid.Codigo,
  DescricaoCid: atestado.Cid.Descricao,
  CamposHospitalares: atestado.Cid.CamposHospitalares,
  ...atestado.CamposHospitalares,
  Conselho: atestado.ProfissionalSaude.Conselho,
  Profissional: atestado.ProfissionalSaude.Nome,
  RegistroConselho: atestado.ProfissionalSaude.RegistroConselho,
  SiglaUFConselho: atestado.ProfissionalSaude.SiglaUFConselho,
  ...colunasDoEndereco(atestado.Endereco),
  Telefone: `${atestado.Contato.Ddd}${atestado.Contato.Telefone}`,
  IncapacidadeLocomocao: atestado.IncapacidadeLocomocao,
  IncapacidLocomocaoNomeArq: atestado.NomeComprovante,
  AceitaPericiaPorTelesaude: atestado.AceitaPericiaPorTelesaude,
})
