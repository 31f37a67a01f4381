/** The butler of the community. Everybody has him among their conversations. */
export const TOLVAR_NICK = 'Tolvar';

export const isTolvar = ({ nick }: { readonly nick: string }): boolean => nick === TOLVAR_NICK;
