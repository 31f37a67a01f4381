/** The kinds of suggested answers that can be shown at the end of a conversation. */
export const SuggestionsType = { ThankSuggestions: 0, CongratulateReactions: 1 } as const;
export type SuggestionsType = (typeof SuggestionsType)[keyof typeof SuggestionsType];
