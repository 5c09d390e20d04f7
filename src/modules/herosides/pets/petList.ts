import { App } from '#core/App';
import { BaseChariotDataList } from '#data/tables';
import { PetVo } from './PetVo';

/** All pets of the table in its order, with what the server knows of those that the player owns. */
export const listPets = (): PetVo[] =>
  Object.values(BaseChariotDataList.GetAllCar())
    .sort((one, other) => one.chariot_id - other.chariot_id)
    .map((info) => {
      const stateData = App.PetData.currData?.[info.chariot_id];
      return Object.assign(new PetVo(), { info, stateData, isActive: stateData !== undefined });
    });

/** The pet that was shown before, or else the player's strongest; the first one while they have none. */
export function petToShow(pets: readonly PetVo[], former: PetVo | null): PetVo | null {
  const known = pets.find(({ info }) => info.chariot_id === former?.info.chariot_id);
  if (known) return known;
  const levelOf = ({ stateData }: PetVo): number => Number(stateData?.b ?? 0);
  return pets.reduce<PetVo | null>((best, pet) => (!best || levelOf(pet) > levelOf(best) ? pet : best), null);
}
