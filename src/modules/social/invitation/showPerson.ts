import { GlobalData } from '#core/GlobalData';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import type { Portrait } from '#ui/cells/Portrait';
import { markGender } from '#ui/gender';
import type { Inviter } from './replies';

interface Card {
  levelTxt: Label;
  nameTxt: Label;
  combatTxt: Label;
  genderImg: Picture;
}

/** Draws who was invited, or who has invited the player. */
export function showPerson(
  { levelTxt, nameTxt, combatTxt, genderImg }: Card,
  portrait: Portrait,
  { level, nickname, sid, combat, txid }: Omit<Inviter, 'invite_code'>,
): void {
  levelTxt.text = String(level);
  nameTxt.text = `${nickname}_${GlobalData.getServerName(sid, GlobalData.quDao)}`;
  combatTxt.text = String(combat);
  markGender(genderImg);
  portrait.show(txid);
}
