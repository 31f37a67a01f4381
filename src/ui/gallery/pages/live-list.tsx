import { useEffect, useState } from 'react';
import { Virtuoso } from 'react-virtuoso';
import { TextButton } from '#ui/controls/buttons/text-button.tsx';
import { Box, Flex } from '#ui/layout/box.tsx';
import { EndFollower } from '#ui/lists/end-follower.ts';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

const mostRows = 1000;
const sentence = 'Wer kommt heute Abend mit ans Feuer? ';

/** Twenty rows a second, each a little later of another height. */
export default function LiveListPage() {
  const [rows, setRows] = useState({ first: 0, count: 0 });
  const [isRunning, setRunning] = useState(true);
  const [isAtEnd, setAtEnd] = useState(true);

  const [follower] = useState(() => new EndFollower(setAtEnd));
  const [scroller, setScroller] = useState<HTMLElement | Window | null>(null);
  useEffect(() => {
    const content = scroller instanceof HTMLElement && scroller.querySelector('[data-testid=virtuoso-item-list]');
    return content ? follower.attach(scroller, content) : undefined;
  }, [follower, scroller]);

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => {
      setRows(({ first, count }) => {
        const isFull = isAtEnd && count - first >= mostRows;
        return { first: isFull ? count - mostRows + 1 : first, count: count + 1 };
      });
    }, 50);
    return () => clearInterval(timer);
  }, [isRunning, isAtEnd]);

  return (
    <Specimen title="Twenty rows a second, each of another height a moment later; the list stays at its end">
      <Flex gap="base" alignItems="center" flexWrap="wrap">
        <TextButton text={isRunning ? 'Anhalten' : 'Weiter'} onClick={() => setRunning(!isRunning)} />
        <TextButton text="Zum Ende" disabled={isAtEnd} onClick={() => follower.scrollToEnd()} />
        <Text type="body2" state="secondary">
          {rows.count - rows.first} Nachrichten
        </Text>
      </Flex>
      <Box height={480} maxWidth={480} bg="contentLightBg" borderRadius="base" overflow="hidden">
        <Virtuoso
          data-test-id="live"
          totalCount={rows.count - rows.first}
          firstItemIndex={rows.first}
          computeItemKey={index => index}
          itemContent={index => <Message number={index} />}
          alignToBottom
          scrollerRef={setScroller}
          increaseViewportBy={200}
          defaultItemHeight={40}
        />
      </Box>
    </Specimen>
  );
}

function Message({ number }: { number: number }) {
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
