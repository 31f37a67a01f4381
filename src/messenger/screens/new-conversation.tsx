/*
 * Shows the member's contacts and opens the conversation with the one that is pressed. A press
 * asks the navigation service for the conversation's id and navigates in the callback, while a
 * counter of pending presses puts a spinner above the list. The search text is kept outside of the
 * component under the screen's key, so a screen that is rendered anew with the same key starts
 * with that text.
 */
import { useEffect, useState } from 'react';
import { useLogEvent } from '#core/analytics/use-log-event.ts';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { memberMemory } from '#core/storage/member-memory.ts';
import { $ContactsService } from '#profile/contacts/service-ids.ts';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { IconSettings } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { newConversationTrace } from '../overview/overview-events.ts';
import { $MessengerNavigationService } from '../service-ids.ts';
import { messengerNavigation } from './messenger-router.ts';

const texts = defineTexts({
  settings: { id: 'messenger.newConversation.settings', de: 'Kontakte einstellen', en: 'Contact settings' },
});

/** The search texts by screen. They are stored here because a change of the window's layout renders a new screen. */
const searches = memberMemory(new Map<string, string>());

/** Lets the member choose a partner for a new conversation. */
export const NewConversation = createInjectedComponent(
  {
    name: 'NewConversation',
    inject: { i18n: $I18n, contacts: $ContactsService, navigation: $MessengerNavigationService },
  },
  function NewConversation({ i18n, contacts: { ContactsView }, navigation }) {
    const { navigate, screenKey } = messengerNavigation.useRouter();
    const logEvent = useLogEvent();
    // Stops the trace once, after the first render. `void` drops the return value, because React
    // would take it for a cleanup function.
    useEffect(() => void newConversationTrace.stop(), []);
    messengerNavigation.useConfigureNavBar(
      {
        iconList: [
          <IconSettings
            key="overflowMenu"
            size="large"
            ariaLabel={i18n.format(texts.settings)}
            onPress={() => {
              logEvent('Contacts_Titlebar', 'Settings_Clicked');
              navigate('newConversationSettings');
            }}
          />,
        ],
      },
      [i18n, navigate, logEvent],
    );
    // A count instead of a boolean, because presses can overlap: if the first of two ends, the
    // count goes from 2 to 1 and the spinner stays.
    const [openPresses, setOpenPresses] = useState(0);
    const write = async (userId: string) => {
      // The updater form is needed here and after the await, where the `openPresses` of this
      // render may be outdated.
      setOpenPresses(count => count + 1);
      await navigation.getConversationByUserId(userId, conversationId =>
        navigate('conversation', { params: { conversationId } }),
      );
      setOpenPresses(count => count - 1);
    };
    return (
      <FlexCol position="relative" flex={1} minHeight={0}>
        <ContactsView
          onContactClicked={write}
          initialSearch={searches.get(screenKey)}
          onSearchChanged={text => {
            // Keeps the text of one screen only. Otherwise, the map would gain an entry for each
            // screen key.
            searches.clear();
            searches.set(screenKey, text);
          }}
        />
        {openPresses > 0 && (
          <Flex position="absolute" inset={0} placeItems="center" pointerEvents="none">
            <ActivityIndicator color="accent" deferTime={300} />
          </Flex>
        )}
      </FlexCol>
    );
  },
);
