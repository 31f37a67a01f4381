import { $ChannelComponents } from '#channel/service-ids.ts';
import { useService } from '#core/container/container-context.ts';
import { createLazyServiceComponent } from '#core/modules/load-service.tsx';
import { InputBarPlugins } from '#shell/autocomplete/input-bar-plugins.tsx';
import { $CommandService } from '#shell/service-ids.ts';
import { RichInput } from '#ui/input/rich-input.tsx';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';

const BotHistory = createLazyServiceComponent({
  service: $ChannelComponents,
  selector: ({ BotHistory }) => BotHistory,
});

/** Shows the messages that a bot has sent in the channel. Answers are sent there, too. */
export function BotConversationBody({ bot: { nick } }: { bot: { readonly nick: string } }) {
  const commands = useService($CommandService);
  const submit = (text: string) => {
    const command = commands.tryParseCommandCall(text);
    const whisper = { commandName: 'p', parameter: `${nick}: ${text.trim().replaceAll('\n', '#')}` };
    commands.invokeCommand(command ?? whisper, 'channel');
  };
  return (
    <FlexCol position="relative" flex={1} minHeight={0}>
      <BotHistory botNick={nick}>
        <Box position="relative" flexShrink={0} zIndex={ZIndexLayer.HIGHEST_CONTENT} mt="auto">
          <RichInput autoFocus useModal onSubmit={submit} plugins={anchor => <InputBarPlugins anchor={anchor} />} />
        </Box>
      </BotHistory>
    </FlexCol>
  );
}
