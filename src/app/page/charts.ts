const BASE_COLOURS = [
  '#FF0000',
  '#4E96F2',
  '#008000',
  '#FFA500',
  '#EEE8AA',
  '#480607',
  '#DCDCDC',
  '#708090',
  '#C4AEAD',
  '#A6E7FF',
  '#D0FF14',
  '#FF6FFF',
  '#800080',
]

/** A JSON list of distinct colours, the same first ones on every call. */
export function GenerateRandomColors(TotalColors: number) {
  const colours = new Set(BASE_COLOURS)
  while (colours.size < TotalColors) {
    const random = Math.floor(Math.random() * 0x1000000)
    colours.add(`#${random.toString(16).padStart(6, '0').toUpperCase()}`)
  }
  return JSON.stringify([...colours].slice(0, Math.max(0, TotalColors)))
}

/** Whether a JSON list of data points holds one of this label and series. */
export function ExibeDataPoint(listaMetadado: string, Label: string, DataSeriesName: string) {
  const points: { Label: string; DataSeriesName: string }[] = JSON.parse(listaMetadado)
  return points.some(point => point.Label === Label && point.DataSeriesName === DataSeriesName)
}
