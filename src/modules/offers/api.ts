// What other subsystems show of the packs for money.
export { FULL, type TrackDetail } from './firstCharge/replies';
export { drawDays, hideSkills, showSkills, tapDay } from './firstCharge/topUpDays';
