import { useFragment } from '@apollo/client/react';
import {
  type MessengerPartnerFragment,
  MessengerPartnerFragmentDoc,
} from '#connection/operations/fragments/messenger.generated.ts';
import { getPixelDensity } from '#shell/user-image/user-image-type.ts';
import type { Conversation } from './records.ts';

export type Partner = MessengerPartnerFragment;

/** Until the service has told all of somebody, nothing stands against a conversation. */
const presumed = { ignoreState: 'NONE', isIgnoring: false, isAllowedByContactFilter: true } as const;

/** Whom the member writes with, as all of the client knows them. Their presence changes nothing here: its dot follows by itself. */
export function usePartner(conversation: Conversation | undefined): Partner | undefined {
  const user = conversation?.otherParticipants[0];
  const { data, complete } = useFragment<Partner>({
    fragment: MessengerPartnerFragmentDoc,
    fragmentName: 'MessengerPartner',
    variables: { pixelDensity: getPixelDensity() },
    from: user ? { __typename: 'User', id: user.id } : null,
  });
  if (!user) return undefined;
  return complete ? (data as Partner) : { ...user, ...(data as Partial<Partner>), ...presumed };
}
