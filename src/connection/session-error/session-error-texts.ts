import { declareMessage } from '#core/i18n/message-descriptor.ts';

const text = (id: string) => declareMessage({ id: `refresh-session-error.${id}` });

export const logoutText = text('logout');
export const couldNotConnectText = text('generic-message.headline');
export const nicknameLockedText = text('locked.headline');
export const nicknameIsText = text('locked.nickname-is');
export const permanentlyLockedText = text('locked.permanently-locked');
export const lockedUntilText = text('locked.temporary.lockeduntil');
export const unlockedNextDayText = text('locked.temporarily.unlock-next-day');
export const lockReasonText = text('locked.reason');
export const lockContactText = text('locked.contact');
