import type { CSSProperties, ReactNode } from 'react';
import { useService } from '#core/container/container-context.ts';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { useAbbreviatedNumberFormatter } from '#core/i18n/abbreviated-number.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import type { MessageDescriptor } from '#core/i18n/message-descriptor.ts';
import type { MessageValues } from '#core/i18n/message-formatter.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextBadge } from '#ui/controls/badges.tsx';
import { FormattedTextPreview } from '#ui/formatted-text/formatted-text-preview.tsx';
import { IconForward } from '#ui/icons/messenger-icons.tsx';
import { IconReport } from '#ui/icons/report-icon.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { MurvelIcon } from '#ui/media/murvel-icon.tsx';
import { Text, type TextProps } from '#ui/text/text.tsx';
import { isPicture } from '../../cache/message-kinds.ts';
import type { Conversation, Message } from '../../cache/records.ts';
import { birthdayTexts } from '../../conversation/cards/birthday-texts.ts';

const texts = defineTexts({
  invalid: {
    id: 'messenger.overview.invalid-conversation.subtitle',
    de: 'Problem beim Laden der Konversation!',
    en: 'Problem loading the conversation!',
  },
  murvelSent: {
    id: 'messenger.overview.subtitle.murvelsent',
    de: 'Du hast {nick} {amount} {image} gesendet.',
    en: 'You sent {amount} {image} to {nick}.',
  },
  murvelReceived: {
    id: 'messenger.overview.subtitle.murvelreceived',
    de: '{nick} hat dich gemurvelt. Du erhältst {amount} {image}',
    en: '{nick} murveld you. You receive {amount} {image}',
  },
  newNick: {
    id: 'conversation.message.nickswitch2',
    de: '{oldNick} heißt jetzt {newNick}',
    en: '{oldNick} is now called {newNick}',
  },
  picture: { id: 'IMAGE_PLACEHOLDER_BADGE_TEXT', de: 'BILD', en: 'IMAGE' },
});

type SummaryTextProps = Pick<TextProps, 'type' | 'state' | 'numberOfLines'>;

interface ConversationSummaryProps {
  id?: string;
  conversation: Conversation;
  partnerNick: string;
  activeUserId: string | undefined;
  textState: TextProps['state'];
  isUnread: boolean;
  isActive: boolean;
  isInDesktopSidebar: boolean;
}

/** Summarizes the latest message in at most two lines. */
export function ConversationSummary(props: ConversationSummaryProps) {
  const { conversation, textState, isUnread, isActive, isInDesktopSidebar } = props;
  const latest = conversation.latestConversationMessage;
  const isForwarded = latest?.content.__typename === 'ConversationForwardedMessageContent';
  const type = isInDesktopSidebar ? 'tiny' : 'body1';
  const textProps: SummaryTextProps = { type, state: textState, numberOfLines: 2 };
  const maxHeight = `calc(2 * var(--lineHeight-${type}))`;
  const smileySize = { '--highest-smiley': maxHeight } as CSSProperties;
  return (
    <Flex id={props.id} maxHeight={maxHeight} overflow="hidden" gap="tiny" style={smileySize}>
      {!latest && <IconReport />}
      {isForwarded && (
        <Box pt={2} style={{ opacity: isUnread && isActive ? undefined : 0.44 }}>
          <IconForward />
        </Box>
      )}
      <FlexCol flex={1} minWidth={0} pr={isInDesktopSidebar ? 20 : 30}>
        {latest ? (
          <Summary {...props} latest={latest} textProps={textProps} />
        ) : (
          <Sentence id={texts.invalid} {...textProps} />
        )}
      </FlexCol>
    </Flex>
  );
}

function Summary(props: ConversationSummaryProps & { latest: Message; textProps: SummaryTextProps }) {
  const { latest, textProps, partnerNick: nick, activeUserId, isInDesktopSidebar } = props;
  const i18n = useService($I18n);
  const formatAmount = useAbbreviatedNumberFormatter('millionOnly');
  const { content, sender } = latest;
  switch (content.__typename) {
    case 'ConversationMurvelTransferMessageContent': {
      const id = sender.id === activeUserId ? texts.murvelSent : texts.murvelReceived;
      const image = <MurvelIcon optimizeForOspra={isInDesktopSidebar} />;
      return <Sentence {...textProps} id={id} values={{ nick, amount: formatAmount(content.murvelAmount), image }} />;
    }
    case 'ConversationBirthdayMessageContent':
      return (
        <Sentence {...textProps} id={birthdayTexts.birthday} values={{ nick }}>
          {' '}
          {i18n.format(birthdayTexts.congratulate)}
        </Sentence>
      );
    case 'ConversationNicknameChangeMessageContent':
      return <Sentence {...textProps} id={texts.newNick} values={content} />;
    default:
      return (
        <FormattedTextPreview
          text={readText(content)}
          textProps={textProps}
          prefix={
            showsPicture(latest) && (
              <>
                <TextBadge text={i18n.format(texts.picture)} />{' '}
              </>
            )
          }
        />
      );
  }
}

interface SentenceProps extends SummaryTextProps {
  id: MessageDescriptor;
  values?: MessageValues;
  children?: ReactNode;
}

/** A text of the client that describes a message of the service. */
function Sentence({ id, values, children, ...text }: SentenceProps) {
  return (
    <Text {...text}>
      <FormattedMessage id={id} values={values} />
      {children}
    </Text>
  );
}

/** Returns the text of a message or of the one that it forwards. Empty for pictures. */
function readText(content: Message['content']): FormattedText {
  const said = content.__typename === 'ConversationForwardedMessageContent' ? content.nestedMessage.content : content;
  return FormattedText.read('formattedText' in said ? said.formattedText : undefined);
}

function showsPicture(message: Message): boolean {
  const { content } = message;
  return isPicture(
    'nestedMessage' in content ? { content: content.nestedMessage.content as Message['content'] } : message,
  );
}
