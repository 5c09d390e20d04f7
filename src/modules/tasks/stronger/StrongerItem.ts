import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import { LangType } from '#data/LangType';
import { BaseStrongList, type Info } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { wrapText } from '#ui/wrapText';
import type { StrongerChildItemSkin, StrongerItemSkin } from './StrongerSkins';

type Category = Info<'BaseStrongTypesList'>;
type Advice = Info<'BaseStrongList'>;

/** By the number of the category, from 1 on. */
const icons = [
  '',
  'diamond',
  'coin',
  'nav_heroes',
  'grow_fusion',
  'grow_tier',
  'grow_gear',
  'grow_gem',
  'grow_artifact',
  'grow_talent',
  'grow_star',
  'grow_level',
];
const HEAD = 103;
const LINE = 66;

export interface StrongerChildItem extends Parts<typeof StrongerChildItemSkin> {}

/** One way to get something, and the button that leads there. */
export class StrongerChildItem extends Component {
  private _vo: Advice | null = null;

  constructor(onGo: (advice: Advice) => void) {
    super('StrongerChildItemSkin');
    wrapText(this.titleTxt);
    this.gobtn.addEventListener(TouchEvent.TAP, () => this._vo && onGo(this._vo));
  }
  get vo(): Advice | null {
    return this._vo;
  }

  setData(advice: Advice): void {
    this._vo = advice;
    const { level, guild_id } = GlobalData.selfRoleVo;
    const needed = App.FunctionData.GetFuncOpenLevel(advice.func_id);
    this.titleTxt.text = BaseMessagesList.getMessage(advice.content);
    this.titleTxt.size = GlobalData.LANGUAGE === LangType.Japanese ? 18 : 22;
    this.gobtn.skinState = level < needed ? 'disabled' : '';
    const isLonely = advice.func_id === FunctionType.GUILD && !(Number(guild_id) > 0);
    if (level < needed) this.gobtn.label = `Lv.${needed}`;
    else this.gobtn.msg = isLonely ? words.joinGuild23296 : words.go20183;
  }

  dispose(): void {
    this.parent?.removeChild(this);
  }
}

export interface StrongerItem extends Parts<typeof StrongerItemSkin> {}

/** A category of advice. */
export class StrongerItem extends Component {
  private _vo: Category | null = null;
  private _status = 0;
  childItemArr: StrongerChildItem[] = [];

  constructor(
    readonly _index: number,
    private readonly onGo: (advice: Advice) => void,
  ) {
    super('StrongerItemSkin');
    wrapText(this.titleTxt);
  }
  get vo(): Category | null {
    return this._vo;
  }
  get status(): number {
    return this._status;
  }

  setData(category: Category): void {
    this._vo = category;
    this.titleTxt.text = BaseMessagesList.getMessage(category.strong_type_name);
    this.icon.source = icons[category.strong_type_id] ?? '';
    this.setOpenStatus(0);
  }

  setOpenStatus(status: number): void {
    this._status = status;
    this.clearChildItem();
    if (status && this._vo)
      this.childItemArr = BaseStrongList.GetContent(this._vo.strong_type_id).map((advice) => {
        const line = this.childC.addChild(new StrongerChildItem(this.onGo));
        line.setData(advice);
        return line;
      });
    this.status0.visible = !status;
    this.status1.visible = Boolean(status);
    this.height = HEAD + LINE * this.childItemArr.length;
  }

  clearChildItem(): void {
    for (const line of this.childItemArr) line.dispose();
    this.childItemArr = [];
  }
  dispose(): void {
    this.clearChildItem();
    this.parent?.removeChild(this);
  }
}
defineClass('StrongerItem', StrongerItem);
defineClass('StrongerChildItem', StrongerChildItem);
