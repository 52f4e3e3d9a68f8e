import { siteOperations } from '../../src/app/services/operations/site.ts';
import { anyone, type Handlers } from '../domain/access/audience.ts';
import { isValid } from '../domain/cart/off-codes.ts';
import { success } from '../domain/common/answers.ts';
import { store } from '../store/index.ts';

export const site: Handlers<typeof siteOperations> = {
  Site: {
    GetAllHelpfulLink: anyone(() => success(store.helpfulLinks)),
    GetSetting: anyone(() => success(store.settings)),
    GetSliders: anyone(() => success(store.sliders.filter((slider) => !slider.isDelete))),
  },
  User: {
    GetAllOffCodes: anyone(() => success(store.offCodes.filter((code) => code.isShow && isValid(code)))),
  },
};
