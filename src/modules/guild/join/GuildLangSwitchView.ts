import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GameEvent } from '#data/GameEvent';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { GuildController } from '#modules/guild/GuildController';
import type { GuildLangSwitchSkin } from './GuildJoinSkins';

/** By the buttons' order; the first is for all. */
const codes = ['', 'en', 'zh_TW', 'zh_CN', 'th', 'vi', 'ko', 'ja'];

export interface GuildLangSwitchView extends Parts<typeof GuildLangSwitchSkin> {}

/** Which language a guild speaks. */
export class GuildLangSwitchView extends PopUp<GuildController> {
  protected readonly skinFile = 'GuildLangSwitchSkin';

  override open(code = ''): void {
    super.open();
    const group = new ButtonGroup(this.langC, Math.max(0, codes.indexOf(code)));
    this.whileOpen.add(() => group.dispose());
    group.onChoice(
      (index) => {
        const chosen = codes[index] ?? '';
        this.leave(() => App.SendEvent.dispatchEvent(new GameEvent(GameEvent.GUILD_LANGUAGE_CHANGE, chosen)));
      },
      () => this.isReady,
    );
  }
}
defineClass('GuildLangSwitchView', GuildLangSwitchView);
