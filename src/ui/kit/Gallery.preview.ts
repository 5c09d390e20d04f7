/*
 * Shows the kit's components with made-up data on three pages: the whole kit, a window with tabs,
 * and the ready-made pieces. Loading the module registers the three Gallery skins with the theme,
 * and the functions in `previews` then build components that ask for those skins by name. `rows`
 * supplies the same numbered list to the first two pages, and `GalleryRow` draws its entries.
 */
import { App } from '#core/App';
import { LayerManager } from '#core/LayerManager';
import type { PrizeRow } from '#ui/cells/PrizeRow';
import { onLayers, present } from '#ui/previewData';
import { Button, ToggleButton } from '#engine/Button';
import { Collection } from '#engine/Collection';
import { Component } from '#engine/Component';
import { Group } from '#engine/Group';
import { Label } from '#engine/Label';
import { VerticalLayout } from '#engine/layouts';
import { List, RowBase } from '#engine/List';
import { parseMarkup } from '#engine/markup';
import type { Node } from '#engine/Node';
import { ProgressBar } from '#engine/ProgressBar';
import { Scroller } from '#engine/Scroller';
import { theme } from '#engine/theme';
import { group, image, label, list, skin } from '#engine/parts';
import { nothing, prizeRow } from '#ui/parts';
import { fillList } from './fillList';
import { bar, currency, rowFrame, windowFrame } from './pieces';
import { text } from './text';
import { windowSkin } from './windowSkin';

/**
 * Returns the node it was given, so the calls below can nest it in `addChild`.
 */
const set = <T extends Node>(node: T, values: Partial<T>): T => Object.assign(node, values);

/** Every component of the kit in its states. */
function gallery(): Node {
  const page = set(new Group(), { width: 640, height: 1136 });
  // Picks by name, so a new size or colour among these five turns up by itself. Priced skins and
  // short names such as `ButtonBSkin` don't match.
  const buttons = theme.names.filter((name) => /^Button(Green|Blue|Gold|Red|Purple)/.test(name));
  buttons.forEach((name, at) => {
    // Three to a row: the fifth button, at 4, stands at x 222 and y 88. The kit's fourteen
    // coloured skins take five rows and end above y 410, where the icon buttons begin.
    const button = set(new Button(name), { x: 16 + (at % 3) * 206, y: 10 + Math.floor(at / 3) * 78, width: 190 });
    button.label = ['Claim', 'Đồng ý', '確定', 'Very long wording'][at % 4] ?? '';
    // The cycles of five for states and four for words and icons run against each other, so the
    // combinations vary from button to button.
    if (at % 5 === 1) button.enabled = false;
    if (at % 5 === 2) button.skinState = 'down';
    if (at % 4 === 0) button.icon = 'dot';
    page.addChild(button);
  });
  [
    'CloseButtonSkin',
    'BackButtonSkin',
    'HelpButtonSkin',
    'InfoButtonSkin',
    'PlusButtonSkin',
    'MinusButtonSkin',
    'MostButtonSkin',
  ].forEach((name, at) => page.addChild(set(new Button(name), { x: 16 + at * 66, y: 410 })));
  page.addChild(set(new ToggleButton('CheckBoxSkin'), { x: 490, y: 420 }));
  page.addChild(set(new ToggleButton('SwitchSkin'), { x: 545, y: 420, selected: true }));
  ['Daily', 'Weekly', 'Growth'].forEach((name, at) => {
    // Tabs are 150 wide and stand 160 apart, which leaves gaps of 10.
    const tab = page.addChild(set(new Button('TabButtonSkin'), { x: 20 + at * 160, y: 480 }));
    tab.label = name;
    if (!at) tab.skinState = 'down';
  });
  ['Green', 'Gold', 'Blue', 'Red', 'Purple'].forEach((color, at) => {
    const one = page.addChild(set(new ProgressBar(), { x: 16 + (at % 3) * 206, y: 548 + Math.floor(at / 3) * 36 }));
    // Puts the name together, as in `BarGreenSkin`, so the colours listed above have to match the
    // skins in spelling and capitals.
    one.skinName = `Bar${color}Skin`;
    one.value = 10 + at * 22;
  });
  // Samples of several scripts, to compare letters and line breaks at one width. Just the values
  // are drawn; the keys say which language each is.
  const languages = {
    en: "Rich <font color='#811daa'>purple</font> and <a href='event:x'>a link</a>",
    zh_CN: "背包已满，<font color='#bd231f'>请先清理</font>背包后再领取",
    zh_TW: '背包已滿，請先清理背包後再領取獎勵。',
    th: 'ยืมปีกมาลาดตระเวนท้องฟ้า',
    vi: 'Đánh bại quái vật để nhận thưởng',
    ko: '날개로 하늘을 순찰해요',
    ja: '道は絶対に聞きません。',
  };
  page.addChild(set(new Component(), { x: 0, y: 630 }));
  Object.values(languages).forEach((markup, at) => {
    const one = page.addChild(
      set(new Label(), { ...text.light, x: 20 + (at % 2) * 310, y: 640 + Math.floor(at / 2) * 50, width: 290 }),
    );
    // `runs` takes parsed pieces, so the markup goes through `parseMarkup` first to get its
    // colours and its link.
    one.runs = parseMarkup(markup);
  });
  const longList = set(new Scroller(), { x: 16, y: 850, width: 608, height: 270 });
  // A long list in a low window: a row and its gap take 100 + 14, so little more than two of the
  // thousand fit into 270.
  longList.viewport = rows(1000);
  page.addChild(longList);
  return page;
}

// Runs when the module loads, before a preview can be built, because the constructors below look
// for these names.
theme.add([
  skin('GalleryRowSkin', { width: 600, height: 100 }, [
    ...rowFrame('titleTxt'),
    image('cellImg', { source: 'cell_5', x: 10, y: 40, width: 60, height: 60 }),
    label('countTxt', { ...text.good, right: 20, top: 13 }),
    group('', { right: 16, bottom: 6 }, [bar('barPro', { width: 180 }, 'gold')]),
  ]),
  windowSkin('GalleryPiecesSkin', { width: 580, height: 620, titleMsg: 21100 }, [
    prizeRow('prizeC', { x: 44, y: 80, columns: 6 }),
    currency('iconImg', 'priceTxt', 'diamond', { x: 54, y: 190 }),
    bar('expBar', { x: 230, y: 196, width: 300 }, 'gold'),
    list('list', { x: 44, y: 250, width: 492, height: 100 }),
    nothing('nothing', { centerX: 0, top: 320 }),
  ]),
  skin('GalleryWindowSkin', { width: 580, height: 700 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'tab_rail', left: 24, right: 24, top: 108 }),
    group('tabs', { x: 44, y: 56, layout: { kind: 'horizontal', gap: 10 } }),
  ]),
]);

/**
 * Draws one number of the list as a title, a count and a bar.
 */
class GalleryRow extends RowBase<number> {
  /**
   * `declare` adds the type without creating a field, so nothing overwrites the parts that are in
   * place once `super` returns. The constructor relies on that with `barPro`.
   */
  declare titleTxt: Label;
  declare countTxt: Label;
  declare barPro: ProgressBar;
  constructor() {
    super('GalleryRowSkin');
    // Without a slide the bar shows its value at once.
    this.barPro.slideDuration = 0;
  }
  /**
   * Derives everything from the number: 20 gives `Row 20`, `6 / 7` and a bar at 260 % 101 = 58.
   * The remainder by 101 keeps the bar between 0 and 100.
   */
  protected override dataChanged(): void {
    this.titleTxt.text = `Row ${this.data}`;
    this.countTxt.text = `${this.data % 7} / 7`;
    this.barPro.value = (this.data * 13) % 101;
  }
}

/**
 * The entries are the numbers from 1 to `count`, not from 0.
 */
function rows(count: number): List<number> {
  const list = new List<number>();
  list.layout = new VerticalLayout({ gap: 14 });
  list.rowClass = GalleryRow;
  list.collection = new Collection(Array.from({ length: count }, (_, at) => at + 1));
  return list;
}

function windowWithTabs(): Node {
  const view = new Component('GalleryWindowSkin') as Component & { titleTxt: Label; tabs: Group };
  view.titleTxt.text = 'Daily Tasks';
  // The listeners read `tabs` when a tap comes, long after `map` has returned, so they may refer
  // to the constant that is still being made here. A tap goes over all tabs, which leaves just one
  // chosen.
  const tabs = ['Daily', 'Weekly', 'Growth'].map((name) => {
    const tab = view.tabs.addChild(new Button('TabButtonSkin'));
    tab.label = name;
    tab.addEventListener('touchTap', () => tabs.forEach((one) => (one.skinState = one === tab ? 'down' : '')));
    return tab;
  });
  // No tap has happened yet, so the first tab is marked by hand.
  if (tabs[0]) tabs[0].skinState = 'down';
  const scroller = set(new Scroller(), { left: 28, right: 28, top: 124, bottom: 28 });
  scroller.viewport = rows(40);
  // Replaces the layout from `rows` with one that also justifies, since this scroller takes its
  // width from the window's edges.
  (scroller.viewport as List).layout = new VerticalLayout({ gap: 14, align: 'justify' });
  view.addChild(scroller);
  return view;
}

/** What `windowSkin`, `ui/parts` and `pieces` give. */
function pieces(): void {
  const view = present(LayerManager.UI_Popup, new Component('GalleryPiecesSkin')) as Component & {
    prizeC: PrizeRow;
    priceTxt: Label;
    expBar: ProgressBar;
    list: List;
    nothing: Node;
  };
  view.height = App.StageUtils.getMaxHeight();
  // Six entries for the six columns that `GalleryPiecesSkin` gives the row.
  view.prizeC.rewards = { d: 50, g: 12_000, p: { 2: 10 }, i: { 40: 1 }, c: { 502: 30 }, r: { 502: 1 } };
  view.priceTxt.text = '4200';
  view.expBar.value = 64;
  // The list is filled with no rows, and `nothing` goes along as what stands in for them.
  fillList(view.list, GalleryRow, [], view.nothing);
}

/**
 * `pieces` puts its view on a layer itself and returns nothing, so it goes through `onLayers`; the
 * other two return their node.
 */
export const previews = { Gallery: gallery, GalleryWindow: windowWithTabs, GalleryPieces: onLayers(pieces) };
