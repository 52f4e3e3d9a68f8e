/*
 * Turns users into identity papers: personal fields are copied from the user, the town comes from
 * the homes table, and the numbers and father's name are drawn. Each record keeps its user's id
 * instead of counting anew, so leaving out new@ leaves a gap.
 */
import type { Identity } from '../store/identities.ts';
import type { User } from '../store/people.ts';
import { dice, split } from './common.ts';
import { homes } from './content/people.ts';

const fathers = split('محمود | حسن | اکبر | رضا | منصور | ناصر | بهرام');

/** Everybody has filled in their papers, but for new@. Every fourth record waits to be verified; not the buyer's. */
export function identities(users: readonly User[]): Identity[] {
  const { whole, pick } = dice(23);
  return users
    .filter(({ email }) => !email.startsWith('new@'))
    .map(({ id, name, family, phone, createDate }) => {
      // The same id picks the same row for homeOf in people.ts, so these papers agree with a saved
      // home address on city, street and postal code.
      const [city, street, postCode] = homes[id % homes.length];
      return {
        id,
        buyerUserId: id,
        name,
        family,
        fatherName: pick(fathers),
        placeOfIssue: city,
        placeOfBirth: city,
        nationalCode: `000${whole(1_000_000, 9_999_999)}`,
        identificationCode: String(whole(100, 9999)),
        identificationImage: `https://papers.example/${id}/birth-certificate.jpg`,
        nationalImage: `https://papers.example/${id}/national-card.jpg`,
        postCode,
        address: `${city}، ${street}`,
        phoneNumber: phone,
        birthDate: `${whole(1975, 2004)}-0${whole(1, 9)}-${whole(10, 28)}`,
        isVerify: id % 4 !== 3,
        isSeen: id % 4 !== 3 && id % 5 !== 0,
        createDate,
        lastUpdateDate: createDate,
      };
    });
}
