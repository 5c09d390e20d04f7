import { BaseChariotDataList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import type { Gamer } from './Gamer';

/** The pet of the highest level; 0 while there is none. */
export const strongestPet = ({ data }: Gamer): number =>
  Object.values(data.pets ?? {}).sort((one, other) => other.b - one.b)[0]?.a ?? 0;

/** Wakes the pets whose bells are complete, and gives everything else to the strongest one. */
export function raisePets(me: Gamer): boolean {
  me.ask(ProtocolType.CHARIOT_SHOWCHARIOT_UP);
  for (const { chariot_id } of Object.values(BaseChariotDataList.list))
    if (!me.data.pets?.[chariot_id]) me.ask(ProtocolType.CHARIOT_ACTIVATECHARIOT_UP, { chariot_id });
  const chariot_id = strongestPet(me);
  // The pet itself by levels and a tier, then its active skill.
  const steps = [
    [1, 1],
    [1, 2],
    [1, 1],
    [2, 1],
  ];
  return (
    chariot_id > 0 &&
    steps.filter(([operate_type, upgrade_type]) =>
      me.repeats(ProtocolType.CHARIOT_UPGRADECHARIOT_UP, { chariot_id, operate_type, upgrade_type }),
    ).length > 0
  );
}
