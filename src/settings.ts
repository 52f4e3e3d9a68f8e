/**
 * What a deployment must give. The defaults run the application against the local back end, which serves stand-ins for
 * the outside services under the application's own address: there, an empty address means "this site".
 */
export const settings = {
  /** The client's own version; the site's newest one stands in the site settings. */
  version: '2.7.6',
  /** Where the public finds the site, such as "https://kalvenmora.example": share links, sharing tags, site map. */
  publicAddress: globalThis.location?.origin ?? '',
  /** The site's name in its privacy policy and terms. */
  domain: 'kalvenmora.example',
  /** A host of its own for phones, if there is one: desktop browsers are sent on to the public address. */
  mobileHost: '',
  /** Comes before "/api/…". */
  backEnd: '',
  /** The payment gateway: payers are sent to this address, followed by "/pg/StartPay/" and the payment's code. */
  gateway: '',
  /** Player and watch pages of the outside video platform. */
  videoPlatform: '',
  /** Identifiers on that platform: three introductions, and the help of those calculators that the site settings leave out. */
  videos: {
    about: 'kvabout',
    roadMap: 'kvroadmap',
    newCourse: 'kvintro',
    inc: 'kvinc',
    lambda: 'kvlambda',
    requiredFuel: 'kvreqfuel',
  },
  captcha: { script: '/captcha.js', siteKey: 'local-captcha-key' },
  /** A map frame for the about page. */
  map: '/map',
  /** A service that knows a visitor's place by the IP address; asked only when there is a key. */
  lookup: { address: '/lookup', key: '' },
  /** Page views and events are posted here as JSON; empty counts nothing. */
  analytics: '',
  /** Enciphers the session in local storage, which keeps a token from being read at a glance; it is no secret. */
  passPhrase: 'kalvenmora-local',
  /** URL scheme of the phone application. */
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
  /** The account from which direct messages go. Its password is typed each time: every visitor can read these settings. */
  InstagramBotUserName: 'kalvenmora',
  /** Shown at the foot of every page: the seals of those who vouch for the site. */
  trustSeals: [
    { name: 'نماد اعتماد', address: 'https://seal.example/kalvenmora', picture: '/assets/icon/trust-seal.svg' },
  ],
  contact: {
    phone: '09120000000',
    landline: '02100000000',
    emails: ['info@kalvenmora.example', 'teachers@kalvenmora.example'],
    /** Where the central office is, and its courier rides. */
    city: 'تهران',
    address: 'تهران، خیابان نمونه، کوچه‌ی کارگاه، پلاک ۱',
    /** Listed on the about page below those of `social`. */
    secondAccounts: {
      Instagram: 'https://instagram.example/kalvenmora.shop',
      Telegram: 'https://telegram.example/kalvenmora_support',
      Twiter: 'https://twitter.example/kalvenmora_shop',
    },
    donation: 'https://donate.example/kalvenmora',
  },
};
