import { guardarVariavel, lerVariavel } from '../../records/local/app.ts'

interface Asked {
  views: number
  declined: boolean
}

/** How often the person has seen what the app might be rated for, and whether they want to be asked. */
function asking(VariavelNome: string) {
  const read = async (): Promise<Asked> => ({
    views: 0,
    declined: false,
    ...JSON.parse((await lerVariavel(VariavelNome)) || '{}'),
  })
  const change = async (values: Partial<Asked>) =>
    guardarVariavel(VariavelNome, JSON.stringify({ ...(await read()), ...values }))
  return {
    /** Counts a view; true when it is time to ask. */
    async isTime(after: number) {
      const { views, declined } = await read()
      await change({ views: views + 1 })
      return !declined && views + 1 >= after
    },
    setDeclined: (declined: boolean) => change({ declined }),
    resetViewsCount: () => change({ views: 0 }),
  }
}

export const appRating = asking('AvaliacaoAplicativo')
export const { setDeclined: SetDeclined, resetViewsCount: ResetViewsCount } = appRating
export const featureRating = asking('AvaliacaoFuncionalidade')
export const { setDeclined: SetDeclined2, resetViewsCount: ResetViewsCount2 } = featureRating
