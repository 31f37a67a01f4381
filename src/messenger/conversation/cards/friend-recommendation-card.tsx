/*
 * Offers to send the partner a friend request, and turns into a short confirmation once the
 * request was sent. The recommendation object holds the lasting state: the buttons call its
 * methods, and its wasSent flag decides which of the two views is drawn. The partner's id and nick
 * come from the conversation context, the gender from the conversation store. Showing, postponing
 * and sending are logged as separate events.
 */
import { useEffect, useRef } from 'react';
import { useService } from '#core/container/container-context.ts';
import { namedObserver } from '#core/container/named-observer.ts';
import { runOnce } from '#core/environment/run-once.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { $FriendRequestsService } from '#profile/contacts/service-ids.ts';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Image } from '#ui/media/image.tsx';
import friendshipPicture from '#ui/pictures/friendship.svg';
import { Text } from '#ui/text/text.tsx';
import { usePartner } from '../../cache/use-partner.ts';
import { useConversationEventLogger } from '../../conversation-events.ts';
import { $ConversationStore } from '../../service-ids.ts';
import type { FriendRecommendation } from '../../state/friend-recommendations-state.ts';
import { useConversationContext } from '../conversation-context.ts';
import { OnlyForYouFooter } from './only-for-you-footer.tsx';

/**
 * The first sentence ends in a space because the question follows it directly in the same
 * paragraph, with no separator in the markup.
 */
const texts = defineTexts({
  match: {
    id: 'conversation.friend-recommendation.text-bold',
    de: 'Du und {nick} scheint euch gut zu verstehen. ',
    en: 'You and {nick} seem to get along well. ',
  },
  question: {
    id: 'conversation.friend-recommendation.text',
    de: 'Möchtest du {gender, select, male {ihm} female {ihr} other {ihm}} eine Freundschaftsanfrage senden?',
    en: 'Would you like to send {gender, select, male {him} female {her} other {him}} a friend request?',
  },
  later: { id: 'conversation.friend-recommendation.secondary-button', de: 'Später', en: 'Later' },
  send: { id: 'conversation.friend-recommendation.primary-button', de: 'Ja, senden!', en: 'Yes, send!' },
  sent: {
    id: 'conversation.friend-request-sent.text',
    de: 'wurde eine Freundschaftsanfrage gesendet.',
    en: ' has been sent a friend request.',
  },
});

interface FriendRecommendationCardProps {
  recommendation: FriendRecommendation;
  /**
   * Affects just the logging of the proposal. The card is drawn either way.
   */
  isNewestMessage: boolean;
}

/** Suggests a friend request to two members who write to each other a lot. */
export const FriendRecommendationCard = namedObserver<FriendRecommendationCardProps>(
  'FriendRecommendationCard',
  ({ recommendation, isNewestMessage }) => {
    const i18n = useService($I18n);
    const friendRequests = useService($FriendRequestsService);
    const { conversationId, partner } = useConversationContext();
    // The partner in the context carries no gender, so it is looked up through the stored
    // conversation. It is undefined as long as no partner is found there.
    const gender = usePartner(useService($ConversationStore).conversationOf(conversationId))?.gender;
    const logEvent = useConversationEventLogger();
    const { wasSent } = recommendation;

    // A ref rather than state, since setting it must not cause another render. It lasts as long as
    // the mounted card, so a card that is mounted again can log again.
    const wasProposed = useRef(false);
    // Without a dependency list this runs after every render, so a card that becomes the newest
    // message later is still logged then. The ref limits it to one event per mount.
    useEffect(() => {
      if (wasSent || !isNewestMessage || wasProposed.current) return;
      wasProposed.current = true;
      logEvent('SystemMessages_FriendshipRequestProposed');
    });

    // Has to stay below the hooks: React needs the same hooks in every render, and wasSent can
    // change while the card is mounted.
    if (wasSent) return <FriendRequestSentCard nick={partner.nick} />;
    const postpone = () => {
      logEvent('SystemMessages_FriendshipRecommendationRemovedWithoutSending');
      recommendation.removeRecommendation();
    };
    // The key contains the partner's id, so requests to different partners don't share one run.
    const send = () =>
      runOnce(`befriend ${partner.id}`, async () => {
        logEvent('SystemMessages_FriendshipRequestSend');
        // Marked as sent only after the service has answered with success. On a false result the
        // recommendation is left as it is, and the card keeps its two buttons.
        if (await friendRequests.sendFriendRequest(partner.id)) recommendation.markSent();
      });
    return (
      <FlexCol alignItems="center" gap="minor" pb="small">
        <FlexCol
          maxWidth={288}
          mx="xlarge"
          p="base"
          gap="base"
          bg="contentLightBg"
          borderRadius="large"
          shadow="Shadow2"
          alignItems="center"
        >
          <Image src={friendshipPicture} width={57} height={26} />
          <Text textAlign="center">
            <Text bold>{i18n.format(texts.match, { nick: partner.nick })}</Text>
            {i18n.format(texts.question, { gender: gender === 'MALE' ? 'male' : 'female' })}
          </Text>
          <Flex width="full" gap="small">
            <TextButton kind="outline" text={i18n.format(texts.later)} onClick={postpone} />
            <TextButton fluid text={i18n.format(texts.send)} onClick={send} />
          </Flex>
        </FlexCol>
        <OnlyForYouFooter />
      </FlexCol>
    );
  },
);

/**
 * The nick is a separate bold element, so the text holds just the rest of the sentence. The
 * English text starts with a space and the German one doesn't; trimming it and adding one explicit
 * space gives the same gap in both.
 */
function FriendRequestSentCard({ nick }: { nick: string }) {
  const i18n = useService($I18n);
  return (
    <FlexCol alignItems="center" px="base" gap="small">
      <Image src={friendshipPicture} width={57} height={26} />
      <Text state="secondary" textAlign="center">
        <Text state="secondary" bold>
          {nick}
        </Text>{' '}
        {i18n.format(texts.sent).trim()}
      </Text>
      <OnlyForYouFooter />
    </FlexCol>
  );
}
