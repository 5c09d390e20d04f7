import { App } from '#core/App';
import { EventConst } from '#data/EventConst';
import { GuideCons } from '#data/enums';

const [TOLD, IN_A_BOX] = [38, 2];

/** How idling pays; then the gift for staying is shown. */
export function tellOfIdling(): void {
  const { GuideUtils, MessageCenter } = App;
  GuideUtils.currGuideId = TOLD;
  const toGift = (): void => {
    GuideUtils.currGuideId = GuideCons.GUIDE9;
    MessageCenter.dispatch(EventConst.GUIDE9_START);
  };
  GuideUtils.show(toGift, null, null, IN_A_BOX);
}
