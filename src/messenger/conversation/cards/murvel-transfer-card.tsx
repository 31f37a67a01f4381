/*
 * Shows a Murvel transfer from the member's point of view: a plain line of text for the sender, a
 * confetti-style card with the current balance for the receiver. The amount is formatted once at
 * the top and handed down as a string. Both views name the partner through the same link, which
 * opens the profile. They read the partner from the conversation context and must be rendered
 * inside it.
 */
import { useAbbreviatedNumberFormatter } from '#core/i18n/abbreviated-number.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { $MurvelDisplayComponents } from '#engagement/murvel-display/service-ids.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import murvelPicture from '#ui/pictures/messenger/murvel-received.svg';
import { Text } from '#ui/text/text.tsx';
import { useLogOnce } from '../../content/photo-comment/use-log-once.ts';
import { useConversationContext } from '../conversation-context.ts';
import { useOpenProfile } from '../use-open-profile.ts';
import { ConfettiHeaderCard } from './confetti-header-card.tsx';
import { OnlyForYouFooter } from './only-for-you-footer.tsx';

/**
 * The placeholders stand for elements as well as text, so each language can put them in its own
 * order: German has the nick before the amount, English after it.
 */
const texts = defineTexts({
  sent: {
    id: 'conversation.message.murvelsent',
    de: 'Du hast {nick} {amount} {image} gesendet.',
    en: 'You sent {amount} {image} to {nick}',
  },
  murveled: {
    id: 'conversation.message.murvelreceived.murveled',
    de: '{nick} hat dich gemurvelt.',
    en: '{nick} murveled you.',
  },
  received: {
    id: 'conversation.message.murvelreceived.received',
    de: 'Du erhältst {amount} {image}',
    en: 'You receive {amount} {image}',
  },
  now: { id: 'conversation.message.murvelreceived.now', de: 'Du hast jetzt', en: 'You now have' },
});

/**
 * The balance display belongs to another module and is loaded through its service, so this card
 * doesn't import the component directly.
 */
const CurrentUserMurvelDisplay = createLazyServiceComponent({
  service: $MurvelDisplayComponents,
  // The service holds components by name; this picks the one to render.
  selector: ({ CurrentUserMurvelDisplay }) => CurrentUserMurvelDisplay,
});

/**
 * Larger than the pictures of the other cards and placed high in the 72 px circle: 6 + 46 leaves
 * 20 px below it, and 13 + 52 leaves 7 px on the right.
 */
const headerIcon = { src: murvelPicture, width: 52, height: 46, left: 13, top: 6 };

/** Shows that one member has sent the other some Murvels. */
export function MurvelTransferCard({ isOwn, murvelAmount }: { isOwn: boolean; murvelAmount: number }) {
  // Called before the branch, so that both views get the amount in the same format.
  const format = useAbbreviatedNumberFormatter('millionOnly');
  return isOwn ? (
    <MurvelSentCard amount={format(murvelAmount)} />
  ) : (
    <MurvelReceivedCard amount={format(murvelAmount)} />
  );
}

/**
 * Logs nothing when shown, unlike the received view.
 */
function MurvelSentCard({ amount }: { amount: string }) {
  return (
    <FlexCol alignItems="center" px="base" py="small" gap="tiny">
      <Text state="secondary" textAlign="center">
        <FormattedMessage id={texts.sent} values={{ nick: <PartnerLink />, amount, image: <MurvelIcon /> }} />
      </Text>
      <OnlyForYouFooter />
    </FlexCol>
  );
}

/**
 * The log call sits here and not in MurvelTransferCard, so that a transfer the member sent doesn't
 * count as a received one. The balance isn't part of the message: the display gets no amount from
 * here and shows the full number, while the received amount is abbreviated.
 */
function MurvelReceivedCard({ amount }: { amount: string }) {
  useLogOnce('SystemMessages_MurvelMessageShown');
  return (
    <ConfettiHeaderCard radialInnerColor="#FFFFFF" radialOuterColor="#FFCB11" headerIcon={headerIcon}>
      <Text textAlign="center">
        <FormattedMessage id={texts.murveled} values={{ nick: <PartnerLink /> }} />
      </Text>
      <Text textAlign="center">
        <FormattedMessage id={texts.received} values={{ amount: <Text bold>{amount}</Text>, image: <MurvelIcon /> }} />
      </Text>
      <Flex mt="minor" maxHeight={22} alignItems="center" gap="small">
        <Text>
          <FormattedMessage id={texts.now} />
        </Text>
        <CurrentUserMurvelDisplay
          type="normal"
          background="light"
          numberFormat="full"
          firebaseContentType="Messenger_Conversation"
          firebaseItemId="SystemMessages_MurvelMessageBuyMurvelClicked"
        />
      </Flex>
    </ConfettiHeaderCard>
  );
}

/**
 * Pressing the nick opens the partner's profile. It is a component of its own because it needs
 * hooks, and so it can be passed as a value for {nick} in either text.
 */
function PartnerLink() {
  const { partner } = useConversationContext();
  const openProfile = useOpenProfile();
  return (
    <Text bold state="highlighted" onPress={() => openProfile(partner)}>
      {partner.nick}
    </Text>
  );
}
