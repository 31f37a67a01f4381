import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { userMurvel, userMurvelUpdated } from '#connection/operations/user-data.ts';
import { useAbbreviatedNumberFormatter } from '#core/i18n/abbreviated-number.ts';
import { Text } from '#ui/text/text.tsx';
import type { MurvelDisplayProps } from './service-ids.ts';

/** Shows the Murvel balance of another member. */
export function MurvelDisplay({ id, numberFormat }: MurvelDisplayProps) {
  const format = useAbbreviatedNumberFormatter(numberFormat);
  const amount = useGraphQlQuery(userMurvel, { id }).data?.murvelAmount;
  return typeof amount === 'number' && <Text type="body1">{format(amount)}</Text>;
}

/** Keeps another member's balance up to date while this is mounted. The events update the cache. */
export function MurvelSubscription({ id }: { readonly id: string }) {
  useGraphQlSubscription(userMurvelUpdated, { id }, () => {});
  return null;
}
