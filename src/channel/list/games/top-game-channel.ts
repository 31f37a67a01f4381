import type { TopChannelCategoryFragment } from '#connection/operations/fragments/channels.generated.ts';

/** A channel with many games, which is shown as a card. */
export type TopGameChannel = TopChannelCategoryFragment;
