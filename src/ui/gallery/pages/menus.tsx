/*
 * Shows context menus on messages and on an overflow button, and chips for quick answers. Each
 * button reports where its chevron is; the page stores that position with the button's owner and
 * draws a single menu from it. Menu entries and chips go through one handler, which names the
 * action in the first title and closes the menu.
 */
import { useState } from 'react';
import { FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import { IconEdit, IconHeart } from '#ui/icons/icons.ts';
import { IconForward, IconReply } from '#ui/icons/messenger-icons.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { ChevronMenuButton } from '#ui/overlays/chevron-menu-button.tsx';
import { ContextMenu } from '#ui/overlays/context-menu.tsx';
import { ContextMenuEntry, ContextMenuTitle } from '#ui/overlays/context-menu-entry.tsx';
import { OverflowMenuButton } from '#ui/overlays/menu-buttons.tsx';
import type { ContextMenuAnchor } from '#ui/overlays/place-context-menu.ts';
import { FormattedTextSuggestionChip, SuggestionBar, SuggestionChip } from '#ui/overlays/suggestion-bar.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * The texts double as React keys, so each may occur only once. The index of a message is its owner
 * number in the menu state.
 */
const messages = [
  'Hallo Luna!',
  'Wie war dein Wochenende? Wir waren am See, und das Wasser war noch richtig warm.',
  'Schön!',
];
/**
 * These texts are key, label and reported action at once, so they must differ too.
 */
const ideas = ['Hallo!', 'Wie geht es dir?', 'Woher kommst du?', 'Was machst du gerade?'];

export default function MenusPage() {
  // Undefined means that no menu is open. As one value serves all buttons, opening a second menu
  // replaces the first, and `owner` tells which button has to look active. Messages use their
  // index from 0 upwards, which leaves -1 free for the overflow button.
  const [menu, setMenu] = useState<{ owner: number; anchor: ContextMenuAnchor }>();
  const [lastAction, setLastAction] = useState('nothing yet');
  // Takes the owner while rendering and the four measures when the button is used. For the second
  // message, a call with 40, 120, 24, 24 stores owner 1 and an anchor with `chevronX` 40 and
  // `chevronY` 120. The anchor is spread into the menu's properties, so its field names must match
  // them.
  const openFor =
    (owner: number) => (chevronX: number, chevronY: number, chevronWidth: number, chevronHeight: number) =>
      setMenu({ owner, anchor: { chevronX, chevronY, chevronWidth, chevronHeight } });
  // Returns a handler, so it can be called while rendering. Chips use it as well; with no menu
  // open, clearing the menu changes nothing. Closing the menu without a choice bypasses it and
  // therefore keeps the last action. For the close button of the bar it only reports: the page
  // goes on rendering the bar.
  const act = (action: string) => () => {
    setLastAction(action);
    setMenu(undefined);
  };
  return (
    <>
      <Specimen title={`Messages with menus; last action: ${lastAction}`}>
        <Flex justifyContent="space-between">
          <FlexCol gap="base" alignItems="flex-start" minWidth={0}>
            {messages.map((message, index) => (
              <Box
                key={message}
                bg="contentLightBg"
                p="small"
                borderRadius="minor"
                shadow="Shadow1"
                maxWidth={300}
                minWidth={64}
              >
                <ChevronMenuButton
                  chevronBackgroundColor="contentLightBg"
                  isMenuActive={menu?.owner === index}
                  showContextMenu={openFor(index)}
                >
                  <Flex tabIndex={0}>
                    <Text>{message}</Text>
                  </Flex>
                </ChevronMenuButton>
              </Box>
            ))}
          </FlexCol>
          <OverflowMenuButton isMenuActive={menu?.owner === -1} showOverflowMenu={openFor(-1)} />
        </Flex>
      </Specimen>
      <Specimen title="Chips to answer with">
        <Box position="relative" height={160} bg="contentLightBg" borderRadius="base" overflow="hidden">
          <SuggestionBar onCloseSuggestions={act('closed the chips')}>
            {ideas.map(idea => (
              <FormattedTextSuggestionChip key={idea} formattedText={new FormattedTextSpan(idea)} onPress={act(idea)} />
            ))}
            <SuggestionChip onPress={act('heart')} minWidth={56}>
              <IconHeart size="large" type="danger" ariaLabel="Herz" />
            </SuggestionChip>
          </SuggestionBar>
        </Box>
      </Specimen>
      {menu && (
        <ContextMenu {...menu.anchor} closeContextMenu={() => setMenu(undefined)}>
          <ContextMenuTitle text="Nachricht" />
          <ContextMenuEntry icon={IconReply} text="Antworten" onClick={act('Antworten')} />
          <ContextMenuEntry icon={IconEdit} text="Bearbeiten" onClick={act('Bearbeiten')} disabled />
          <ContextMenuEntry icon="none" text="Kopieren" onClick={act('Kopieren')} />
          <Box py="small">
            <LineDivider />
          </Box>
          <ContextMenuEntry icon={IconForward} text="Weiterleiten" onClick={act('Weiterleiten')} />
        </ContextMenu>
      )}
    </>
  );
}
