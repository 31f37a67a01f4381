/*
 * Renders 200 rows at once, each with its number in a circle, two lines of text and a small badge.
 * The page owns the one chosen number and gives each row just a flag and a callback, so at most
 * one row is highlighted. Pressing a row stores its number, which renders the page and its 200
 * rows again, because the rows aren't memoised and their callbacks are new each time.
 */
import { useState } from 'react';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';

const numbers = Array.from({ length: 200 }, (_, index) => index + 1);

/** A long list that isn't virtualised. Shows what boxes and texts cost by themselves. */
export default function RowsPage() {
  // 0 matches no row, as the numbers start at 1, so nothing is highlighted until the first press.
  const [chosen, setChosen] = useState(0);
  return (
    <FlexCol flexShrink={0} data-test-id="rows">
      {numbers.map(number => (
        <Row key={number} number={number} isChosen={number === chosen} onChoose={() => setChosen(number)} />
      ))}
    </FlexCol>
  );
}

/**
 * The badge shows the remainder of a division by 9, so row 8 shows 8, row 9 shows 0 and row 10
 * shows 1.
 */
function Row({ number, isChosen, onChoose }: { number: number; isChosen: boolean; onChoose: () => void }) {
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onChoose })}
      px="base"
      py="small"
      gap="minor"
      alignItems="center"
      bg={isChosen ? 'listActiveAtom' : 'contentLightBg'}
      hoverBg="listHoverAtom"
      borderBottom="1px solid var(--colors-hairlineAtom)"
    >
      <Flex size={40} borderRadius="circle" bg="accent" placeItems="center" flexShrink={0}>
        <Text bold>{number}</Text>
      </Flex>
      <FlexCol flex={1} minWidth={0}>
        <Flex gap="small" alignItems="baseline">
          <Text bold numberOfLines={1}>{`Mitglied ${number}`}</Text>
          <Text type="tiny" state="tertiary">
            online
          </Text>
        </Flex>
        <Text type="body2" state="secondary" numberOfLines={1}>
          Hast du heute Abend Zeit? Wir treffen uns um acht im Channel.
        </Text>
      </FlexCol>
      <FlexCol alignItems="flex-end" gap="tiny">
        <Text type="tiny" state="tertiary">
          12:30
        </Text>
        <Box bg="accent" borderRadius="circle" px="small">
          <Text type="tiny" bold>
            {number % 9}
          </Text>
        </Box>
      </FlexCol>
    </Flex>
  );
}
