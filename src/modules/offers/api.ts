// What other subsystems show of the packs for money.
export { FirstChargeItem } from './packs/FirstChargeItem';
