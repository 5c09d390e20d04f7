import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { messageWith } from '#data/messageWith';
import { BaseBillustratedPointList, BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { escapeMarkup } from '#engine/markup';
import type { PointsLog } from './HeroCollectProxy';

// Colours that can be read on paper.
const LINE = '<font color = 0x9a7a5e>{rep1}</font> {rep2} <font color = 0xa8461a>{rep3}</font> {rep4} {rep5}X{rep6}\n';

const getMessage = (id = 0): string => BaseMessagesList.getMessage(id);

/** Which hero brought how many points, and when, as markup. */
export function logOfPoints(list: NonNullable<PointsLog['list']>): string {
  return list
    .map(({ b_role_id, star, created_time }) =>
      LangUtil.substitute(
        LINE,
        escapeMarkup(String(created_time)),
        getMessage(words.thanksTo21725),
        messageWith(words.star21728, star) + getMessage(BaseRoleList.getInfo(b_role_id)?.role_name),
        getMessage(words.youEarned21726),
        `<font color = 0x811daa>${getMessage(words.hallPoints312207)}</font>`,
        BaseBillustratedPointList.GetChipNum(star),
      ),
    )
    .join('');
}
