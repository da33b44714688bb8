import app from '../../package.json' with { type: 'json' }

/** The newest version of the app, and where each platform gets it. */
export const newestVersion = () => ({
  Versao: app.version,
  Vio: {
    SiteUrl: '/',
    AndroidUrl: 'market://details?id=br.gov.mirtal',
    IosUrl: 'itms-apps://apps.apple.com/br/app/mirtal',
  },
})
