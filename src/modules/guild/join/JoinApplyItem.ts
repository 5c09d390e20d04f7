import { ItemRendererBase } from '#core/ComponentBase';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { BaseGuildLevelList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { GuildConst, hasTongues } from '#modules/guild/api';
import type { GuildEntry } from '#modules/guild/replies';
import type { JoinApplyItemSkin } from './GuildJoinSkins';

const OPEN = 1;

export interface JoinApplyItem extends Parts<typeof JoinApplyItemSkin> {}

/** A guild that the player could join. */
export class JoinApplyItem extends ItemRendererBase<GuildEntry & { hasApplied?: boolean }> {
  constructor() {
    super('JoinApplyItemSkin');
  }

  protected override dataChanged(): void {
    const { c: name, d: flag, f: level, h: members, l: tongue, m: state, hasApplied } = this.data;
    const isOpen = Number(state) === OPEN;
    this.flagImg.source = GuildConst.getGuildFlagName(flag);
    this.nameTxt.text = name ?? '';
    this.levelTxt.text = `LV.${level}`;
    this.numTxt.text = `${members}/${BaseGuildLevelList.getInfo(level)?.limit_num ?? 0}`;
    this.langGroup.visible = hasTongues();
    this.langTxt.text = LangType.getLangName(tongue);
    const way = BaseMessagesList.getMessage(isOpen ? words.openToAll190467 : words.byApproval190468);
    this.stateTxt.text = `(${way})`;
    this.applyBtn.enabled = !hasApplied;
    this.applyBtn.msg = hasApplied ? words.applied21142 : isOpen ? words.join23310 : words.apply20076;
  }

  /** The guild has the player's application. The record remembers it, as rows show another one when they are scrolled. */
  setButtonStatus(): void {
    this.data.hasApplied = true;
    this.dataChanged();
  }
}
