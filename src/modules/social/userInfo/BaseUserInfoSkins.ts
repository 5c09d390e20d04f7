import * as words from '#data/words';
import { button, group, image, label } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';

/** Another player's card. Without its lower buttons its frame is 300 high. */
export const BaseUserInfoMainSkin = popUpSkin(
  'BaseUserInfoMainSkin',
  { width: 580, height: 377, centerY: -60, passThrough: true },
  [
    image('frameImg', { source: 'frame_window_plain', x: 0, y: 0, width: 580, height: 385 }),
    image('', { source: 'profile_top_png', x: 22, y: 22, width: 536, height: 112, takesTouch: false }),
    group('txG', { x: 32, y: 30, width: 92, height: 92 }),
    image('', { source: 'capsule_gold', x: 50, y: 110, width: 56, height: 28 }),
    label('levelTxt', { ...text.icon, size: 17, x: 52, y: 113, width: 52 }),
    group('', { x: 140, y: 32, layout: { kind: 'horizontal', gap: 6, align: 'center' }, takesTouch: false }, [
      image('genderImg', { width: 28, height: 28 }),
      label('nameTxt', { ...text.plate, size: 25 }),
    ]),
    label('guildTxt', { ...text.amount, size: 19, x: 140, y: 70, width: 220, fit: true }),
    label('idTxt', { ...text.amount, size: 16, color: '#d9c8f2', x: 140, y: 100, width: 180 }),
    image('', { source: 'plate_power', x: 366, y: 76, width: 182, height: 48 }),
    image('', { source: 'attr_power', x: 374, y: 78, width: 40, height: 40 }),
    label('combatTxt', { ...text.gold, ...centred, size: 22, x: 414, y: 86, width: 118 }),
    iconButton('blackBtn', 'user_block', { x: 500, y: 22, width: 54, height: 54 }),
    label('heroTitleTxt', { ...text.quiet, msg: words.defenseLineup21049, x: 36, y: 148, width: 330, fit: true }),
    group('heroC', { x: 38, y: 184, width: 505, height: 81, passThrough: true }),
    button('infoBtn', { skinName: 'ButtonPurpleSSkin', msg: words.fullProfile20333, x: 388, y: 136, width: 156 }),
    button('emailBtn', { skinName: 'ButtonBlueMSkin', msg: words.writeMail20122, x: 34, y: 286, width: 250 }),
    button('friendBtn', { skinName: 'ButtonGreenMSkin', x: 296, y: 286, width: 250 }),
  ],
);
