const DAY = 86_400_000

/** The last day of a recess, which its first day is a part of; nothing until both are given. */
export const CalculaDataFim = (inicio: string, dias: number) =>
  inicio && dias > 0
    ? new Date(Date.parse(`${inicio}T00:00Z`) + (dias - 1) * DAY).toISOString().slice(0, 10)
    : ''
