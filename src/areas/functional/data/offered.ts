/** The screens that are open to the person, by name. All areas declare them, so that the list loads only here. */
export async function openScreens() {
  const { openEntries } = await import('../../../app/catalogue/entries.ts')
  return (await openEntries()).map(({ screen }) => screen)
}
