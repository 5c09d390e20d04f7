import { BaseMessagesList } from '#data/BaseMessagesList';
import { messageWith } from '#data/messageWith';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { drawLine } from '#ui/wheel/drawLine';
import type { Find } from './XuyuanProxy';

/** Who has found fragments of which 5-star hero, as markup. */
export const logOfFinds = (finds: readonly Find[]): string =>
  Object.values(finds ?? [])
    .map(({ a, b }) => {
      const hero = BaseMessagesList.getMessage(BaseRoleList.getInfo(a)?.role_name ?? 0);
      return drawLine(b, `${messageWith(words.star190382, hero)} x50`);
    })
    .join('');
