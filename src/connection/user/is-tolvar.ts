/** The butler of the community: everybody has him among their conversations. */
export const isTolvar = ({ nick }: { readonly nick: string }): boolean => nick === 'Tolvar';
