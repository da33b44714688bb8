export const emPessoas = (quantidade: number) =>
  quantidade ? (quantidade === 1 ? '1 pessoa' : `${quantidade} pessoas`) : 'Ninguém'
