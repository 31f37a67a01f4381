/*
 * Demonstrates three touch and pointer interactions: rows with swipe actions, a card that can be
 * dragged sideways, and an area that reports swipes. Each demo is a separate component that writes
 * the latest event into a string and displays it. The rows and the swipe area change through React
 * state, whereas the dragged card is moved by writing to its element directly.
 */
import { type ComponentType, useRef, useState } from 'react';
import { useDragGesture } from '#ui/gestures/drag-gesture.ts';
import { SwipeDetector } from '#ui/gestures/swipe-detector.tsx';
import { SwipeGroup } from '#ui/gestures/swipe-group.tsx';
import { type SwipeAction, SwipeableRow } from '#ui/gestures/swipeable-row.tsx';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { IconCheckmark, IconHeart, IconTrash } from '#ui/icons/icons.ts';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import type { ColorToken } from '#ui/theme/themes.ts';
import { Specimen } from '../specimen.tsx';

export default function GesturesPage() {
  return (
    <>
      <Specimen title="Rows to swipe by finger: one open at a time, a swipe right across runs the outer action">
        <SwipeableRows />
      </Specimen>
      <Specimen title="A drag">
        <DraggedCard />
      </Specimen>
      <Specimen title="Swipes by finger">
        <Swipes />
      </Specimen>
    </>
  );
}

function SwipeableRows() {
  // The nicknames serve as React keys and as swipe ids, so they must be unique.
  const [nicks, setNicks] = useState(['Alma', 'Bruno', 'Cleo', 'Dilara']);
  const [lastAction, setLastAction] = useState('Noch nichts');

  // Builds one action from its label, icon, colour and effect. The icon parameter is capitalised
  // because JSX would read a lowercase name as an HTML tag. Checking with satisfies also gives the
  // callback parameter its type.
  const createAction = (
    name: string,
    Icon: ComponentType<IconProps>,
    backgroundColor: ColorToken,
    run: () => boolean,
  ) =>
    ({
      backgroundColor,
      component: () => (
        <>
          <Icon size="large" active />
          <Text type="tiny" bold>
            {name}
          </Text>
        </>
      ),
      onAction: done => {
        setLastAction(name);
        // The effect runs first, and its result is what the row is told. Marking as read and
        // remembering answer true, deleting answers false.
        done(run());
      },
    }) satisfies SwipeAction;

  return (
    <FlexCol maxWidth={400}>
      <Text type="body2">{lastAction}</Text>
      <SwipeGroup>
        {nicks.map(nick => (
          <FlexCol key={nick} bg="contentLightBg" data-test-id="row">
            <SwipeableRow
              swipeId={nick}
              leftAction={createAction('Gelesen', IconCheckmark, 'teal-500', () => true)}
              rightActionPrimary={createAction('Löschen', IconTrash, 'red-500', () => {
                // Removes the row itself: deleting Bruno leaves Alma, Cleo and Dilara, and the
                // keys let React keep those three rows as they are.
                setNicks(nicks.filter(other => other !== nick));
                return false;
              })}
              rightActionSecondary={createAction('Merken', IconHeart, 'orange-500', () => true)}
            >
              <Box
                {...getPressableProps({ pointerCallback: () => setLastAction(`${nick} geöffnet`) })}
                bg="contentLightBg"
                p="base"
              >
                <Text>{nick}</Text>
              </Box>
            </SwipeableRow>
            <LineDivider />
          </FlexCol>
        ))}
      </SwipeGroup>
    </FlexCol>
  );
}

function DraggedCard() {
  const card = useRef<HTMLDivElement>(null);
  // The distance covered by finished drags. It is a ref because changing it must not cause a
  // render, and because the handlers need the current value.
  const rest = useRef(0);
  const [report, setReport] = useState('Zieh mich zur Seite.');
  const place = (x: number) => {
    // Moving the element directly avoids a render for each pointer move. The markup below sets no
    // transform, so the renders caused by the report leave the card where it is.
    if (card.current) card.current.style.transform = `translateX(${x}px)`;
  };
  const drag = useDragGesture({
    direction: 'horizontal',
    // The offset counts from the start of the current drag, so the earlier distance is added.
    // After a drag of 80, a second one at -30 places the card at 50; without the sum it would jump
    // to -30.
    onMove: ({ offset }) => place(rest.current + offset),
    onFinish: ({ offset, lastDirection, isCancel }) => {
      // Added for cancelled drags too, because the card is not moved back and the next drag has to
      // start from where it lies. A last direction of 0 would be reported as right.
      rest.current += offset;
      setReport(isCancel ? 'Abgebrochen' : lastDirection < 0 ? 'Zuletzt nach links' : 'Zuletzt nach rechts');
    },
  });
  return (
    <Flex>
      <div ref={card} {...drag} data-test-id="dragged">
        <Flex
          {...getPressableProps({ pointerCallback: () => setReport('Gedrückt') })}
          bg="cardBg"
          p="large"
          borderRadius="base"
          shadow="Shadow2"
        >
          <Text>{report}</Text>
        </Flex>
      </div>
    </Flex>
  );
}

function Swipes() {
  // Holds the rounded distances while the finger moves and is replaced by the outcome at the end.
  // Success looks at the sign of the horizontal distance alone, so a negative value reads as left
  // and anything else, including 0, as right.
  const [report, setReport] = useState('Wisch mit dem Finger.');
  return (
    <Flex height={120} maxWidth={400} bg="cardBg" borderRadius="base" data-test-id="swipes">
      <SwipeDetector
        onSwipeStep={(dx, dy) => setReport(`${Math.round(dx)}, ${Math.round(dy)}`)}
        onSwipeSuccess={({ distanceX }) => setReport(distanceX < 0 ? 'Nach links gewischt' : 'Nach rechts gewischt')}
        onSwipeCancelled={() => setReport('Nicht gewischt')}
      >
        <Flex flex={1} placeItems="center">
          <Text>{report}</Text>
        </Flex>
      </SwipeDetector>
    </Flex>
  );
}
