import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { avatarArt } from '#data/PathMar';
import type { Parts } from '#engine/parts';
import type { GuildBattleSignItemSkin } from './GuildBattleSignSkins';
import { drawDefence } from './heroPlaces';
import type { Candidate } from './replies';

const SIZE = 0.65;

export interface GuildBattleSignItem extends Parts<typeof GuildBattleSignItemSkin> {}

/** A member who could fight in the war. */
export class GuildBattleSignItem extends ItemRendererBase<Candidate> {
  constructor() {
    super('GuildBattleSignItemSkin');
  }

  protected override dataChanged(): void {
    const { b: name, c: level, d: avatar, e: power, g: stands } = this.data;
    this.nameTxt.text = name;
    this.levelTxt.text = `Lv.${level}`;
    this.powerTxt.text = String(power);
    this.headImg.source = avatarArt(avatar);
    drawDefence(this.heroC, Object.values(stands ?? []), 0, SIZE);
    this.changeState();
  }

  changeState(): void {
    const isMarked = Number(this.data.f) === 1;
    this.noBtn.visible = !isMarked;
    this.yesBtn.visible = isMarked;
  }

  override dispose(): void {
    super.dispose();
    GlobalData.cacheGroupChildren(this.heroC);
  }
}
