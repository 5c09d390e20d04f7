import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { drawLine } from '#ui/wheel/drawLine';
import type { Find } from './XuyuanProxy';

const getMessage = (id = 0): string => BaseMessagesList.getMessage(id);

/** Who has found fragments of which 5-star hero, as markup. */
export const logOfFinds = (finds: readonly Find[]): string =>
  Object.values(finds ?? [])
    .map(({ a, b }) => {
      const hero = getMessage(BaseRoleList.getInfo(a)?.role_name);
      return drawLine(b, `${LangUtil.substitute(getMessage(words.star190382), hero)} x50`);
    })
    .join('');
