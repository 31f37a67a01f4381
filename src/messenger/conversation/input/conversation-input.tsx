import { useService } from '#core/container/container-context.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import { Box } from '#ui/layout/box.tsx';
import { $SendMessageService } from '../../service-ids.ts';

interface ConversationInputProps {
  conversationId: string;
  onMessageSent: () => void;
}

export function ConversationInput({ conversationId, onMessageSent }: ConversationInputProps) {
  const sending = useService($SendMessageService);
  const send = (text: string) => {
    sending.sendMessage(conversationId, text.trim().replaceAll('\n', '#'));
    onMessageSent();
  };
  return (
    <Box shadow="Shadow3">
      <RichInput onSubmit={send} />
    </Box>
  );
}
