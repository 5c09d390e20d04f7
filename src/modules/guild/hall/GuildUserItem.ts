import { App } from '#core/App';
import { ItemRendererBase } from '#core/ComponentBase';
import { avatarArt } from '#data/PathMar';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { GuildConst, isOwn } from '#modules/guild/api';
import type { GuildMember } from '#modules/guild/replies';
import { markGender } from '#ui/gender';
import type { GuildUserItemSkin } from './GuildMainSkins';

const [HERE, AWAY] = ['#047a4c', '#9a7a5e'];

/** Shows whether somebody is here, or since when they aren't. */
export function showPresence(label: Label, isHere: boolean, seen: number): void {
  label.color = isHere ? HERE : AWAY;
  if (isHere) label.msg = words.online21163;
  else label.text = App.DateUtils.getFormatBySecond(App.getServerTime() - seen, 4);
}

export interface GuildUserItem extends Parts<typeof GuildUserItemSkin> {}

export class GuildUserItem extends ItemRendererBase<GuildMember> {
  constructor() {
    super('GuildUserItemSkin');
  }

  protected override dataChanged(): void {
    const { a: id, d: name, e: avatar, f: level, i: place, j: isHere, k: seen, gender = 0 } = this.data;
    this.myImg.source = isOwn(id) ? 'base_skillbg3_d' : '';
    this.headImg.source = avatarArt(avatar);
    this.nameTxt.text = name;
    this.levelTxt.text = String(level);
    this.postTxt.text = GuildConst.GUILD_POSITON_NAME[place] ?? '';
    markGender(this.sexImg, gender);
    showPresence(this.timeTxt, Number(isHere) === 1, seen);
  }
}
