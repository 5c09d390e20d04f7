import { App } from '#core/App';
import { ActType as A } from '#data/ActType';
import { BaseActivityItemsList } from '#data/tables';
import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { BaseActSingleVo } from '#modules/activity/api';
import { overTown } from '#ui/offers/samples';
import { ActBaseItem11 } from './boxRows';
import type { ChangeBox2222 } from './ChangeBox2222';
import './rows';
import { hub, limited } from './samples';

const records = (event: number, state: (at: number) => object): BaseActSingleVo[] =>
  Object.values(BaseActivityItemsList.list)
    .filter(({ act_id }) => act_id === event)
    .map((info, at) => new BaseActSingleVo(info.act_item_id, info, state(at)));

/** What shakes or floats ends with its preview. */
function endsWithStage<T extends Node & { dispose(): void }>(one: T): T {
  one.addEventListener('removedFromStage', () => one.dispose());
  return one;
}

export const previews = {
  StampChests: overTown(() => {
    App.BagData.back10208({ p: [[404, 74]] } as never);
    const view = hub('TimeLimitActMainSkin', limited, 4, 'ChangePropPanel2222Skin', {
      bg: 'act_b_2222',
      titleTxt: "Summoner's Chests",
      descTxt0: 'Every chest also gives Grand Scrolls',
      icon: 'prop5',
      descTxt: '',
      resNumtxt: '74',
      timeTxt: '4d 08:20:14',
    });
    const panel = (view.part('childGroup') as Group).children[0] as Component;
    records(A.ChangeProp2222, (at) => ({ b: [2, 1, 1, 0, 0][at], e: at ? 0 : 20 })).forEach((record, at) => {
      const box = endsWithStage(panel.part(`box${at + 1}`) as ChangeBox2222);
      box.box_id = at + 1;
      box.vo = { isLock: !record.mState, isRed: false, act_id: A.ChangeProp2222, boxData: [record] };
    });
    return view;
  }),
  TreasureBoxes: overTown(() =>
    hub('TimeLimitActMainSkin', limited, 3, 'AirDropBoxPanelSkin', {
      bg: 'sky_view',
      titleTxt: 'Treasure Boxes',
      timeTxt: '2d 08:20:14',
      cellList1: {
        rows: records(A.AirDropBox, (at) => ({ b: Number(!at), d: at > 2 ? 40_087 + at : 0 })).map((record) => {
          const row = new ActBaseItem11();
          row.setDate(record);
          return endsWithStage(row);
        }),
      },
    }),
  ),
};
