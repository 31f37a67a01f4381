import type { TopChannelCategoryFragment } from '#connection/operations/fragments/channels.generated.ts';

/** A channel with many games. */
export type TopGameChannel = TopChannelCategoryFragment;
