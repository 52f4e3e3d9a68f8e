/*
 * Builds the member list from short rows of account, roles, person and extras. The demonstration
 * accounts come first, then the remaining teachers, then the buyers, and a member's id is simply
 * the row's position plus one. Other seed steps lean on that order: regulars() cuts the
 * demonstration accounts off by their number, and orders.ts finds a member at index id - 1. A row
 * put in the middle therefore shifts the ids of those after it, and with them the phones, dates
 * and homes derived from the id.
 */
import type { Role } from '../../src/app/services/records/account.ts';
import type { UserAddress } from '../../src/app/services/records/person.ts';
import { hashPassword } from '../domain/access/passwords.ts';
import type { Shop, User } from '../store/people.ts';
import { ago, dice } from './common.ts';
import { buyers, careers, homes, teachers, type Person } from './content/people.ts';
import { placeOf } from './places.ts';

/** A member's picture; the 45 of them stand in the members' order. */
export const avatarOf = (id: number): string => `/assets/images/avatar/${((id - 1) % 45) + 1}.webp`;

/**
 * Called without roles it gives an empty object; with Buyer and Teacher, both keys are 'Active'.
 */
const active = (...roles: Role[]): User['roles'] => Object.fromEntries(roles.map((role) => [role, 'Active']));
/**
 * The one role that is not active has two effects: the member's profile gets isShow false, and
 * products() passes over a seller who is still waiting.
 */
const waiting = (role: Role): User['roles'] => ({ Buyer: 'Active', [role]: 'DeActive' });

/**
 * A price of 0 stands for no free sending, since the flag is derived from it. The city has to be
 * in the places table, or placeOf throws.
 */
const shopIn = (city: string, freeSendPredictionPrice: number): Shop => ({
  ...placeOf(city),
  hasFreeSendPrediction: freeSendPredictionPrice > 0,
  freeSendPredictionPrice,
  tariffs: {
    2: { upTo2Kg: 120_000, eachKg: 15_000 },
    3: { upTo2Kg: 145_000, eachKg: 28_000 },
    4: { upTo2Kg: 65_000, eachKg: 12_000 },
    5: { upTo2Kg: 90_000, eachKg: 18_000 },
    6: { upTo2Kg: 250_000, eachKg: 9_000 },
  },
});

/**
 * The address takes the member's id as its own, which stays unique as long as a member gets no
 * more than one here.
 */
function homeOf(id: number, [name, family]: Person, phoneNumber: string): UserAddress {
  const [city, address, postCode] = homes[id % homes.length];
  return {
    id,
    buyerUserId: id,
    family,
    name,
    title: 'خانه',
    phoneNumber,
    address,
    ...placeOf(city),
    homePhoneNumber: '',
    companyName: '',
    countryId: 1,
    postCode,
  };
}

/**
 * Whatever stands in the last part overrides the computed fields of the member, as a fixed wallet
 * does.
 */
type Account = readonly [account: string, roles: User['roles'], person: Person, more?: Partial<User>];

/** The demonstration accounts, in the order of their ids; each signs in as account@kalvenmora.example. */
const accounts = (): Account[] => [
  ['buyer', active('Buyer'), ['سینا', 'رستگار', 'sina.rastegar'], { wallet: 5_000_000 }],
  ['new', active('Buyer'), ['الهام', 'فروتن', 'elham.foroutan'], { wallet: 0, createDate: ago(1) }],
  ['plain', {}, ['جواد', 'میرزایی', 'javad.mirzaei'], { wallet: 0 }],
  ['teacher', active('Buyer', 'Teacher'), teachers[0]],
  ['teacher2', active('Buyer', 'Teacher'), teachers[1]],
  ['teacher.waiting', waiting('Teacher'), ['پویا', 'کیانی', 'pouya.kiani', 'mechanic', 'کارشناس تعمیر موتور دیزل']],
  [
    'seller',
    active('Buyer', 'Seller'),
    ['کامران', 'نیک‌پور', 'kamran.nikpour', 'shop', 'قطعات تقویتی موتور با ضمانت اصالت'],
    { shop: shopIn('تهران', 20_000_000) },
  ],
  [
    'seller2',
    active('Buyer', 'Seller'),
    ['مهسا', 'رضوانی', 'mahsa.rezvani', 'shop', 'لوازم اسپرت کابین، ترمز و رینگ'],
    { shop: shopIn('اصفهان', 0) },
  ],
  [
    'seller.waiting',
    waiting('Seller'),
    ['سعید', 'بهمنی', 'saeed.bahmani', 'shop', 'ابزار تخصصی تعمیرگاه'],
    { shop: shopIn('مشهد', 0) },
  ],
  ['admin', active('Buyer', 'Admin'), ['لیلا', 'آذرنیا', 'leila.azarnia']],
  ['admin.waiting', waiting('Admin'), ['فرهاد', 'معتمد', 'farhad.motamed']],
  ['superadmin', active('Buyer', 'SuperAdmin'), ['بهزاد', 'کاویانی', 'behzad.kaviani']],
  ['locked', active('Buyer'), ['امید', 'شایگان', 'omid.shaygan'], { lockedUntil: ago(-0.5) }],
];

/** Everybody but the demonstration accounts: what those do is up to whoever tries them. */
export const regulars = (users: readonly User[]): User[] => users.slice(accounts().length);

export function people(): User[] {
  const { whole, pick } = dice(1);
  // One hash for all: they share the demonstration password, and hashing is slow on purpose.
  const password = hashPassword(process.env.DEMO_PASSWORD || 'kalvenmora');

  // A profile is added only for a person with both a field and a resume; otherwise the spread adds
  // nothing.
  const member = ([account, roles, person, more]: Account, index: number): User => {
    const [name, family, latin, field, resume] = person;
    const id = index + 1;
    // Id 2 gives 1_015_838 after the prefix. The number keeps its seven digits up to id 1136.
    const phone = `0912${String(1_000_000 + id * 7919)}`;
    const words = latin.split('.');
    // Higher ids joined later: id 4 with a field joined 1000 - 32 = 968 days ago. Without a field
    // the count starts at 500, so an id above 62 would land in the future unless the row sets its
    // own createDate. The address test compares the person by reference, so rows have to pass on
    // the very tuple from the buyers table.
    return {
      id,
      name,
      family,
      email: `${account}@kalvenmora.example`,
      emailConfirm: id % 5 !== 2,
      phone,
      phoneConfirm: id % 4 !== 2,
      password,
      roles,
      isBlocked: false,
      lockedUntil: null,
      inviteId: id > 40 ? 1 : 0,
      createDate: ago((field ? 1000 : 500) - id * 8),
      wallet: whole(0, 40) * 50_000,
      earnings: 0,
      points: 0,
      courseIds: [],
      productIds: [],
      addresses: id === 1 || buyers.includes(person) ? [homeOf(id, person, phone)] : [],
      ...(field &&
        resume && {
          profile: {
            nationalCode: String(id * 1_234_567).padStart(10, '0'),
            identificationCode: String(1000 + id * 137),
            birthDay: `${1350 + (id % 25)}-0${1 + (id % 9)}-${10 + (id % 20)}`,
            address: homes[id % homes.length].slice(0, 2).join('، '),
            resume,
            mainResume: `${resume}.\n${pick(careers[field])}`,
            userAvatarAddress: avatarOf(id),
            site: `https://${words.join('-')}.example`,
            telegram: `@${words.join('_')}`,
            instagram: latin,
            whatsApp: phone,
            linkedIn: words.join('-'),
            isShow: Object.values(roles).every((state) => state === 'Active'),
            isRested: latin === 'houman.shafiei',
            lastUpdateDate: ago(id * 3),
          },
        }),
      ...more,
    };
  };

  // The first two teachers already stand among the demonstration accounts, so the slice keeps them
  // from appearing twice. For the others the Latin name serves as the account, and so as the start
  // of the email.
  return [
    ...accounts(),
    ...teachers.slice(2).map((person): Account => [person[2], active('Buyer', 'Teacher'), person]),
    ...buyers.map((person): Account => [person[2], active('Buyer'), person]),
  ].map(member);
}
