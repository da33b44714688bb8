/** "12/03/2027", or "12/03/2027 a 19/03/2027". */
export const periodo = ({ DataInicio, DataFim }: { DataInicio: string; DataFim: string }) =>
  DataFim && DataFim !== DataInicio ? `${DataInicio} a ${DataFim}` : DataInicio
