/** The command that gives Murvels to another member. It must not be repeated if its answer was lost. */
export const giftCommand = 'murvel';
