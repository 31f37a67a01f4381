/** They fill their window to its upper edge, and bring a way out themselves. */
export const appsWithoutTitleBar: readonly string[] = ['CtTicketApp', 'CtLootApp'];
