/** Told apart from each other and from a white or a black ground. */
const COLOURS = ['#3d6cd9', '#c9641c', '#2b8a63', '#a24fb8', '#a67a00', '#cf4278', '#2a86a8', '#7b8194']
export const chartColour = (index: number) => COLOURS[index % COLOURS.length]!

export interface Point {
  label: string
  value: number
}

/** One category of a chart, such as a month, with its figures in the order of the series. */
export interface ChartColumn {
  label: string
  title?: string
  parts: number[]
}
export interface ChartSeries {
  name: string
  colour?: string
}
