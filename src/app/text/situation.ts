/** Codes compare exactly; one that a table doesn't know gives its other value. */
export const lookUp =
  <T>(table: Record<string, T>, otherwise: T) =>
  (code: string): T =>
    Object.hasOwn(table, code) ? table[code]! : otherwise

/** The badge's colour for the situation of an onboarding request. */
export const SetSolicitacaoBadgeVRDACSS = lookUp(
  {
    'Em Análise': 'badge-amarelo',
    'Aguardando Preenchimento': 'badge-amarelo',
    'Devolvido para correção': 'badge-laranja',
    Indeferido: 'badge-vermelho',
    'Deferido Parcialmente': 'badge-verde-claro',
    Deferido: 'badge-verde',
  },
  'badge-azul-cinza',
)
