/*
 * Lays out the bar that TopHeadPanel fills: avatar, name and level on the left, then two money
 * capsules of the same build. The shared constants keep the capsules alike, and the part names are
 * what the panel's code reaches them by.
 */
import { button, group, image, label, skin, variant } from '#engine/parts';
import { text } from '#ui/kit/text';

const money = { height: 42, takesTouch: false } as const;
const capsule = { source: 'capsule', left: 10, right: 0, top: 2, height: 38 } as const;
/**
 * In a group 180 wide this leaves 180 - 46 - 38 = 96 for the number. It starts 4 to the right of
 * the icon, which is 42 wide, and stops about where the plus begins.
 */
const value = { ...text.amount, left: 46, right: 38, top: 10, align: 'center', fit: true } as const;
/** The whole capsule is a button, and so is its plus. */
const behind = { left: 0, right: 0, top: -4, bottom: -4, pressTo: 1 } as const;
/**
 * The negative offsets let the plus stick out 8 to the right and 3 above its capsule.
 */
const plus = { skinName: 'IconButtonSkin', icon: 'mark_plus', right: -8, top: -3, width: 48, height: 48 } as const;

/**
 * The group txG is empty here because the panel puts a pooled avatar into it. The invisible
 * headImg still has a use: PropFly takes its place as the target for flying experience.
 */
export const TopHeadPanelSkin = skin('TopHeadPanelSkin', { width: 640, height: 100 }, [
  image('', { source: 'bar_top', left: 0, right: 0, top: 0, height: 100 }),
  group('txG', { x: 6, y: 5, width: 97, height: 97, scaleX: 0.88, scaleY: 0.88, childrenTakeTouch: false }, []),
  image('headImg', { source: 'glow', x: 6, y: 5, width: 86, height: 86, takesTouch: false, alpha: 0 }),
  image('headDianImg', { source: 'dot', x: 74, y: 0, takesTouch: false }),
  label('nameTxt', {
    ...text.lightRow,
    size: 20,
    outline: 1.6,
    outlineColor: '#321c50',
    x: 100,
    y: 13,
    width: 130,
    fit: true,
  }),
  image('', { source: 'capsule_plum', x: 112, y: 46, width: 74, height: 30 }),
  image('', { source: 'grow_level', x: 96, y: 43, width: 36, height: 36 }),
  label('levelTxt', { ...text.gold, size: 21, x: 134, y: 49, width: 46, align: 'center', fit: true }),
  group('goldGroup', { ...money, x: 258, y: 10, width: 180 }, [
    image('', capsule),
    button('goldAddBtn2', behind),
    image('', { source: 'coin', x: 0, y: 0, width: 42, height: 42, takesTouch: false }),
    label('jinbiTxt', value),
    button('goldAddBtn', plus),
    image('goldDianImg', { source: 'dot', right: -8, top: -8, takesTouch: false }),
  ]),
  group('diamondGroup', { ...money, x: 450, y: 10, width: 180 }, [
    image('', capsule),
    button('diamondAddBtn2', behind),
    image('resBg', { source: 'diamond', x: 0, y: 0, width: 42, height: 42, takesTouch: false }),
    label('zuanshiTxt', value),
    button('diamondAddBtn', plus),
  ]),
]);
/**
 * No changes are given, so both layouts are the same. The second name must exist because the panel
 * asks for it when isPad is set.
 */
export const TopHeadPanelPadSkin = variant(TopHeadPanelSkin, 'TopHeadPanelPadSkin', {});
