/** What differs between deployments. A build takes its own values from VITE_… variables; these are the defaults. */
const env = import.meta.env ?? {}
const json = <T>(text: string | undefined, otherwise: T): T => (text ? JSON.parse(text) : otherwise)

export const settings = {
  /** The captcha service's script, and the name under which it puts its library on the page. */
  captchaScript: env.VITE_CAPTCHA_SCRIPT || '/local/captcha.js',
  captchaLibrary: env.VITE_CAPTCHA_LIBRARY || 'captcha',

  /** The chat bot's page; the identifier of the bot to talk to is added to it. */
  chatBot: env.VITE_CHAT_BOT || '/local/chat?bot=',

  /** The script that translates pages into sign language, the name of its library, and the service that it asks. */
  signLanguageScript: env.VITE_SIGN_LANGUAGE_SCRIPT || '/local/signavo.js',
  signLanguageLibrary: env.VITE_SIGN_LANGUAGE_LIBRARY || 'Signavo',
  signLanguageService: env.VITE_SIGN_LANGUAGE_SERVICE || '/local/signavo',

  /** Where people who forgot the password of their account at the identity platform get a new one. */
  passwordRecovery: env.VITE_PASSWORD_RECOVERY || '/pravex/senha',

  /** Where the profiles of the professional network live. */
  professionalNetwork: env.VITE_PROFESSIONAL_NETWORK || 'linkedin.com',

  /** Where the app is rated in the phone's store. */
  store: env.VITE_STORE || 'https://loja.exemplo.gov.br/mirtal',

  /** The largest file that may be attached to a request. */
  attachmentMegabytes: Number(env.VITE_ATTACHMENT_MEGABYTES || 10),

  /** The address of the analytics client's module, and what it is set up with; without them events stay on the device. */
  analyticsClient: env.VITE_ANALYTICS_CLIENT || '',
  analytics: json<Record<string, string>>(env.VITE_ANALYTICS, {}),

  /** Agencies whose servants may use the retirement simulator. */
  retirementSimulatorAgencies: json<number[]>(
    env.VITE_RETIREMENT_SIMULATOR_AGENCIES,
    [26256, 26404, 36201, 40116, 40301, 40806, 41231, 45203, 45205, 59000],
  ),
}
