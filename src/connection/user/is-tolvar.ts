/** Whether the member is Tolvar, the community's own bot, with whom everyone has a conversation. */
export const isTolvar = ({ nick }: { readonly nick: string }): boolean => nick === 'Tolvar';
