/** These apps use the full height of their window, and have their own close button. */
export const appsWithoutTitleBar: readonly string[] = ['CtTicketApp', 'CtLootApp'];
