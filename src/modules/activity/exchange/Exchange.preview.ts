import { ActType } from '#data/ActType';
import { BaseActivityItemsList } from '#data/tables';
import { eventPreview } from '#ui/previewData';
import './index';

const { ChangeProp2221: RED, ChangeProp2222: BLUE, AirDropBox: BOXES } = ActType;
const rowsOf = (event: number) =>
  Object.values(BaseActivityItemsList.list).filter(({ act_id }) => Number(act_id) === event);

const chests = (event: number, stamp: number) =>
  eventPreview(
    event,
    {
      [event]: () => ({
        lst: rowsOf(event).map(({ act_item_id: a }, at) => ({ a, b: [2, 1, 1, 1, 0][at], d: at + 1, e: at ? 0 : 20 })),
      }),
    },
    { bag: { p: [[stamp, 24]] } },
  );

export const previews = {
  StampChests: chests(BLUE, 404),
  StampChestsRed: chests(RED, 403),
  TreasureBoxes: eventPreview(BOXES, {
    [BOXES]: () => ({
      lst: rowsOf(BOXES).map(({ act_item_id: a }, at) => ({ a, c: Number(!at), d: at > 2 ? 40_088 + at : 0 })),
    }),
  }),
};
