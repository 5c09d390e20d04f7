import { GlobalData } from '#core/GlobalData';
import { LangType } from '#data/LangType';

/** The two skins that the game announces, by the keys under which the device remembers that the player has seen them. */
const announced = (): [skin: number, key: string][] => {
  const { new_skin_id: first, new_skin_id2: second, selfRoleVo } = GlobalData;
  return [
    [Number(first), `${selfRoleVo.uid}isLookSkin${first}`],
    [Number(second), `${selfRoleVo.uid}isLookSkin2${second}`],
  ];
};

/** Whether a skin is new to the player; without one, whether any is. */
export const isNewSkin = (skin?: number): boolean =>
  announced().some(
    ([one, key]) => one > 0 && (skin === undefined || one === skin) && GlobalData.getLocalItem(key) !== '1',
  );

export function lookAtSkin(skin: number): void {
  for (const [one, key] of announced()) if (one === skin) GlobalData.setLocalItem(key, '1');
}

export const newMark = (): string => (GlobalData.LANGUAGE === LangType.ChineseSimplified ? 'base_new1' : 'base_new2');
