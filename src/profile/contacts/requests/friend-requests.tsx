import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { failUnexpectedCase } from '#core/foundation/assertion-error.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import type { I18n } from '#core/i18n/i18n.ts';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { PersistedVirtualList } from '#ui/lists/persisted-virtual-list.tsx';
import answeredPicture from '#ui/pictures/profile/all-answered.svg';
import { TitledAdornmentRow } from '#ui/router/titled-adornment-row.tsx';
import { MemberDivider } from '../../member-divider.tsx';
import type { FriendRequest } from '../friend-request.ts';
import { $FriendRequestsService } from '../service-ids.ts';
import { FriendRequestsModel, type FriendRequestsProps } from './friend-requests-model.ts';
import { ReceivedFriendRequest } from './received-friend-request.tsx';
import { SentFriendRequestRow } from './sent-friend-request-row.tsx';
import type { ShownRequest } from './shown-requests.ts';

const texts = defineTexts({
  received: {
    id: 'friendrequests.received',
    de: 'Erhaltene Anfragen ({count})',
    en: 'Received requests ({count})',
  },
  sent: { id: 'friendrequests.sent', de: 'Gesendete Anfragen ({count})', en: 'Sent requests ({count})' },
  emptyTitle: { id: 'friendrequests.empty.title', de: 'Yay!', en: 'Yay!' },
  emptyText: {
    id: 'friendrequests.empty.description',
    de: 'Du hast alle aktuellen Freundschaftsanfragen beantwortet.',
    en: 'You have answered all friend requests.',
  },
});

type RequestItem = { readonly key: string; readonly height: number } & (
  | { readonly type: 'group-header'; readonly title: MessageDescriptor; readonly count: number }
  | { readonly type: 'typeReceivedRequest'; readonly request: ShownRequest }
  | { readonly type: 'sentRequest'; readonly request: FriendRequest }
  | { readonly type: 'typeSpacer' | 'divider' }
);

/** The friend requests that the member has sent and received. */
export const FriendRequests = createInjectedComponent(
  {
    name: 'FriendRequests',
    model: FriendRequestsModel,
    inject: { i18n: $I18n, service: $FriendRequestsService },
    props: declareProps<FriendRequestsProps>(),
  },
  function FriendRequests({ model, i18n, service }) {
    const items = [...toReceivedItems(model.received), ...toSentItems(service.sentFriendRequests)];
    if (items.length === 0) {
      return (
        <EmptyState
          title={i18n.format(texts.emptyTitle)}
          description={i18n.format(texts.emptyText)}
          image={answeredPicture}
          imageWidth={128}
          imageHeight={39}
        />
      );
    }
    return (
      <PersistedVirtualList
        id="messengerContact"
        data={items}
        gapTop="base"
        renderItem={({ item }) => renderItem(item, model, i18n)}
      />
    );
  },
);

function renderItem(item: RequestItem, model: FriendRequestsModel, i18n: I18n) {
  switch (item.type) {
    case 'group-header':
      return <TitledAdornmentRow title={i18n.format(item.title, { count: item.count })} />;
    case 'typeSpacer':
      return <div style={{ height: item.height }} />;
    case 'divider':
      return <MemberDivider />;
    case 'sentRequest':
      return <SentFriendRequestRow user={item.request.user} />;
    case 'typeReceivedRequest': {
      const { user, isAccepted = false } = item.request;
      return (
        <ReceivedFriendRequest
          user={user}
          isAccepted={isAccepted}
          onAccepted={() => model.setAccepted(user, true)}
          onAcceptError={() => model.setAccepted(user, false)}
        />
      );
    }
    default:
      return failUnexpectedCase(item);
  }
}

const spacer = (key: string, height: number): RequestItem => ({ type: 'typeSpacer', key, height });

function toReceivedItems(received: readonly ShownRequest[]): readonly RequestItem[] {
  if (received.length === 0) return [];
  return [
    { type: 'group-header', key: 'received', height: 40, title: texts.received, count: received.length },
    spacer('above received', 16),
    ...received.flatMap((request, index): RequestItem[] => {
      const { id } = request.user;
      const card: RequestItem = { type: 'typeReceivedRequest', key: `from ${id}`, height: 220, request };
      return index === 0 ? [card] : [spacer(`above ${id}`, 20), card];
    }),
    spacer('below received', 28),
  ];
}

function toSentItems(sent: readonly FriendRequest[]): readonly RequestItem[] {
  if (sent.length === 0) return [];
  return [
    { type: 'group-header', key: 'sent', height: 40, title: texts.sent, count: sent.length },
    ...sent.flatMap((request, index): RequestItem[] => {
      const { id } = request.user;
      const row: RequestItem = { type: 'sentRequest', key: `to ${id}`, height: 88, request };
      return index === 0 ? [row] : [{ type: 'divider', key: `line above ${id}`, height: 1 }, row];
    }),
  ];
}
