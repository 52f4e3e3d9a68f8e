import type { Identity, ProfileTexts } from '../services/records/profile.ts';
import { SHIPPING_TYPES } from './shipping.ts';

/** What a profile must hold: its forms and the back end check by the same table. */

const must = (max: number) => ({ required: true, max });
const may = (max: number) => ({ required: false, max });

export const profileChecks = {
  name: must(1000),
  family: must(1000),
  nationalCode: must(13),
  identificationCode: must(13),
  birthDay: { required: true, max: undefined },
  address: must(1000),
  userAvatarAddress: must(200_000),
  resume: must(2000),
  mainResume: must(20_000),
  telegram: may(1000),
  instagram: may(1000),
  whatsApp: may(1000),
  linkedIn: may(1000),
  site: may(1000),
} satisfies Record<keyof ProfileTexts, unknown>;

export const highestTariff = 10_000_000_000;

/** All that somebody whose role is not active may change. */
export const identityOf = (profile: Identity): Identity => {
  const { name, family, nationalCode, identificationCode, birthDay, address } = profile;
  return { name, family, nationalCode, identificationCode, birthDay, address };
};

/** The ways of sending that a seller sets a tariff for: the send type, and the names of its two prices. */
export const carriers = SHIPPING_TYPES.flatMap(({ id, label, tariff }) =>
  tariff ? { id, name: label, upTo2Kg: tariff[0], eachKg: tariff[1] } : [],
);
