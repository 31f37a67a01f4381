/*
 * Shows the animated wrappers and the decorative backgrounds side by side. In the first part a
 * single flag drives all six transitions, so one press anywhere in the group starts them together
 * and the next press sends them back. A counter below reports how often TranslateX has called
 * back. In the second part the surfaces stand alone, and the two pressable backgrounds each keep
 * their own open state.
 */
import { type CSSProperties, type ReactNode, useState } from 'react';
import { Box, Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import patternOnDark from '#ui/pictures/pattern-dark.svg';
import patternOnLight from '#ui/pictures/pattern-light.svg';
import { Text } from '#ui/text/text.tsx';
import { useIsDarkColor } from '#ui/theme/theme-scope.tsx';
import { CrossFade } from '#ui/transitions/cross-fade.tsx';
import { FadingView } from '#ui/transitions/fading-view.tsx';
import { LinearGradient } from '#ui/transitions/linear-gradient.tsx';
import { PatternBackground } from '#ui/transitions/pattern-background.tsx';
import { PressableBackground } from '#ui/transitions/pressable-background.tsx';
import { Fade, Rotate, Scale, TranslateX, TranslateY } from '#ui/transitions/transitions.tsx';
import { Specimen } from '../specimen.tsx';

export default function TransitionsPage() {
  // Fade and CrossFade get the negated flag, because their props say what is visible. So
  // everything starts in its unmoved, visible state.
  const [isMoved, setMoved] = useState(false);
  // Raised with an updater function, so the count is right even if the callback of an earlier
  // render runs.
  const [finished, setFinished] = useState(0);
  return (
    <>
      <Specimen title="Press to move">
        <Flex
          {...getPressableProps({ pointerCallback: () => setMoved(!isMoved) })}
          gap="xxlarge"
          rowGap="large"
          flexWrap="wrap"
          data-test-id="move"
        >
          <Rotate rotated={isMoved} to={180}>
            <Tile>Rotate</Tile>
          </Rotate>
          <Fade visible={!isMoved} from={0.2}>
            <Tile>Fade</Tile>
          </Fade>
          <Scale scaled={isMoved} from={1} to={0.5}>
            <Tile>Scale</Tile>
          </Scale>
          <TranslateX translated={isMoved} to={24} onFinished={() => setFinished(count => count + 1)}>
            <Tile>TranslateX</Tile>
          </TranslateX>
          <TranslateY translated={isMoved} to="50%">
            <Tile>TranslateY</Tile>
          </TranslateY>
          <Box size={96}>
            <CrossFade initial={<Tile>initial</Tile>} end={<Tile bg="teal-600">end</Tile>} initialVisible={!isMoved} />
          </Box>
        </Flex>
        <Text type="tiny" state="tertiary">{`TranslateX arrived ${finished} times`}</Text>
      </Specimen>
      <Specimen title="Surfaces">
        <Flex gap="base" flexWrap="wrap">
          <LinearGradient colors={['accent', { color: 'purple-600', stop: 1 }]} size={160} borderRadius="base" p="base">
            <Text>LinearGradient</Text>
          </LinearGradient>
          <Pattern />
          <OpenBackground backgroundStyle="gradient" />
          <OpenBackground backgroundStyle="opaque" />
          <FadingView delay={300}>
            <Tile>FadingView</Tile>
          </FadingView>
        </Flex>
      </Specimen>
    </>
  );
}

/**
 * The size of 96 equals that of the box around CrossFade, so both of its tiles fill that box
 * exactly.
 */
function Tile({ bg = 'accent', children }: { bg?: 'accent' | 'teal-600'; children: ReactNode }) {
  return (
    <Flex bg={bg} size={96} borderRadius="base" placeItems="center">
      <Text type="body2">{children}</Text>
    </Flex>
  );
}

/** Stands in for the patterns that the picture server delivers. */
function Pattern() {
  // Asks about `cardBg` because the box below is painted with it. If one changes, the other must
  // follow, or the pattern may not stand out.
  const picture = useIsDarkColor('cardBg') ? patternOnDark : patternOnLight;
  // Custom properties are inherited, so the address reaches the elements inside PatternBackground
  // without a prop. The double quotes keep the value valid if the address contains spaces,
  // parentheses or single quotes, as an inlined SVG may. The cast is needed because CSSProperties
  // doesn't know custom properties.
  const style = { '--pattern-background-image-url': `url("${picture}")` } as CSSProperties;
  return (
    <Box position="relative" size={160} borderRadius="base" overflow="hidden" bg="cardBg" style={style}>
      <PatternBackground />
    </Box>
  );
}

/**
 * Starts open, and a press closes it for good: nothing sets the state back to true until the
 * component is mounted again. The positioned box with hidden overflow confines the background to
 * the sample.
 */
function OpenBackground({ backgroundStyle }: { backgroundStyle: 'gradient' | 'opaque' }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <Flex position="relative" size={160} borderRadius="base" overflow="hidden" bg="cardBg" p="base">
      <Text type="tiny">PressableBackground</Text>
      <PressableBackground open={isOpen} backgroundStyle={backgroundStyle} onPress={() => setOpen(false)} />
    </Flex>
  );
}
