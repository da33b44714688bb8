/** Which codes each area's `request-kinds.ts` declares, and what loads it: the build finds them. */
declare module 'virtual:request-kinds' {
  const files: [codes: string[], load: () => Promise<{ default: import('./kinds.ts').RequestKinds }>][]
  export default files
}
