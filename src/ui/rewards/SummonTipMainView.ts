import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import type { SummonTipVo } from '#ui/tips/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { escapeMarkup } from '#engine/markup';
import type { Parts } from '#engine/parts';
import { wrapText } from '#ui/wrapText';
import type { SummonTipMainSkin } from './LogSkins';
import { SmallTipWindow } from '#ui/tips/TipWindow';
import { makeTabs } from '#ui/makeTabs';

export interface SummonTipMainView extends Parts<typeof SummonTipMainSkin> {}

/** A hero whom somebody has met. */
export interface Summon {
  /** How. */
  a: number;
  /** Whom. */
  b: number;
  /** By whom. */
  c: string;
  /** When, in server seconds. */
  f: number;
}

const kinds: Record<number, number> = {
  1: words.normalSummon21019,
  2: words.advancedSummon20014,
  3: words.friendshipSummon21021,
};
const OTHER_KIND = words.energySummon190439;

/** One line of the log, as markup. The player's name is foreign: nothing in it counts as markup. */
function summonLine({ a, b, c, f }: Summon): string {
  const { getMessage } = BaseMessagesList;
  const text = (id: number): string => getMessage.call(BaseMessagesList, id);
  const ago = App.DateUtils.getFormatBySecond(Math.max(0, App.getServerTime() - f), 4);
  const inColor = (color: string, said: string): string => `<font color=${color}>${said}</font>`;
  const hero = text(BaseRoleList.getInfo(b)?.role_name ?? 0);
  return [
    `${ago} ${inColor('0xC38257', escapeMarkup(String(c)))}`,
    inColor('0xFCE4AF', text(kinds[a] ?? OTHER_KIND)),
    inColor('0xFCE4AF', text(words.got21013)),
    inColor('0xE3BA4A', `${hero} x1`),
  ].join('  ');
}

/** Who was summoned lately, by all players and by this one. */
export class SummonTipMainView extends SmallTipWindow {
  protected override readonly skinFile = 'SummonTipMainSkin';
  private log: { a?: Summon[]; b?: Summon[] } | null = null;
  private tabs!: ButtonGroup;

  override initUI(): void {
    super.initUI();
    wrapText(this.contentTxt);
    this.tabs = makeTabs(this.typeGroup, [words.everyone23459, words.mine23460], (index) =>
      this.updateContent(index + 1),
    );
    this.cleanup.add(() => this.tabs.dispose());
  }

  override open(vo: SummonTipVo): void {
    super.open();
    this.log = vo.data as SummonTipMainView['log'];
    this.updateContent(1);
  }

  updateContent(tab: number): void {
    const list = (tab === 1 ? this.log?.a : this.log?.b) ?? [];
    this.nothing.visible = !list.length;
    this.cellScroller1.toStart();
    this.contentTxt.runs = BaseMessagesList.getParser(list.map(summonLine).join('\n'));
  }

  protected override leaveAtOnce(): void {
    super.leaveAtOnce();
    App.MessageCenter.dispatch(EventConst.TREASURE_YIN_DAO);
  }
}
defineClass('SummonTipMainView', SummonTipMainView);
