import { useFragment } from '@apollo/client/react';
import {
  type MessengerPartnerFragment,
  MessengerPartnerFragmentDoc,
  MessengerUserDetailsFragmentDoc,
} from '#connection/operations/fragments/messenger.generated.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { Conversation } from './records.ts';

export type Partner = MessengerPartnerFragment;

/** Generated fragments don't include the ones that they use. */
const partnerFragment: typeof MessengerPartnerFragmentDoc = {
  kind: MessengerPartnerFragmentDoc.kind,
  definitions: [...MessengerPartnerFragmentDoc.definitions, ...MessengerUserDetailsFragmentDoc.definitions],
};

/** Assumed until the complete record is known. */
const presumed = { ignoreState: 'NONE', isIgnoring: false, isAllowedByContactFilter: true } as const;

/**
 * Returns the other member of a conversation from the shared cache. Changes of their presence don't render the caller
 * again.
 */
export function usePartner(conversation: Conversation | undefined): Partner | undefined {
  const user = conversation?.otherParticipants[0];
  const { data, complete } = useFragment<Partner>({
    fragment: partnerFragment,
    fragmentName: 'MessengerPartner',
    variables: { pixelDensity: getPixelDensity() },
    from: user ? { __typename: 'User', id: user.id } : null,
  });
  if (!user) return undefined;
  return complete ? (data as Partner) : { ...user, ...(data as Partial<Partner>), ...presumed };
}
