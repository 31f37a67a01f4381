import { memo, type RefObject } from 'react';
import { useService } from '#core/container/container-context.ts';
import { createMentionNode } from '#ui/input/nodes/mention-node.ts';
import { $AutocompleteProviderService } from '../service-ids.ts';
import { AutocompleteMenu } from './autocomplete-menu.tsx';
import {
  type ChannelMentionOption,
  fetchChannelMentionOptions,
  fetchUserMentionOptions,
  type UserMentionOption,
} from './autocomplete-options.ts';
import { ChannelOptionRow } from './channel-option-row.tsx';
import { HistoryPlugin } from './history-plugin.tsx';
import { TriggerAutocompletePlugin } from './trigger-autocomplete-plugin.tsx';
import { UserAutocompleteOption } from './user-autocomplete-option.tsx';

interface InputBarPluginProps {
  /** The input above which the menus are shown. */
  anchor: RefObject<HTMLElement | null>;
}

/** All suggestions for an input. Key presses reach the plugins in this order. */
export function InputBarPlugins({ anchor }: InputBarPluginProps) {
  return (
    <>
      <NickPlugin anchor={anchor} />
      <ChannelPlugin anchor={anchor} />
      <HistoryPlugin anchor={anchor} />
    </>
  );
}

const NickPlugin = memo(function NickPlugin({ anchor }: InputBarPluginProps) {
  const suggestions = useService($AutocompleteProviderService);
  return (
    <TriggerAutocompletePlugin<UserMentionOption>
      trigger="@"
      getOptions={query => fetchUserMentionOptions(suggestions, query)}
      createNode={({ key }) => createMentionNode({ trigger: '@', text: key, class: 'user-mention' })}
      renderMenu={({ query, ...menu }) => (
        <AutocompleteMenu
          {...menu}
          anchor={anchor}
          renderItem={option => <UserAutocompleteOption option={option} query={query} />}
        />
      )}
    />
  );
});

const ChannelPlugin = memo(function ChannelPlugin({ anchor }: InputBarPluginProps) {
  const suggestions = useService($AutocompleteProviderService);
  return (
    <TriggerAutocompletePlugin<ChannelMentionOption>
      trigger="#"
      getOptions={query => fetchChannelMentionOptions(suggestions, query)}
      createNode={({ channel }) => createMentionNode({ trigger: '#', text: channel.name, class: 'channel-mention' })}
      renderMenu={({ query, ...menu }) => (
        <AutocompleteMenu
          {...menu}
          anchor={anchor}
          renderItem={option => <ChannelOptionRow option={option} query={query} />}
        />
      )}
    />
  );
});
