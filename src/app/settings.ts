import { atServer } from '../runtime/address.ts'
import { passwordRecovery } from './session/recovery.ts'

/**
 * What differs between deployments. A build takes its own values from VITE_… variables; these are the defaults. The page
 * may load and call only VITE_SERVER, services whose variable ends in _SCRIPT, _SERVICE or _CLIENT, and VITE_FURTHER_HOSTS.
 */
const json = <T>(text: string | undefined, otherwise: T): T => (text ? JSON.parse(text) : otherwise)

export const settings = {
  /** The captcha service's script, and the name under which it puts its library on the page. */
  captchaScript: atServer(import.meta.env?.VITE_CAPTCHA_SCRIPT || '/local/captcha.js'),
  captchaLibrary: import.meta.env?.VITE_CAPTCHA_LIBRARY || 'captcha',

  /** The chat bot's page; the identifier of the bot to talk to is added to it. */
  chatBot: atServer(import.meta.env?.VITE_CHAT_BOT || '/local/chat?bot='),

  /** The script that translates pages into sign language, the name of its library, and the service that it asks. */
  signLanguageScript: atServer(import.meta.env?.VITE_SIGN_LANGUAGE_SCRIPT || '/local/signavo.js'),
  signLanguageLibrary: import.meta.env?.VITE_SIGN_LANGUAGE_LIBRARY || 'Signavo',
  signLanguageService: atServer(import.meta.env?.VITE_SIGN_LANGUAGE_SERVICE || '/local/signavo'),

  /** Where people who forgot the password of their account at the identity platform get a new one. */
  passwordRecovery,

  /** Where the profiles of the professional network live. */
  professionalNetwork: import.meta.env?.VITE_PROFESSIONAL_NETWORK || 'linkedin.com',

  /** Where those who take office declare what they own, and where they read how it goes on from the examination. */
  assetDeclaration: atServer(import.meta.env?.VITE_ASSET_DECLARATION || '/local/halvo'),
  onboardingGuide: atServer(import.meta.env?.VITE_ONBOARDING_GUIDE || '/local/guia-do-concurso'),

  /** The yearly survey of those who work for the government, and the vote of the school of administration; empty without one. */
  voicesSurvey: atServer(import.meta.env?.VITE_VOICES_SURVEY || '/local/pagina/pesquisa-vozes'),
  vote: atServer(import.meta.env?.VITE_VOTE ?? '/local/pagina/votacao'),

  /** The month whose payslip has the yearly adjustment. */
  salaryAdjustmentMonth: import.meta.env?.VITE_SALARY_ADJUSTMENT_MONTH || '05',

  /** Where the app is rated in the phone's store. */
  store: import.meta.env?.VITE_STORE || 'https://loja.exemplo.gov.br/mirtal',

  /** The ordinance that has everybody confirm their registration data, and leaders their teams. */
  validationOrdinance:
    import.meta.env?.VITE_VALIDATION_ORDINANCE || 'a Portaria MAP nº 5.127, de 13 de agosto de 2025',

  /** The largest file that may be attached to a request. */
  attachmentMegabytes: Number(import.meta.env?.VITE_ATTACHMENT_MEGABYTES || 10),

  /** The address of the analytics client's module, and what it is set up with; without them events stay on the device. */
  analyticsClient: import.meta.env?.VITE_ANALYTICS_CLIENT || '',
  analytics: json<Record<string, string>>(import.meta.env?.VITE_ANALYTICS, {}),

  /** Agencies whose servants may use the retirement simulator. */
  retirementSimulatorAgencies: json<number[]>(
    import.meta.env?.VITE_RETIREMENT_SIMULATOR_AGENCIES,
    [26256, 26404, 36201, 40116, 40301, 40806, 41231, 45203, 45205, 59000],
  ),
}
