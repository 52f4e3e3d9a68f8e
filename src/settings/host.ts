import type { DeploymentSettings } from '../settings.ts';

/** Stands for a value that is still to be filled in; `npm run build` counts them. The address leads nowhere. */
export const missing = 'https://to-be-filled-in.example';

/** The site in public. Every visitor can read these values: no secret belongs here. `../settings.ts` says what each is for. */
export const settings: DeploymentSettings = {
  publicAddress: missing,
  domain: missing,
  mobileHost: '',
  backEnd: '',
  gateway: missing,
  videoPlatform: missing,
  videos: {
    about: missing,
    roadMap: missing,
    newCourse: missing,
    inc: missing,
    lambda: missing,
    requiredFuel: missing,
    otherwise: missing,
  },
  captcha: { script: missing, siteKey: missing },
  map: missing,
  lookup: { address: '', key: '' },
  analytics: '',
  // Another one signs every member out.
  passPhrase: 'kalvenmora-local',
  phoneScheme: 'kalvenmora',
  androidPackage: '/assets/file/Kalvenmora.apk',
  social: {
    Instagram: missing,
    Twitch: missing,
    Discord: missing,
    Youtube: missing,
    Pinterest: missing,
    Facebook: missing,
    Twiter: missing,
    Linkedin: missing,
    Telegram: missing,
    Aparat: missing,
  },
  InstagramBotUserName: missing,
  trustSeals: [{ name: 'نماد اعتماد', address: missing, picture: missing }],
  contact: {
    phone: missing,
    landline: missing,
    emails: [missing],
    city: missing,
    address: missing,
    secondAccounts: { Instagram: missing, Telegram: missing, Twiter: missing },
    donation: missing,
  },
};
