import type { DeploymentSettings } from '../settings.ts';

/**
 * For the local back end, which serves stand-ins for the outside services under the application's own address: there,
 * an empty address means "this site".
 */
export const settings: DeploymentSettings = {
  publicAddress: globalThis.location?.origin ?? '',
  domain: 'kalvenmora.example',
  mobileHost: '',
  backEnd: '',
  gateway: '',
  videoPlatform: '',
  videos: {
    about: 'kvabout',
    roadMap: 'kvroadmap',
    newCourse: 'kvintro',
    inc: 'kvinc',
    lambda: 'kvlambda',
    requiredFuel: 'kvreqfuel',
    otherwise: 'kvhelp',
  },
  captcha: { script: '/captcha.js', siteKey: 'local-captcha-key' },
  map: '/map',
  lookup: { address: '/lookup', key: '' },
  analytics: '',
  passPhrase: 'kalvenmora-local',
  phoneScheme: 'kalvenmora',
  androidPackage: '/assets/file/Kalvenmora.apk',
  social: {
    Instagram: 'https://instagram.example/kalvenmora',
    Twitch: 'https://twitch.example/kalvenmora',
    Discord: 'https://discord.example/kalvenmora',
    Youtube: 'https://youtube.example/kalvenmora',
    Pinterest: 'https://pinterest.example/kalvenmora',
    Facebook: 'https://facebook.example/kalvenmora',
    Twiter: 'https://twitter.example/kalvenmora',
    Linkedin: 'https://linkedin.example/kalvenmora',
    Telegram: 'https://telegram.example/kalvenmora',
    Aparat: 'https://aparat.example/kalvenmora',
  },
  InstagramBotUserName: 'kalvenmora',
  trustSeals: [
    { name: 'نماد اعتماد', address: 'https://seal.example/kalvenmora', picture: '/assets/icon/trust-seal.svg' },
  ],
  contact: {
    phone: '09120000000',
    landline: '02100000000',
    emails: ['info@kalvenmora.example', 'teachers@kalvenmora.example'],
    city: 'تهران',
    address: 'تهران، خیابان نمونه، کوچه‌ی کارگاه، پلاک ۱',
    secondAccounts: {
      Instagram: 'https://instagram.example/kalvenmora.shop',
      Telegram: 'https://telegram.example/kalvenmora_support',
      Twiter: 'https://twitter.example/kalvenmora_shop',
    },
    donation: 'https://donate.example/kalvenmora',
  },
};
