/** What can be answered to a message with one press, in a bar at the end of the conversation. */
export const SuggestionsType = { ThankSuggestions: 0, CongratulateReactions: 1 } as const;
export type SuggestionsType = (typeof SuggestionsType)[keyof typeof SuggestionsType];
