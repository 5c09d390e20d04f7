import { GlobalData } from '#core/GlobalData';
import { messageWith } from '#data/messageWith';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { GuildConst } from '#modules/guild/api';
import * as words from '#data/words';
import type { RoundGuild } from './replies';

type Side = 1 | 2;
type Labels = 'nameTxt' | 'serverTxt' | 'countTxt' | 'powerTxt' | 'scoreTxt';
/** The parts of a layout with `versus`: ours are numbered 1, theirs 2. */
export type Versus = Record<`flagImg${Side}`, Picture> & Record<`${Labels}${Side}`, Label>;

export const worldName = (world: number): string => GlobalData.getServerName(world, GlobalData.quDao);

export interface GuildFacts {
  name: string;
  flag: number;
  world: number;
  score: number;
}

/** Draws what both kinds of replies tell of a guild. */
export function drawGuild(box: Versus, side: Side, { name, flag, world, score }: GuildFacts): void {
  box[`flagImg${side}`].source = GuildConst.getGuildFlagName(flag);
  box[`nameTxt${side}`].text = name;
  box[`serverTxt${side}`].text = worldName(world);
  box[`scoreTxt${side}`].text = String(score);
}

/** The same with the number of fighters, as a round tells it. */
export function drawRoundGuild(box: Versus, side: Side, guild: RoundGuild | undefined): void {
  if (!guild) return;
  const { b: name, c: flag, d: fighters, f: score, g: world = 0 } = guild;
  drawGuild(box, side, { name, flag, world, score });
  box[`countTxt${side}`].text = messageWith(words.fighters21419, fighters);
}

export function clearGuilds(box: Versus): void {
  for (const side of [1, 2] as const) {
    box[`flagImg${side}`].source = '';
    for (const id of ['nameTxt', 'serverTxt', 'countTxt', 'powerTxt', 'scoreTxt'] as const)
      box[`${id}${side}`].text = '';
  }
}
