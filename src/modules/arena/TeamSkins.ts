import * as words from '#data/words';
import { button, group, image, input, label, list, scroller, skin, toggle } from '#engine/parts';
import { ownPower } from './standingParts';
import { lineupCaption, stripParts } from './lineupStripParts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { popUpSkin, windowSkin } from '#ui/kit/windowSkin';
import { nothing } from '#ui/parts';

/** A box to tick on paper. */
export const TeamCheckSkin = skin(
  'TeamCheckSkin',
  { width: 262, height: 46, states: { selected: { bgImg: { source: 'check_on' } } } },
  [
    image('bgImg', { source: 'check_off', x: 0, y: 4 }),
    label('labelDisplay', { ...text.body, size: 18, left: 48, right: 0, centerY: 0, fit: true }),
  ],
);
const check = { skinName: 'TeamCheckSkin', width: 262 } as const;

/** The player's team while it is being formed. */
export const MyTeamSkin = windowSkin('MyTeamSkin', { width: 600, height: 786, titleMsg: words.myTeam23022 }, [
  label('nameTxt', { ...text.heading, x: 40, y: 64, width: 300, fit: true }),
  image('', { source: 'attr_power', x: 372, y: 58, width: 40, height: 40 }),
  label('combatTxt', { ...text.number, size: 26, x: 416, y: 62, width: 144, fit: true }),
  group('listC', { x: 32, y: 106, width: 536, height: 482, passThrough: true }),
  toggle('joinBtn', { ...check, msg: words.joinWithoutAsking306538, x: 36, y: 608 }),
  toggle('fightBtn', { ...check, msg: words.membersMayFight302714, x: 306, y: 608 }),
  button('dissolveBtn', { skinName: 'ButtonRedMSkin', msg: words.disband23024, x: 32, bottom: 42, width: 172 }),
  button('applyBtn', { skinName: 'ButtonBlueMSkin', msg: words.applications20077, x: 214, bottom: 42, width: 172 }),
  image('redDot', { source: 'dot', x: 368, bottom: 84, visible: false }),
  button('submitBtn', { skinName: 'ButtonGoldMSkin', msg: words.signUp23025, x: 396, bottom: 42, width: 172 }),
]);

/** A member, as the captain sees them. */
export const TeamMemberSkin = popUpSkin('TeamMemberSkin', { width: 620, height: 384 }, [
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  group('', { x: 24, y: 26, width: 572, height: 118, takesTouch: false }, [
    image('', { source: 'crossPVP_side1', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'base-cellNormal3', x: 12, y: 11, width: 94, height: 94 }),
    image('headImg', { x: 22, y: 21, width: 74, height: 74 }),
    label('levelTxt', { ...text.count, size: 19, x: 16, y: 80, width: 84 }),
    label('nameTxt', { ...text.icon, size: 22, align: 'left', x: 118, y: 14, width: 244, fit: true }),
    label('guildTxt', { ...text.icon, size: 17, align: 'left', x: 118, y: 48, width: 244, fit: true }),
    label('idTxt', { ...text.icon, size: 16, align: 'left', x: 118, y: 76, width: 244, fit: true }),
    image('', { source: 'plate_power', x: 368, y: 32, width: 190, height: 50 }),
    image('', { source: 'attr_power', x: 382, y: 37, width: 38, height: 38 }),
    label('combatTxt', { ...text.gold, ...centred, size: 23, x: 420, y: 43, width: 122 }),
  ]),
  lineupCaption(152, 572),
  ...stripParts(29, 186),
  button('removeBtn', { skinName: 'ButtonRedMSkin', msg: words.remove190188, x: 60, bottom: 38, width: 220 }),
  button('captainBtn', { skinName: 'ButtonGoldMSkin', msg: words.makeCaptain190106, x: 340, bottom: 38, width: 220 }),
]);

const field = { source: 'field', height: 52 } as const;
const caption = { ...text.row, x: 44, width: 472, fit: true } as const;

export const TeamCreateSkin = windowSkin(
  'TeamCreateSkin',
  { width: 560, height: 510, titleMsg: words.createATeam190268 },
  [
    label('ts_nameTxt', { ...caption, y: 66, msg: words.teamName23020 }),
    image('', { ...field, x: 40, y: 96, width: 480 }),
    input('nameTxt', { ...text.body, x: 58, y: 110, width: 444 }),
    label('ts_powerTxt', { ...caption, y: 164, msg: words.minPower190216 }),
    image('', { ...field, x: 40, y: 194, width: 480 }),
    input('powerTxt', { ...text.body, x: 58, y: 208, width: 444, maxLength: 10, numeric: true }),
    toggle('joinBtn', { ...check, msg: words.joinWithoutAsking302716, x: 44, y: 270, width: 400 }),
    toggle('fightBtn', { ...check, msg: words.membersMayFight302717, x: 44, y: 328, width: 400 }),
    iconButton('shuoBtn', 'btn_help', { x: 462, y: 322, width: 56, height: 56 }),
    button('createBtn', { skinName: 'ButtonGoldMSkin', msg: words.create23013, centerX: 0, bottom: 42, width: 220 }),
  ],
);

export const ZDAlterNameSkin = windowSkin(
  'ZDAlterNameSkin',
  { width: 520, height: 250, titleMsg: words.renameTeam190260 },
  [
    image('', { ...field, x: 40, y: 70, width: 440 }),
    input('nameTxt', { ...text.body, x: 58, y: 84, width: 404 }),
    button('saveBtn', { skinName: 'ButtonGoldMSkin', msg: words.save21298, centerX: 0, bottom: 42, width: 220 }),
  ],
);

const people = (rowSkin: string, top: number, bottom: number) =>
  scroller('', { left: 32, right: 32, top, bottom }, [
    list('list', { rowSkin, layout: { kind: 'vertical', gap: 14, paddingBottom: 12 } }),
  ]);
const count = { ...text.row, x: 44, y: 64, width: 260, fit: true } as const;
const number = { ...text.number, size: 24, x: 310, y: 61, width: 100 } as const;
const refuseAll = {
  skinName: 'ButtonRedMSkin',
  msg: words.declineAll20078,
  centerX: 0,
  bottom: 38,
  width: 240,
} as const;

/** Who wants to come into the player's team. */
export const TeamApplySkin = windowSkin(
  'TeamApplySkin',
  { width: 600, height: 850, titleMsg: words.applications20077 },
  [
    label('ts_numTxt', { ...count, msg: words.applications190213 }),
    label('numTxt', number),
    people('TeamApplyItemSkin', 104, 112),
    nothing('nothing', { centerX: 0, centerY: 0, titleMsg: words.noApplications190111, visible: false }),
    button('refuseBtn', refuseAll),
  ],
);
/** Whose team the player could join. */
export const ReceiveTeamInviteSkin = windowSkin(
  'ReceiveTeamInviteSkin',
  { width: 600, height: 850, titleMsg: words.invitations427750 },
  [
    label('ts_numTxt', { ...count, msg: words.invitations190217 }),
    label('numTxt', number),
    people('ReceiveTeamInviteItemSkin', 104, 112),
    nothing('nothing', { centerX: 0, centerY: 0, titleMsg: words.nobodyHasInvitedYou421100, visible: false }),
    button('refuseBtn', refuseAll),
  ],
);
/** Whom the captain could invite. */
export const TeamInviteSkin = windowSkin('TeamInviteSkin', { width: 600, height: 850, titleMsg: words.invite23014 }, [
  people('TeamInviteItemSkin', 62, 36),
  nothing('nothing', { centerX: 0, centerY: 0, titleMsg: words.nobodyIsFreeRight421101, visible: false }),
]);

const face = <const Head extends string, const Level extends string>(head: Head, level: Level, x: number) =>
  [
    group(head, { x, y: 14, width: 86, height: 86 }),
    label(level, { ...text.count, size: 18, x: x + 4, y: 78, width: 74 }),
  ] as const;
/** Somebody else's team. A tap beside it closes it. */
export const ZDEnemyLineupSkin = skin('ZDEnemyLineupSkin', { width: 640, height: 1136 }, [
  group('winC', { width: 632, height: 580, centerX: 0, centerY: 0 }, [
    image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
    group('infoC', { x: 24, y: 26, width: 584, height: 118, takesTouch: false }, [
      image('', { source: 'crossPVP_side1', left: 0, right: 0, top: 0, bottom: 0 }),
      ...face('txG0', 'levelTxt0', 12),
      ...face('txG1', 'levelTxt1', 104),
      ...face('txG2', 'levelTxt2', 196),
      label('nameTxt', { ...text.icon, size: 21, align: 'left', x: 294, y: 12, width: 278, fit: true }),
      label('idTxt', { ...text.icon, size: 16, align: 'left', x: 294, y: 40, width: 278, fit: true }),
      image('', { source: 'plate_power', x: 290, y: 62, width: 190, height: 46 }),
      image('', { source: 'attr_power', x: 302, y: 67, width: 36, height: 36 }),
      label('combatTxt', { ...text.gold, ...centred, size: 22, x: 340, y: 72, width: 124 }),
    ]),
    lineupCaption(150, 584),
    group('listC', { x: 24, y: 180, width: 584, height: 366, passThrough: true }),
  ]),
]);

/** The order in which the members fight. */
export const ZDLineupSkin = popUpSkin('ZDLineupSkin', { width: 600, height: 742 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.fightOrder190266 }),
  label('nameTxt', { ...text.heading, x: 40, y: 64, width: 450, fit: true }),
  iconButton('alterNameBtn', 'btn_edit', { x: 512, y: 52, width: 52, height: 52 }),
  group('listC', { x: 32, y: 116, width: 536, height: 490, passThrough: true }),
  toggle('skipBtn', { ...check, msg: words.skipBattle23005, x: 40, bottom: 54, width: 230 }),
  button('saveBtn', { skinName: 'ButtonGoldLSkin', x: 300, bottom: 42, width: 262 }),
]);

const face3 = <const Id extends string>(id: Id, x: number) => group(id, { x, y: 13, width: 74, height: 74 });
const level3 = { ...text.count, size: 16, y: 64, width: 64 } as const;
/** A rival team to choose. */
export const ZDChallengerItemSkin = skin('ZDChallengerItemSkin', { width: 536, height: 142 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  face3('txG0', 16),
  face3('txG1', 94),
  face3('txG2', 172),
  label('levelTxt0', { ...level3, x: 20 }),
  label('levelTxt1', { ...level3, x: 98 }),
  label('levelTxt2', { ...level3, x: 176 }),
  label('nameTxt', { ...text.row, x: 18, y: 104, width: 230, fit: true }),
  image('', { source: 'attr_power', x: 262, y: 14, width: 34, height: 34 }),
  label('combatTxt', { ...text.heading, size: 22, x: 300, y: 18, width: 96, fit: true }),
  label('ts_jftxt', { ...text.quiet, size: 17, x: 264, y: 60, width: 128, msg: words.points21068, fit: true }),
  label('scoreTxt', { ...text.number, size: 24, x: 264, y: 82, width: 128, fit: true }),
  button('battleBtn', { skinName: 'ButtonGoldMSkin', msg: words.challenge20041, x: 386, y: 42, width: 138 }),
]);
/** Three rival teams at a time. */
export const ZDChallengerSkin = skin('ZDChallengerSkin', { width: 640, height: 690 }, [
  group('winC', { x: 20, y: 36, width: 600, height: 640 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.chooseARival23035 }),
    list('roleList', {
      x: 32,
      y: 62,
      width: 536,
      height: 460,
      rowSkin: 'ZDChallengerItemSkin',
      layout: { kind: 'vertical', gap: 12 },
    }),
    ...ownPower(548),
  ]),
]);
