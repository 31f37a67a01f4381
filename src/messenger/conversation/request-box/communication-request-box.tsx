import { useEffect } from 'react';
import { $IgnoreService, $UserService } from '#connection/service-ids.ts';
import { many } from '#core/container/dependencies.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import { $I18n } from '#core/service-ids.ts';
import { UserImage } from '#shell/user-image/user-image.tsx';
import { UserImageType } from '#shell/user-image/user-image-type.ts';
import { CardWithButtons } from '#ui/feedback/card-with-buttons.tsx';
import { IconShow } from '#ui/icons/icons.ts';
import { IconNoInterest } from '#ui/icons/messenger-icons.tsx';
import { IconReport } from '#ui/icons/report-icon.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import type { Conversation } from '../../cache/records.ts';
import { usePartner } from '../../cache/use-partner.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';
import {
  $ConversationStore,
  $Introduction,
  $MessengerMiniChatService,
  $MessengerService,
  type Introduction,
} from '../../service-ids.ts';
import { useOpenProfile } from '../use-open-profile.ts';
import { CommonFriendsRow } from './common-friends-row.tsx';
import { NewcomerFacts, RequestBoxFacts } from './request-box-facts.tsx';
import {
  type CommunicationRequestBoxType,
  doMembersKnowEachOther,
  getCommunicationRequestBoxType,
} from './request-box-type.ts';

const texts = defineTexts({
  openProfile: { id: 'conversation.requestbox.button.openProfile', de: 'Profil öffnen', en: 'Open profile' },
  noInterest: { id: 'conversation.requestbox.button.nointerest', de: 'Kein Interesse', en: 'No interest' },
  notice: {
    id: 'conversation.notice.report',
    de: 'Murvels wünscht dir ein schönes Gespräch!\nBei Problemen findest du über das {reportIcon} Icon weitere Hilfe.',
    en: 'Murvels wishes you a nice conversation!\nIf you have any problems you can find further help via the {reportIcon} icon.',
  },
});

const noMessages = {
  id: 'NEW_CONTACT_TITLE_SENDER_NO_MESSAGES',
  de: 'Schreibe {name} eine nette Nachricht!',
  en: 'Send {name} a kind Message!',
};

const titles: Readonly<Record<CommunicationRequestBoxType, MessageDescriptor>> = defineTexts({
  sender: { id: 'NEW_CONTACT_TITLE_SENDER', de: 'Dein Gespräch mit {name}.', en: 'Your conversation with {name}.' },
  sender_no_response: {
    id: 'NEW_CONTACT_TITLE_SENDER_NO_RESPONSE',
    de: 'Noch keine Antwort von {name}!',
    en: 'No response from {name} yet!',
  },
  receiver: {
    id: 'NEW_CONTACT_TITLE_RECEIVER',
    de: '{name} möchte mit dir chatten...',
    en: '{name} wants to chat with you...',
  },
  potential_mentee: noMessages,
  sender_no_messages: noMessages,
});

/** Finds out how the member has met a partner. */
class Introductions {
  static readonly inject = [many($Introduction)] as const;

  constructor(private readonly introductions: readonly Introduction[]) {}

  find(partnerId: string): Introduction | undefined {
    return this.introductions.find(introduction => introduction.appliesTo(partnerId));
  }
}

/** Introduces a new partner above the first message. Shown until the two members know each other. */
export const CommunicationRequestBox = createInjectedComponent(
  {
    name: 'CommunicationRequestBox',
    model: Introductions,
    inject: {
      i18n: $I18n,
      store: $ConversationStore,
      messenger: $MessengerService,
      miniChat: $MessengerMiniChatService,
      users: $UserService,
      ignores: $IgnoreService,
    },
    props: declareProps<{ conversation: Conversation }>(),
  },
  function CommunicationRequestBox({ model, i18n, store, messenger, miniChat, users, ignores, conversation }) {
    const partner = usePartner(conversation);
    const messages = store.historyOf(conversation.id).list?.messages ?? [];
    const introduction = partner && model.find(partner.id);
    const hasMenteeStatus = Boolean(partner?.menteeStatus && partner.menteeStatus !== 'None');
    const type = getCommunicationRequestBoxType(messages, users.currentUser?.id, hasMenteeStatus);
    const box = type === 'potential_mentee' && !introduction ? 'MentorBox' : 'CommunicationRequestBox';
    const isShown = Boolean(
      partner?.canReceiveMessages && partner.isAllowedByContactFilter && !doMembersKnowEachOther(messages),
    );
    const logEvent = useConversationEventLogger();
    const openProfile = useOpenProfile();
    // biome-ignore lint/correctness/useExhaustiveDependencies: reported when the box is first shown
    useEffect(() => {
      if (isShown && messages[0]?.sender.id !== users.currentUser?.id) logEvent(`${box}_Shown`);
    }, [isShown]);
    if (!partner || !isShown) return null;

    const showProfile = (label: string) => () => {
      logEvent(label);
      openProfile(partner);
    };
    const refuse = () => {
      logEvent('CommunicationRequestBox_DeniedCommunicationRequestClicked');
      miniChat.closeOverlay();
      ignores.privateIgnore(partner.id);
      messenger.archiveConversation(conversation.id);
    };
    const canBeRefused = partner.ignoreState !== 'PRIVATE_IGNORE' && (introduction || type === 'receiver');
    return (
      <FlexCol alignItems="center" px="base" pb="base" mt={hasMenteeStatus ? 'xxlarge' : undefined} gap="minor">
        <CardWithButtons
          showFooterButtons={!hasMenteeStatus}
          primaryButton={{
            text: i18n.format(texts.openProfile),
            symbol: IconShow,
            onClick: showProfile('CommunicationRequestBox_OpenProfileButtonClicked'),
          }}
          secondaryButton={
            canBeRefused ? { text: i18n.format(texts.noInterest), symbol: IconNoInterest, onClick: refuse } : undefined
          }
        >
          <Flex alignItems="center" gap="base">
            <Box
              {...getPressableProps({ pointerCallback: showProfile(`${box}_ProfileImageClicked`) })}
              ariaLabel={i18n.format(texts.openProfile)}
            >
              <UserImage userId={partner.id} type={UserImageType.COMMUNICATION_REQUEST_BOX} />
            </Box>
            <Text type="title" bold selectable style={{ overflowWrap: 'anywhere' }}>
              {i18n.format(introduction?.title ?? titles[type], { name: partner.nick })}
            </Text>
          </Flex>
          <Spacer size="base" />
          <RequestBoxFacts partner={partner} />
          {hasMenteeStatus && <NewcomerFacts partner={partner} />}
          <CommonFriendsRow conversationUser={partner} />
        </CardWithButtons>
        <Text type="tiny" state="tertiary" textAlign="center" style={{ whiteSpace: 'pre-line' }}>
          <FormattedMessage id={texts.notice} values={{ reportIcon: <IconReport size="minor" /> }} />
        </Text>
      </FlexCol>
    );
  },
);
