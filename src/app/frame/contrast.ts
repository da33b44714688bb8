/** Switches the high-contrast look, which lasts until the page is loaded again. */
export const ContrasteOnClick = () => document.body.classList.toggle('contrast')
