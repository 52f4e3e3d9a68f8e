import { settings as ofDeployment } from '#settings';

/** What a deployment must give: `settings/host.ts` for the site in public, `settings/local.ts` for every other build. */
export interface DeploymentSettings {
  /** Where the public finds the site, such as "https://kalvenmora.example": share links, sharing tags, site map. */
  publicAddress: string;
  /** The site's name in its privacy policy and terms. */
  domain: string;
  /** A host of its own for phones, if there is one: desktop browsers are sent on to the public address. */
  mobileHost: string;
  /** Comes before "/api/…"; empty if the back end answers under the site's own address. */
  backEnd: string;
  /** The payment gateway: payers are sent to this address, followed by "/pg/StartPay/" and the payment's code. */
  gateway: string;
  /** Player and watch pages of the outside video platform. */
  videoPlatform: string;
  /**
   * Identifiers on that platform: three introductions, the help of those calculators that the site settings leave out, and
   * what shows `otherwise`, where a site setting names no film.
   */
  videos: Record<'about' | 'roadMap' | 'newCourse' | 'inc' | 'lambda' | 'requiredFuel' | 'otherwise', string>;
  captcha: { script: string; siteKey: string };
  /** A map frame for the about page. */
  map: string;
  /** A service that knows a visitor's place by the IP address; asked only when there is a key. */
  lookup: { address: string; key: string };
  /** Page views and events are posted here as JSON; empty counts nothing. */
  analytics: string;
  /** Enciphers the session in local storage, which keeps a token from being read at a glance; it is no secret. */
  passPhrase: string;
  /** URL scheme of the phone application. */
  phoneScheme: string;
  /** Its package, until the site settings have told where that is. */
  androidPackage: string;
  social: Record<
    | 'Instagram'
    | 'Twitch'
    | 'Discord'
    | 'Youtube'
    | 'Pinterest'
    | 'Facebook'
    | 'Twiter'
    | 'Linkedin'
    | 'Telegram'
    | 'Aparat',
    string
  >;
  /** The account from which direct messages go. Its password is typed each time: every visitor can read these settings. */
  InstagramBotUserName: string;
  /** Shown at the foot of every page: the seals of those who vouch for the site. */
  trustSeals: { name: string; address: string; picture: string }[];
  contact: {
    phone: string;
    landline: string;
    emails: string[];
    /** Where the central office is, and its courier rides. */
    city: string;
    address: string;
    /** Listed on the about page below those of `social`. */
    secondAccounts: Record<'Instagram' | 'Telegram' | 'Twiter', string>;
    donation: string;
  };
}

export const settings = {
  /** The client's own version; the site's newest one stands in the site settings. */
  version: '2.7.6',
  ...ofDeployment,
};
