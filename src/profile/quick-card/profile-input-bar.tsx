import { useEffect, useRef, useState } from 'react';
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { useServiceLoader } from '#core/modules/use-service-loader.ts';
import { $I18n } from '#core/service-ids.ts';
import { $MessengerMiniChatService, $SendMessageService } from '#messenger/service-ids.ts';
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

/** Who has written within this time, in ms, goes on in the conversation. */
const JUST_WRITTEN = 12 * 60 * 60 * 1000;

/** A private message without leaving the channel. */
export function ProfileInputBar({ conversationId }: { conversationId: string }) {
  const loadSending = useServiceLoader($SendMessageService);
  const snackbars = useService($SnackbarService);
  const track = useQuickWhoisTracking();
  const [draft, setDraft] = useState('');
  const [hasSent, setHasSent] = useState<boolean>();
  useEffect(() => {
    const hasWritten = async () => {
      const lastSentTime = (await loadSending()).getLastSentTime(conversationId) ?? 0;
      return Date.now() - lastSentTime <= JUST_WRITTEN;
    };
    hasWritten().then(setHasSent, () => setHasSent(false));
  }, [loadSending, conversationId]);

  const send = async (text: string) => {
    setHasSent(true);
    try {
      const sending = await loadSending();
      // a message is one line, and "#" breaks it
      const result = await sending.sendMessage(conversationId, text.replace(/\r?\n/g, '#'));
      if (result.isOk()) {
        track('Inputbar_MessageSent');
        return;
      }
    } catch {
      snackbars.showGenericError();
    }
    setDraft(text);
    setHasSent(false);
  };
  if (hasSent === undefined) return <Flex height={56} />;
  return hasSent ? <MessageSent conversationId={conversationId} /> : <MessageForm draft={draft} onSend={send} />;
}

interface MessageFormProps {
  /** What couldn't be sent. */
  draft: string;
  onSend: (text: string) => void;
}

function MessageForm({ draft, onSend }: MessageFormProps) {
  const i18n = useService($I18n);
  const editor = useRef<RichTextEditorHandle>(null);
  const [text, setText] = useState(draft);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what it begins with
  useEffect(() => {
    if (draft) editor.current?.setText(draft);
  }, []);

  const message = text.trim();
  const send = () => message && onSend(message);
  return (
    <Flex alignItems="center" gap="small" p="small" minHeight={56} maxHeight={200}>
      <RichTextEditor ref={editor} placeholder={i18n.format(texts.placeholder)} onChange={setText} onEnter={send} />
      <SendButton onSubmit={send} disabled={!message} />
    </Flex>
  );
}

function MessageSent({ conversationId }: { conversationId: string }) {
  const i18n = useService($I18n);
  const loadMiniChat = useServiceLoader($MessengerMiniChatService);
  const close = useCloseThisOverlay();
  const track = useQuickWhoisTracking();
  const open = async () => {
    track('Inputbar_OpenConversation');
    close();
    (await loadMiniChat()).openConversation(conversationId);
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
