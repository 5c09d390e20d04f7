import { GlobalData } from '#core/GlobalData';
import { inOwnMoney } from '#data/tables';
import { QudaoCons } from '#platform/QudaoCons';

/** What the packs would cost without their discount. */
export const GetoriginalPrice1 = (): string =>
  inOwnMoney({
    won: QudaoCons.isHaiwaiIOSKo(GlobalData.quDao) ? '₩650000' : '₩6500000',
    dollars: '$49.99',
    yuan: '328元',
  });
export const GetoriginalPrice2 = (): string => inOwnMoney({ won: '₩11900000', dollars: '$99.99', yuan: '648元' });
