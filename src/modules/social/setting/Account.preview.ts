import type { Button } from '#engine/Button';
import type { Component } from '#engine/Component';
import { PathMar } from '#data/PathMar';
import { rows, sample, say, screen } from '#ui/previewSamples';

const heads = [518, 504, 520, 526, 557, 524, 507, 502, 553, 508, 512, 532, 461, 433, 319, 594, 10501, 10507];

export const previews = {
  Avatars: screen(() =>
    sample('SettingIconListSkin', {
      tabGroup: (group) => (((group as Component).children[0] as Button).skinState = 'down'),
      itemList: rows(
        'SettingIconItemSkin',
        heads.map((id, at) => ({
          icon: PathMar.getImagePath(8, id) ?? '',
          selectImg: { visible: !at },
          checkImg: { visible: !at },
          dianImg: { visible: at === 3 },
        })),
      ),
    }),
  ),
  Register: screen(() =>
    sample('SettingRegSkin', {
      nameTitleTxt: say(190330),
      pwTitleTxt: say(20298),
      pw2TitleTxt: say(190067),
      cancelBtn: say(20021),
      okBtn: say(20303),
    }),
  ),
  NewPassword: screen(() =>
    sample('SettingChgPwSkin', {
      oldTitleTxt: say(20297),
      pwTitleTxt: say(20298),
      pw2TitleTxt: say(190067),
      cancelBtn: say(20021),
      okBtn: say(20020),
    }),
  ),
  Rename: screen(() =>
    sample('RenameMainSkin', {
      nameTxt: 'Marigold',
      renameBtn: { skinName: 'ButtonRenameSkin', label: say(190203) },
    }),
  ),
};
