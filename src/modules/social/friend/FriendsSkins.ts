/*
 * Lays out the friends' window: a band with five tabs, and below it five pages that share one box.
 * Small builders make what repeats, such as the tab skins and the signs of the empty lists, while
 * shared bounds keep the pages in line. Skins refer to each other by the name given as a string,
 * so a renamed skin has to be renamed wherever a skinName mentions it. The ids given to the parts
 * are what the view and the taps of previews and tests go by; parts with an empty id are mere
 * decoration or are reached by their position.
 */
import * as words from '#data/words';
import { button, group, image, input, label, list, progress, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { dimmer } from '#ui/kit/pieces';
import { bandFrame } from '#ui/kit/sceneFrame';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

/**
 * Fills the parent to its edges, so the picture behind a capsule or bar follows whatever size its
 * group gets.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/**
 * The box of every page. The tabs start at 50 and are 76 high, so they end at 126, and the page
 * begins 2 below them. Across the 600 of contentGroup it leaves a page 556 wide, which the places
 * at the right edge are reckoned from.
 */
const inside = { left: 22, right: 22, top: 128, bottom: 22 } as const;

/** "down" is the chosen tab. Its icon is the red point. */
const tab = <const Name extends string>(name: Name, source: string) =>
  skin(
    name,
    {
      width: 108,
      height: 76,
      states: { down: { bgImg: { source: 'tab_on', top: 0 }, labelDisplay: { color: '#6b3512', outline: 0 } } },
    },
    [
      image('bgImg', { source: 'tab_off', left: 0, right: 0, top: 6, bottom: 0 }),
      image('', { source, x: 31, y: 5, width: 46, height: 46 }),
      label('labelDisplay', { ...text.icon, size: 16, x: 4, y: 49, width: 100, fit: true }),
      image('iconDisplay', { right: -2, top: -6 }),
    ],
  );
/**
 * The five differ in name and icon alone. Each is 108 wide with gaps of 2, so the row takes 5 *
 * 108 + 4 * 2 = 548 and, from x 26, leaves 26 free at the right as well. A wider tab would break
 * that. The chosen one stands 6 taller, as its picture starts at 0 in place of 6.
 */
export const FriendTab1Skin = tab('FriendTab1Skin', 'friend_atlas_json.haoyou_tab1');
export const FriendTab2Skin = tab('FriendTab2Skin', 'friend_atlas_json.haoyou_tab2');
export const FriendTab3Skin = tab('FriendTab3Skin', 'friend_atlas_json.haoyou_tab3');
export const FriendTab4Skin = tab('FriendTab4Skin', 'friend_atlas_json.haoyou_tab4');
export const FriendTab5Skin = tab('FriendTab5Skin', 'friend_atlas_json.haoyou_tab5');

/**
 * Bounds of a list, without a top, since each page has a heading of its own height and adds it.
 * The 84 at the bottom keep the rows off the button there; the page of blocked players has no such
 * button and sets 12 instead.
 */
const rows = { left: 12, right: 12, bottom: 84 } as const;
const vertical = { layout: { kind: 'vertical', gap: 10 } } as const;
/** Nobody here yet: a friend waits by an empty page. */
const empty = <const Id extends string, const Says extends string>(id: Id, says: Says) =>
  group(id, { left: 0, right: 0, top: 300, height: 240, takesTouch: false, visible: false }, [
    image('', { source: 'empty_page_png', centerX: 0, width: 260, height: 180 }),
    label(says, { ...text.quiet, left: 40, right: 40, top: 190, align: 'center' }),
  ]);

/** The bar of the friend's boss. */
export const friendBossHpProgressSkin = skin('friendBossHpProgressSkin', { width: 391, height: 25 }, [
  image('', { source: 'bar_l', ...whole }),
  image('thumb', { source: 'bar_l_red', x: 4, y: 4, height: 17 }),
  label('labelDisplay', { ...text.bar, size: 16, left: 0, right: 0, centerY: 0 }),
]);

/**
 * Its place at the foot of the boss page is 196 high, while the landscape behind ends 186 above
 * the foot, so the two overlap by 10 and no gap shows. The bar has the very size its skin is drawn
 * for, 391 by 25, and starts at 106, just past the level, which ends at 104.
 */
const bossPanel = group('bossPanel', { left: 0, right: 0, bottom: 0, height: 196, passThrough: true }, [
  image('', { source: 'panel_lower_dark', left: 0, right: 0, top: 0, bottom: -8 }),
  label('bossLevelTxt', { ...text.gold, size: 22, x: 20, y: 20, width: 84 }),
  progress('hpPro', { skinName: 'friendBossHpProgressSkin', x: 106, y: 20, width: 391, height: 25 }),
  label('killTxt', { ...text.light, x: 124, y: 62, width: 170, fit: true }),
  prizeRow('bossCellC', { x: 20, y: 62, size: 0.8 }),
  button('fightBtn', { skinName: 'ButtonRedLSkin', right: 18, y: 92, width: 260, msg: words.challenge20041 }),
]);
/**
 * Takes exactly the same strip as bossPanel. Neither starts hidden, so the two cover each other
 * until one of them is made invisible at run time. The time row is centred as a whole and so stays
 * in the middle however long the remaining time gets.
 */
const searchPanel = group('searchPanel', { left: 0, right: 0, bottom: 0, height: 196, passThrough: true }, [
  image('', { source: 'panel_lower_dark', left: 0, right: 0, top: 0, bottom: -8 }),
  button('searchBtn', { skinName: 'ButtonGoldLSkin', centerX: 0, y: 80, width: 280, msg: words.search190048 }),
  group('', { centerX: 0, y: 34, layout: { kind: 'horizontal', gap: 10 }, takesTouch: false }, [
    label('searchTimeTitleTxt', { ...text.light, msg: words.nextSearchIn190225 }),
    label('searchTimeTxt', text.timer),
  ]),
]);

/**
 * The pages come in the order of their tabs, and all but friendG start hidden; a new tab needs its
 * page at the same position. Heights follow the screen: at 1136, contentGroup is 988 high and a
 * page 838. The boss picture then takes 646, and 77 percent of it puts the boss's feet 497 below
 * its top. The monster's group is shifted by -40, so its rightmost spot, 367, with a width of 110
 * ends at 437, short of the round buttons that begin at 448.
 */
export const FriendsSkin = skin('FriendsSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 600, centerX: 0, top: 92, bottom: 56 }, [
    ...bandFrame(121, { title: 'titleTxt', close: 'closeBtn', msg: words.friends306015 }),
    group('tabGroup', { x: 26, y: 50, passThrough: true, layout: { kind: 'horizontal', gap: 2 } }, [
      button('', { skinName: 'FriendTab1Skin', msg: words.friends364178 }),
      button('', { skinName: 'FriendTab2Skin', msg: words.addFriends21040 }),
      button('', { skinName: 'FriendTab3Skin', msg: words.requests430006 }),
      button('', { skinName: 'FriendTab4Skin', msg: words.bosses430007 }),
      button('', { skinName: 'FriendTab5Skin', msg: words.blocked430008 }),
    ]),
    group('friendG', inside, [
      image('', { source: 'friend_top_png', left: 0, right: 0, top: 6, height: 168 }),
      group('', { x: 16, y: 16, width: 124, height: 36, takesTouch: false }, [
        image('', { source: 'capsule_clear', ...whole }),
        image('', { source: 'icon_prop_13', x: -6, y: -4, width: 44, height: 44 }),
        label('heartTxt', { ...text.amount, x: 40, y: 6, width: 74, align: 'center' }),
      ]),
      iconButton('helpBtn', 'btn_help', { right: 10, y: 12, width: 60, height: 60 }),
      scroller('friendScr', { ...rows, top: 184 }, [list('friendList', vertical)]),
      empty('friendEmpty', 'friendEmptyTxt'),
      label('friendNumTxt', { ...text.row, left: 20, bottom: 30, width: 230 }),
      button('oneKeyBtn', {
        skinName: 'ButtonGreenMSkin',
        right: 14,
        bottom: 12,
        width: 220,
        msg: words.claimSend190126,
      }),
    ]),
    group('recommendG', { ...inside, visible: false }, [
      label('', { ...text.heading, msg: words.addFriends21040, left: 18, top: 18, width: 300 }),
      image('', { source: 'field', left: 14, right: 176, top: 54, height: 56 }),
      input('idTxt', {
        ...text.body,
        left: 32,
        right: 190,
        top: 56,
        height: 52,
        valign: 'middle',
        numeric: true,
        maxLength: 12,
      }),
      button('applyIdBtn', { skinName: 'ButtonGreenMSkin', right: 14, top: 53, width: 152, msg: words.apply20076 }),
      scroller('recommendScr', { ...rows, top: 126 }, [list('recommendList', vertical)]),
      button('refreshBtn', {
        skinName: 'ButtonBlueMSkin',
        centerX: 0,
        bottom: 12,
        width: 220,
        msg: words.refresh190453,
      }),
    ]),
    group('applyG', { ...inside, visible: false }, [
      label('', { ...text.heading, msg: words.friendRequests190224, left: 18, top: 18, width: 260, fit: true }),
      label('applyNumTxt', { ...text.number, left: 284, top: 14, width: 100 }),
      scroller('applyScr', { ...rows, top: 62 }, [list('applyList', vertical)]),
      empty('applyEmpty', 'applyEmptyTxt'),
      button('refuseAllBtn', {
        skinName: 'ButtonRedMSkin',
        centerX: 0,
        bottom: 12,
        width: 220,
        msg: words.declineAll20078,
      }),
    ]),
    group('bossG', { ...inside, visible: false }, [
      image('', { source: 'friend_boss_bg_png', left: 0, right: 0, top: 6, bottom: 186 }),
      // The monster's places keep clear of the buttons at the right.
      group('', { x: -40, y: 0, width: 520, height: 460, passThrough: true }, [
        group('monsterG', { x: 380, y: 330, width: 110, height: 110, visible: false }, [
          image('monsterImg', { source: 'm104', width: 110, height: 110 }),
        ]),
      ]),
      // It stands on the stone, wherever a longer screen draws that out to.
      group('', { left: 0, right: 0, top: 6, bottom: 186, takesTouch: false }, [
        group('', { percentHeight: 77, takesTouch: false }, [
          group('bossFigureG', { x: 278, bottom: 0, takesTouch: false }),
        ]),
      ]),
      image('lensImg', { source: 'friend_atlas_json.haoyou_lens', x: 224, y: 400, visible: false, takesTouch: false }),
      group('', { x: 16, y: 18, width: 190, height: 38, takesTouch: false }, [
        image('', { source: 'capsule_clear', ...whole }),
        image('', { source: 'attr_energy', x: -4, y: -3, width: 44, height: 44 }),
        label('energyTxt', { ...text.amount, x: 42, y: 7, width: 40 }),
        label('energyTimeTxt', { ...text.timer, x: 84, y: 8, width: 96, align: 'right' }),
      ]),
      button('scoreBtn', { skinName: 'FriendPlaceSkin', right: 8, y: 14, icon: 'main_ranks', msg: words.ranking20081 }),
      button('rewardBtn', {
        skinName: 'FriendPlaceSkin',
        right: 8,
        y: 118,
        icon: 'main_xianshi',
        msg: words.rankingRewards20082,
      }),
      button('hurtBtn', {
        skinName: 'FriendPlaceSkin',
        right: 8,
        y: 222,
        icon: 'zhanyi_rank',
        msg: words.damageRanking190055,
      }),
      searchPanel,
      bossPanel,
    ]),
    group('blackG', { ...inside, visible: false }, [
      label('blackNumTxt', { ...text.heading, left: 18, top: 18, width: 400 }),
      scroller('blackScr', { ...rows, top: 62, bottom: 12 }, [list('blackList', vertical)]),
      empty('blackEmpty', 'blackEmptyTxt'),
    ]),
  ]),
]);

/** A round sign with its name below, at the edge of the boss's clearing. */
export const FriendPlaceSkin = skin('FriendPlaceSkin', { width: 100, height: 98 }, [
  image('iconDisplay', { centerX: 0, y: 0, width: 72, height: 72 }),
  label('labelDisplay', { ...text.icon, size: 16, left: -4, right: -4, y: 66, height: 32, fit: true }),
]);
