import type { PetRecord } from '#data/PetData';
import type { Info } from '#data/tables';

/** A pet as the pet screens list it, in the order of their table. */
export class PetVo {
  info!: Info<'BaseChariotDataList'>;
  /** What the server knows of it; nothing while the player doesn't own it. */
  stateData?: PetRecord;
  /** The pet before it, 0 for the first. */
  lastChariotId = 0;
  isActive = false;
  /** The pet before it must be had first. */
  isLock = false;
}
