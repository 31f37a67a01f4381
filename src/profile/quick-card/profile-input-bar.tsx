/*
 * Offers a private message to a conversation from within the card. The sending and draft services
 * are loaded first, and until then a placeholder holds the space. After that either the form or a
 * link to the conversation is shown, depending on when the last message was sent. Each edit goes
 * to the drafts; sending clears the draft and switches to the link at once, going back to the form
 * if the message fails.
 */
import type { EditorState } from 'lexical';
import { useEffect, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import type { ServiceOf } from '#core/container/service-id.ts';
import { useOnceShown } from '#core/container/use-once-shown.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { usePressWithService, useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $ConversationDrafts, $MessengerMiniChatService, $SendMessageService } from '#messenger/service-ids.ts';
import { useCloseThisOverlay } from '#shell/overlays/use-close-this-overlay.ts';
import { RichTextEditor } from '#ui/input/rich-text-editor.tsx';
import type { RichTextEditorHandle } from '#ui/input/rich-text-editor-handle.ts';
import { SendButton } from '#ui/input/send-button.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Image } from '#ui/media/image.tsx';
import sentPicture from '#ui/pictures/profile/message-sent.svg';
import { $SnackbarService } from '#ui/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import { useQuickWhoisTracking } from './quick-whois-tracking.ts';

const texts = defineTexts({
  placeholder: { id: 'PROFILE_INPUT_BAR_PLACEHOLDER', de: 'Schreib eine Nachricht …', en: 'Write a message...' },
  sent: { id: 'MESSAGE_SENT', de: 'Nachricht gesendet!', en: 'Message sent!' },
});

interface Messenger {
  readonly sending: ServiceOf<typeof $SendMessageService>;
  readonly drafts: ServiceOf<typeof $ConversationDrafts>;
}

/**
 * If the member has written to the partner within this time (in ms), the card shows a link to the conversation instead
 * of the input.
 */
const JUST_WRITTEN = 12 * 60 * 60 * 1000;

/**
 * Lets the member write a private message without leaving the channel. Unsent text is kept as the conversation's draft.
 */
export function ProfileInputBar({ conversationId }: { conversationId: string }) {
  const loadSending = useServiceLoader($SendMessageService);
  const loadDrafts = useServiceLoader($ConversationDrafts);
  const snackbars = useService($SnackbarService);
  const track = useQuickWhoisTracking();
  const [messenger, setMessenger] = useState<Messenger>();
  const [hasSent, setHasSent] = useState(false);
  useEffect(() => {
    const load = async () => {
      const [sending, drafts] = await Promise.all([loadSending(), loadDrafts()]);
      // Without an earlier message, 0 puts the last one in 1970, far outside the limit, so the
      // input is shown. A message sent 3 hours ago leads to the link, one sent 13 hours ago
      // doesn't.
      const lastSentTime = sending.getLastSentTime(conversationId) ?? 0;
      setHasSent(Date.now() - lastSentTime <= JUST_WRITTEN);
      setMessenger({ sending, drafts });
    };
    load().catch(() => snackbars.showGenericError());
  }, [loadSending, loadDrafts, snackbars, conversationId]);
  // As high as the link and the form's minimum, so the card doesn't jump. The early returns stand
  // below the hooks, which React must call in the same order in each render.
  if (!messenger) return <Flex height={56} />;
  if (hasSent) return <MessageSent conversationId={conversationId} />;

  const { sending, drafts } = messenger;
  const send = async (text: string) => {
    // Has to be read before the draft is cleared below, as this is what a refusal puts back.
    const written = drafts.get(conversationId);
    const onRefused = () => written && drafts.restoreText(conversationId, written);
    drafts.set(conversationId, undefined);
    setHasSent(true);
    // a message is one line, and "#" breaks it
    const result = await sending.sendMessage(conversationId, text.replace(/\r?\n/g, '#'), { onRefused });
    // A failed message isn't tracked. The form is mounted again and takes its text from the
    // drafts.
    if (result.isOk()) track('Inputbar_MessageSent');
    else setHasSent(false);
  };
  return (
    <MessageForm
      draft={drafts.get(conversationId)}
      onChange={state => drafts.set(conversationId, state)}
      onSend={send}
    />
  );
}

interface MessageFormProps {
  draft: EditorState | undefined;
  /** Called with undefined for a blank text. */
  onChange: (text: EditorState | undefined) => void;
  onSend: (text: string) => void;
}

function MessageForm({ draft, onChange, onSend }: MessageFormProps) {
  const i18n = useService($I18n);
  const editor = useRef<RichTextEditorHandle>(null);
  const [text, setText] = useState('');
  // The handle exists only once the editor is mounted, so the draft can't be set while rendering.
  useOnceShown(() => {
    if (draft) editor.current?.setState(draft);
  });

  const message = text.trim();
  // Keeps the text as written, but reports a blank one as undefined, so that spaces alone don't
  // become a draft.
  const change = (written: string, state: EditorState) => {
    setText(written);
    onChange(written.trim() ? state : undefined);
  };
  // Enter gets here even while the button is disabled, so a blank message has to be stopped here
  // too.
  const send = () => message && onSend(message);
  return (
    <Flex alignItems="center" gap="small" p="small" minHeight={56} maxHeight={200}>
      <RichTextEditor ref={editor} placeholder={i18n.format(texts.placeholder)} onChange={change} onEnter={send} />
      <SendButton onSubmit={send} disabled={!message} />
    </Flex>
  );
}

function MessageSent({ conversationId }: { conversationId: string }) {
  const i18n = useService($I18n);
  const withMiniChat = usePressWithService($MessengerMiniChatService);
  const close = useCloseThisOverlay();
  const track = useQuickWhoisTracking();
  // The card is closed before the mini chat is asked to open the conversation, so closing doesn't
  // wait for that service.
  const open = () => {
    track('Inputbar_OpenConversation');
    close();
    withMiniChat(miniChat => miniChat.openConversation(conversationId));
  };
  return (
    <Flex
      {...getPressableProps({ pointerCallback: open })}
      height={56}
      gap="small"
      bg="contentLightBg"
      placeItems="center"
    >
      <Image src={sentPicture} width={24} height={15} />
      <Text state="highlighted">{i18n.format(texts.sent)}</Text>
    </Flex>
  );
}
