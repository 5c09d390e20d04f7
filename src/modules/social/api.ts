// What the social features share, and all that other subsystems may import of them.
export { tellApplied } from './chat/tellApplied';
export { EmailSendVo } from './email/EmailSendVo';
export { HeroLook } from './HeroLook';
export { drawLineup, heroAt, type ShownHero } from './lineupRow';
export { whenAllowed, whenPublic } from './whenAllowed';
