import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { PersistedVirtualList } from '#ui/lists/persisted-virtual-list.tsx';
import { Text } from '#ui/text/text.tsx';
import { usePartner } from '../cache/use-partner.ts';
import type { ConversationListEntry } from '../lists/conversation-entries.ts';
import { messengerNavigation } from '../screens/messenger-navigation.ts';
import { $MessengerListService } from '../service-ids.ts';

function ConversationRow({ conversation, conversationId }: ConversationListEntry) {
  const navigate = messengerNavigation.useNavigate();
  const partner = usePartner(conversation);
  const content = conversation.latestConversationMessage?.content;
  const text = FormattedText.read(content && 'formattedText' in content ? content.formattedText : undefined);
  const { unreadMessageCount } = conversation.readState;
  return (
    <Flex
      className="Mur-Pressable"
      {...getPressableProps({ pointerCallback: () => navigate('conversation', { params: { conversationId } }) })}
      p="base"
      gap="base"
      alignItems="center"
      hoverBg="listHoverAtom"
    >
      <UserImage userId={partner?.id} type={UserImageType.MESSENGER} />
      <FlexCol flex={1} minWidth={0}>
        <Text type="subtitle" bold={unreadMessageCount > 0} numberOfLines={1}>
          {partner?.nick}
        </Text>
        <Text state="tertiary" numberOfLines={1}>
          {FormattedText.asText(text)}
        </Text>
      </FlexCol>
      {unreadMessageCount > 0 && <Text bold>{unreadMessageCount}</Text>}
    </Flex>
  );
}

const drawRow = ({ item }: { item: { entry: ConversationListEntry } }) => <ConversationRow {...item.entry} />;

/** The member's conversations. */
export const MessengerOverview = createInjectedComponent(
  { name: 'MessengerOverview', inject: { lists: $MessengerListService } },
  function MessengerOverview({ lists }) {
    return (
      <PersistedVirtualList
        id="messengerOverview"
        param="overview"
        data={lists.overviewConversations.map(entry => ({ key: entry.conversationId, height: 94, entry }))}
        renderItem={drawRow}
        estimatedItemSize={94}
        onEndReached={() => lists.messengerOverviewQuery.fetchMoreConversations()}
        onEndReachedThreshold={0.1}
      />
    );
  },
);
