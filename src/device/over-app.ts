/** How the browser over the app names itself, besides the phone's own name for it. */
export const OVER_APP = 'Mirtal-sobre-o-app'
