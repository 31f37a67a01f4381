/*
 * Puts a list docked to its end under constant load. A timer makes numbered messages and hands
 * them to `Bursts`, whose callback appends them to the state and trims the front, and the list
 * draws the result. Each row then grows by itself after a moment, so heights change while new rows
 * still arrive. The buttons pause the stream, fill the list up to its limit or scroll to its end.
 */
import { useEffect, useRef, useState } from 'react';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { Bursts } from '#ui/lists/bursts.ts';
import { DockedList, type DockedListHandle } from '#ui/lists/docked-list.tsx';
import { rowsPerBlock } from '#ui/lists/row-blocks.ts';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Serves both as the limit for trimming and as the target of the button that fills the list.
 */
const mostRows = 1000;
const sentence = 'Wer kommt heute Abend mit ans Feuer? ';

interface Message {
  readonly uniqueKey: string;
  readonly number: number;
}

/**
 * Numbers only count up and are not given out again, so keys stay unique even after old rows were
 * removed from the front.
 */
const makeMessage = (number: number): Message => ({ uniqueKey: `message ${number}`, number });
/**
 * Defined outside the component, so the list gets the same function with every render.
 */
const drawMessage = ({ number }: Message) => <MessageView number={number} />;

/** Adds twenty rows per second, each of which changes its height a moment later. */
export default function LiveListPage() {
  const [messages, setMessages] = useState<readonly Message[]>([]);
  const [isRunning, setRunning] = useState(true);
  const [isAtEnd, setAtEnd] = useState(true);
  const list = useRef<DockedListHandle>(null);
  // A ref, because the interval keeps calling the `receive` of an earlier render. A number held in
  // state would be stale there, and messages would repeat their keys.
  const lastNumber = useRef(0);

  // The initializer runs once per mount, so all renders share one collector. Its callback builds
  // on `known` and not on `messages`, which would remain the empty array of the first render.
  const [bursts] = useState(
    () =>
      new Bursts<Message>(arrived =>
        setMessages(known => {
          // With single arrivals, row 1001 triggers a cut of `rowsPerBlock` rows, and the list
          // then grows back to 1000 before the next one.
          const all = [...known, ...arrived];
          // Rows are removed in whole blocks. Otherwise the rest of a block would be laid out again each time.
          return all.length > mostRows ? all.slice(rowsPerBlock) : all;
        }),
      ),
  );
  useEffect(() => () => bursts.dispose(), [bursts]);

  const receive = (count: number) => {
    // Messages take the way through `bursts` and not straight into the state. With a full list the
    // fill button asks for 0 messages, and `add` is called without arguments.
    bursts.add(...Array.from({ length: count }, () => makeMessage(lastNumber.current++)));
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: `receive` only uses values that never change.
  useEffect(() => {
    // Pausing runs the cleanup of the previous effect, which stops the timer, and then returns
    // here without starting another.
    if (!isRunning) return;
    const timer = setInterval(() => receive(1), 50);
    return () => clearInterval(timer);
  }, [isRunning]);

  return (
    <Specimen title="Twenty rows a second, each of another height a moment later; the list stays at its end, or at what you read">
      <Flex gap="base" alignItems="center" flexWrap="wrap">
        <TextButton text={isRunning ? 'Anhalten' : 'Weiter'} onClick={() => setRunning(!isRunning)} />
        <TextButton text="Füllen" onClick={() => receive(mostRows - messages.length)} />
        <TextButton text="Zum Ende" disabled={isAtEnd} onClick={() => list.current?.scrollToBottom()} />
        <Text type="body2" state="secondary">
          {messages.length} Nachrichten
        </Text>
      </Flex>
      <Box position="relative" height={480} maxWidth={480} bg="contentLightBg" borderRadius="base" overflow="hidden">
        <DockedList
          ref={list}
          name="live list"
          items={messages}
          renderItem={drawMessage}
          estimatedItemSize={80}
          onScrollToBottomStateChange={setAtEnd}
        />
      </Box>
    </Specimen>
  );
}

/**
 * Starts with one sentence and after 120 ms has 1 + `number % 5`: message 7 grows to three, while
 * multiples of 5 keep their one. The growth is state of the row, so a row that is mounted anew
 * starts short again.
 */
function MessageView({ number }: { number: number }) {
  const [isGrown, setGrown] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setGrown(true), 120);
    return () => clearTimeout(timer);
  }, []);
  return (
    <Box px="base" py="tiny">
      <Text>
        {number}: {sentence.repeat(1 + (isGrown ? number % 5 : 0))}
      </Text>
    </Box>
  );
}
