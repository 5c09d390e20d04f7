// What the social features share, and all that other subsystems may import of them.
export { EmailSendVo } from './email/EmailSendVo';
export { whenAllowed } from './whenAllowed';
