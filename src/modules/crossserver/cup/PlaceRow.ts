import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import type { Parts } from '#engine/parts';
import { Portrait } from '#ui/cells/Portrait';
import { showGender } from '#ui/gender';
import type { PlaceSkin } from './DamageSkins';
import type { RankRow } from './replies';
import { showPlace } from './showPlace';

/** Where a name begins, behind the sign of the gender or in its place. */
const NAME = [218, 186] as const;

export interface PlaceRow extends Parts<typeof PlaceSkin> {}

/** Somebody in a ranking across servers: their place, and who they are. Each ranking adds what they have done. */
export abstract class PlaceRow extends ItemRendererBase<RankRow> {
  private readonly portrait = new Portrait(this.headC, 0.79);

  protected override dataChanged(): void {
    const { b, c, d, e, g, s } = this.data;
    showPlace(this, e);
    this.portrait.show(d);
    this.levelTxt.text = String(b);
    this.nameTxt.text = c;
    this.serverTxt.text = GlobalData.getServerName(Number(g || 0), GlobalData.quDao);
    showGender(this.genderImg, this.nameTxt, Number(s), NAME);
  }

  override dispose(): void {
    this.portrait.clear();
    super.dispose();
  }
}
