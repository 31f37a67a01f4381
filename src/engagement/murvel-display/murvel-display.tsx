import { useGraphQlQuery } from '#connection/hooks/use-graphql-query.ts';
import { useGraphQlSubscription } from '#connection/hooks/use-graphql-subscription.ts';
import { userMurvel, userMurvelUpdated } from '#connection/operations/user-data.ts';
import { useAbbreviatedNumberFormatter } from '#core/i18n/abbreviated-number.ts';
import { Text } from '#ui/text/text.tsx';
import type { MurvelDisplayProps } from './service-ids.ts';

/** How many Murvel somebody else has. */
export function MurvelDisplay({ id, numberFormat }: MurvelDisplayProps) {
  const format = useAbbreviatedNumberFormatter(numberFormat);
  const amount = useGraphQlQuery(userMurvel, { id }).data?.murvelAmount;
  return typeof amount === 'number' && <Text type="body1">{format(amount)}</Text>;
}

/** Keeps another member's amount current for as long as it is shown: the cache takes it over. */
export function MurvelSubscription({ id }: { readonly id: string }) {
  useGraphQlSubscription(userMurvelUpdated, { id }, () => {});
  return null;
}
