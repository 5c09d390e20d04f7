import { button, group, image, label, skin, variant } from '#engine/parts';
import { iconButton } from './parts';
import { text } from '#ui/kit/text';

/** Hardly wider than the picture: in some languages the names of neighbours would touch each other. */
const name = { ...text.icon, size: 16.5, align: 'center', x: 3, width: 82, fit: true } as const;

/** An icon of the town: its picture, its name, and below it the time that is left. */
export const MainIconButtonSkin = skin('MainIconButtonSkin', { width: 88, height: 106 }, [
  image('resIcon', { x: 8, y: 0, width: 72, height: 72 }),
  image('lockImg', { source: 'mark_lock', x: 26, y: 16, width: 36, height: 36, visible: false }),
  group('effG', { takesTouch: false, childrenTakeTouch: false }),
  label('labelDisplay', { ...name, y: 45, height: 34, valign: 'bottom' }),
  image('timeBg', { source: 'capsule_clear', x: 2, y: 85, width: 84, height: 20, visible: false }),
  label('timeLabel', {
    size: 14,
    weight: 700,
    color: '#9cf07a',
    align: 'center',
    x: 3,
    y: 86,
    width: 82,
    fit: true,
    visible: false,
  }),
  image('iconDisplay', { right: 4, top: -4 }),
]);

/** One without neighbours at its sides, where long names have room. */
export const SideIconButtonSkin = variant(
  MainIconButtonSkin,
  'SideIconButtonSkin',
  {},
  { labelDisplay: { x: -9, width: 106 } },
);

/** The player's VIP level. */
export const VipBadgeSkin = skin('VipBadgeSkin', { width: 88, height: 78 }, [
  image('resIcon', { x: 8, y: 0, width: 72, height: 72 }),
  image('iconDisplay', { right: 4, top: -4 }),
]);

const icon = { skinName: 'MainIconButtonSkin' } as const;
const aside = { skinName: 'SideIconButtonSkin' } as const;
const holds = { passThrough: true } as const;
const column = { ...holds, layout: { kind: 'vertical', gap: 4 } } as const;

/**
 * Icons stand in the sky at both sides and in a row above the tabs, so that the town between them is a place to look at.
 * Those at the left fill one column after the other (`standInColumns`).
 */
export const MainIconSkin = skin('MainIconSkin', { width: 640, height: 1136 }, [
  group('iconC', { width: 640, height: 1136, passThrough: true }, [
    group('skyC', { ...holds, x: 4, top: 106 }, [
      group('giftGroup', holds, [
        iconButton('monthBtn', icon),
        iconButton('wonderBtn', icon),
        iconButton('timeBtn', icon),
        iconButton('fesBtn', icon),
        iconButton('treasureBtn', icon),
        iconButton('oneYuanBtn', icon),
        iconButton('newYearBtn', icon),
        iconButton('winterNounBtn', icon),
        iconButton('openGiftBtn', icon),
        iconButton('noviceBtn', icon),
        iconButton('secondChargeBtn', icon),
        iconButton('supportShopBtn', icon),
        iconButton('chuanqiBtn', icon),
      ]),
      group('tabGroupGiftSideLeft', holds, [
        iconButton('yuekaBtn', icon),
        iconButton('skinAndHeroBtn', icon),
        iconButton('vipMissionBtn', icon),
        iconButton('vipTimeBtn', icon),
        iconButton('quickBtn', icon),
        iconButton('addDeskTopBtn', icon),
      ]),
      group('tabGroupGiftLeft', holds, [iconButton('day8Btn', icon), iconButton('advanceBtn', icon)]),
      group('tabGroupBottom', holds, [
        iconButton('crossServerBtn', icon),
        iconButton('heroRoadBtn', icon),
        iconButton('guildBattleBtn', icon),
        iconButton('bootCampBtn', icon),
        iconButton('tenDaysLoginBtn', icon),
        iconButton('strongerBtn', icon),
      ]),
    ]),

    group('', { ...column, right: 12, top: 84 }, [
      group('tabGroupRight', column, [
        iconButton('currVipBtn', { skinName: 'VipBadgeSkin' }),
        iconButton('payBtn', aside),
      ]),
      group('', { width: 88, height: 314, passThrough: true }, [
        image('shrinkImg', { source: 'panel_clear', x: 4, y: 0, width: 80, height: 310, alpha: 0 }),
        group('tabGroupLeftTop', column, [
          iconButton('taskBtn', aside),
          iconButton('achBtn', aside),
          iconButton('dupBtn', aside),
        ]),
        button('closedBtn', { skinName: 'FoldButtonSkin', x: 14, y: 262, width: 60, height: 50 }),
        button('openBtn', { skinName: 'UnfoldButtonSkin', x: 14, y: 0, width: 60, height: 50 }),
      ]),
    ]),

    // Beside the tab of the town, which stands higher than the others. Five of them end where the idle chest begins.
    group('tabGroupLeft', { ...holds, layout: { kind: 'horizontal', gap: -13 }, x: 138, bottom: 98 }, [
      iconButton('adsBtn', icon),
      iconButton('qqcashRedBtn', icon),
      iconButton('wxpublicBtn', icon),
      iconButton('wxshareBtn', icon),
      iconButton('shareBtn', icon),
      iconButton('friendBtn', icon),
      iconButton('emailBtn', icon),
      iconButton('chatBtn', icon),
    ]),

    group('rewardsC', { right: 4, bottom: 92, width: 110, height: 120 }),

    // The tip of the first days, in the sky over the Hero Hall
    group('txtC', { x: 184, width: 352, height: 78, top: 112, childrenTakeTouch: false }, [
      image('', { source: 'tip', left: 0, right: 0, top: 0, bottom: 0 }),
      label('guideTxt', { ...text.body, x: 22, y: 6, width: 308, valign: 'middle', align: 'center' }),
      image('guideGiftImg', {
        source: 'chest_gold',
        right: -20,
        top: -34,
        width: 64,
        height: 64,
        originX: 32,
        originY: 32,
      }),
    ]),
    button('guideBtn', { skinName: 'IconButtonSkin', icon: 'btn_info', x: 184, width: 60, height: 60, top: 112 }),

    // Its finger's tip stands at the place that it points to.
    image('handImg', {
      visible: false,
      takesTouch: false,
      width: 76,
      height: 76,
      originX: 20,
      originY: 20,
      rotation: -45,
    }),
  ]),
]);
export const MainIconPadSkin = variant(MainIconSkin, 'MainIconPadSkin', {});

/** Folds the panel away, and brings it back. */
const panelButton = (name: string, rotation: number) =>
  skin(name, { width: 60, height: 60 }, [
    image('', { source: 'arrow_to', x: 30, y: 30, originX: 22, originY: 22, rotation }),
    image('iconDisplay', { right: -6, top: -6 }),
  ]);
export const FoldButtonSkin = panelButton('FoldButtonSkin', -90);
export const UnfoldButtonSkin = panelButton('UnfoldButtonSkin', 90);
