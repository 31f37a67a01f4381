/*
 * Shows a chat that can be reopened at a chosen message and grows at both ends, followed by a few
 * fixed message rows. The page holds the key of the message to open at and remounts the
 * conversation when that key changes. The conversation owns the message array: older batches go in
 * front when the list asks for them, new messages go to the back when a button is pressed, and one
 * shared function draws the entries.
 */
import { useCallback, useRef, useState } from 'react';
import { ChatTextCopyHandler } from '#ui/chat/chat-text-copy-handler.tsx';
import { FloatingBlurActionBar } from '#ui/chat/floating-blur-action-bar.tsx';
import { JumpBadgeContainer } from '#ui/chat/jump-badge-container.tsx';
import { createMessageGroupRow, createMessageRow } from '#ui/chat/message-row.tsx';
import { TypingDots } from '#ui/chat/typing-dots.tsx';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { ActivityIndicator } from '#ui/feedback/activity-indicator.tsx';
import { IconArrowToBottom } from '#ui/icons/messenger-icons.tsx';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { useMediaQuery } from '#ui/layout/use-media-query.ts';
import { DockedList, type DockedListHandle } from '#ui/lists/docked-list.tsx';
import { UserImageView } from '#ui/media/user-image-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Both row components are created once, at module level. Calling the factories inside a component
 * would hand React a new component type on each render, and it would unmount and rebuild the rows.
 */
const MessageRow = createMessageRow(() => <UserImageView type={40} shadow />);
const MessageGroupRow = createMessageGroupRow(() => <UserImageView type={40} shadow />);

interface Message {
  uniqueKey: string;
  number: number;
  isOwn: boolean;
  isFirst: boolean;
  isNew: boolean;
  isBroken?: boolean;
}

const sentences = ['Hallo!', 'Bist du heute Abend im Channel?', 'Ich bring Musik mit, und du? '.repeat(4), 'Gern.'];

/**
 * Everything but the new flag follows from the number, so a message comes out the same whenever it
 * is generated. Sides switch every three messages: 900 to 902 give 300, which is even, and are
 * own; 903 to 905 give 301 and are not. 900 and 903 open their groups.
 */
const makeMessage = (number: number, isNew = false): Message => ({
  uniqueKey: `message ${number}`,
  number,
  isNew,
  isOwn: Math.floor(number / 3) % 2 === 0,
  isFirst: number % 3 === 0,
});
/**
 * The start is inclusive and the end exclusive, so 850 and 900 give 850 to 899, which joins a list
 * starting at 900 without gap or duplicate. Equal bounds give an empty array.
 */
const makeMessages = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, index) => makeMessage(from + index));

function drawMessage({ number, isOwn, isFirst, isNew, isBroken }: Message) {
  if (isBroken) throw new Error('This message is broken on purpose.');
  return (
    <Box pt={isFirst ? 'small' : 2}>
      <MessageRow
        align={isOwn ? 'right' : 'left'}
        isStackedLayout={false}
        bubbleColor={isOwn ? 'accent' : 'contentLightBg'}
        hasArrow={isFirst}
        showImage={isFirst}
        shadow
        showLoadingIndicator={isOwn && isNew}
      >
        <ChatTextCopyHandler prefix="Alma (24.12.2025, 20:15): ">
          <Text selectable>
            {number}: {sentences[number % sentences.length]}
          </Text>
        </ChatTextCopyHandler>
      </MessageRow>
    </Box>
  );
}

export default function ConversationPage() {
  const isStacked = useMediaQuery('(max-width: 700px)');
  // Doubles as the key of the conversation, so a new value discards the loaded messages and starts
  // again with 900 to 999, a range that contains 920. Setting the same value again does not
  // remount it.
  const [openedAt, setOpenedAt] = useState<string>();
  return (
    <>
      <Specimen title="A conversation: begins at its end or at a message, loads older ones, keeps what you read in its place">
        <Flex>
          <TextButton text="Bei Nachricht 920 öffnen" onClick={() => setOpenedAt('message 920')} />
        </Flex>
        <Conversation key={openedAt} openedAt={openedAt} />
      </Specimen>
      <Specimen title="Messages of one member in a row, with and without bubbles; somebody is typing">
        <FlexCol maxWidth={480} gap="base">
          <MessageGroupRow
            align="left"
            isStackedLayout={isStacked}
            bubbleColor="contentLightBg"
            shadow
            contents={sentences.map(sentence => <Text key={sentence}>{sentence}</Text>)}
          />
          <MessageGroupRow
            align="right"
            isStackedLayout={isStacked}
            bubbleColor="accent"
            additionalMarginOnLastBubble={40}
            contents={sentences.map(sentence => <Text key={sentence}>{sentence}</Text>)}
          />
          <MessageRow align="left" isStackedLayout={isStacked} showImage header={<Text bold>Alma</Text>}>
            <Text>Ohne Blase, mit Überschrift</Text>
          </MessageRow>
          <Text state="secondary">
            Alma schreibt <TypingDots state="secondary" />
          </Text>
        </FlexCol>
      </Specimen>
    </>
  );
}

function Conversation({ openedAt }: { openedAt: string | undefined }) {
  // Never empty: it begins with a hundred messages and is only added to, which the non-null
  // assertions below rely on.
  const [messages, setMessages] = useState(() => makeMessages(900, 1000));
  const [isLoading, setLoading] = useState(false);
  const [isAtBottom, setAtBottom] = useState(true);
  const list = useRef<DockedListHandle>(null);
  const isDark = useTheme().id === 'dark';

  // The updater reads the newest array, so the callback needs no dependencies and keeps its
  // identity. Two overlapping calls prepend different batches, 850 to 899 and then 800 to 849.
  // Once number 0 is reached the batch is empty, and just the loading sign comes and goes.
  const loadOlder = useCallback(() => {
    setLoading(true);
    setTimeout(() => {
      setLoading(false);
      setMessages(known => [...makeMessages(Math.max(0, known[0]!.number - 50), known[0]!.number), ...known]);
    }, 400);
  }, []);
  // Numbering continues from the last message, which keeps the keys unique. After 999 come 1000
  // and 1001 from the other side; 1002 is the first own one and therefore the first to show the
  // loading indicator.
  const receive = (isBroken = false) =>
    setMessages(known => [...known, { ...makeMessage(known.at(-1)!.number + 1, true), isBroken }]);

  return (
    <>
      <Flex gap="base" alignItems="center" flexWrap="wrap">
        <TextButton text="Neue Nachricht" onClick={() => receive()} />
        <TextButton text="Kaputte Nachricht" onClick={() => receive(true)} />
        {isLoading && <ActivityIndicator size="small" color="accent" />}
      </Flex>
      <Box position="relative" height={480} maxWidth={480} bg="contentBgAtom" borderRadius="base" overflow="hidden">
        <DockedList
          ref={list}
          name="conversation"
          items={messages}
          renderItem={drawMessage}
          initialScrollToUniqueKey={openedAt}
          onEndReached={loadOlder}
          onScrollToBottomStateChange={setAtBottom}
          contentContainerStyle={{ paddingInline: 0 }}
          header={messages[0]?.number === 0 && <Text textAlign="center">Hier beginnt euer Gespräch.</Text>}
        />
        <JumpBadgeContainer isDarkParent={isDark}>
          {!isAtBottom && (
            <FloatingBlurActionBar
              icon={<IconArrowToBottom />}
              text="Zum Ende"
              onPress={() => list.current?.scrollToBottom()}
            />
          )}
        </JumpBadgeContainer>
      </Box>
    </>
  );
}
