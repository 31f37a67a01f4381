/*
 * Shows the layout components in one column of specimens, from shadows and style properties to
 * presses, measuring, button bars and layers. The page component itself is static; what needs
 * state or a hook lives in small components further down, so a press or a hover renders only its
 * own sample again. These samples share nothing with each other, and their state is gone once the
 * page unmounts.
 */
import { useRef, useState } from 'react';
import { Box, Flex, FlexCol } from '#ui/layout/box.tsx';
import { ButtonBar, ButtonBarContainer, ButtonBarContent } from '#ui/layout/button-bar.tsx';
import { useHover } from '#ui/layout/hover.ts';
import { ModalBackdrop } from '#ui/layout/layers.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import { Portal, PortalHost } from '#ui/layout/portal.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { Text } from '#ui/text/text.tsx';
import { ThemeScope } from '#ui/theme/theme-scope.tsx';
import { darkTheme } from '#ui/theme/themes.ts';
import { Specimen } from '../specimen.tsx';

/**
 * `as const` keeps the literal names, so that each entry can serve as the `shadow` value as well
 * as key and label. Entries must differ from one another because of the key.
 */
const shadows = ['Shadow1', 'Shadow2', 'Shadow3', 'Shadow4', 'ShadowNegative1'] as const;

/**
 * In the padding sample the three properties overlap on purpose. With sides beating axes, the top
 * gets "large" from `pt`, left and right get "base" from `px`, and only the bottom is left with
 * "tiny" from `p`.
 */
export default function LayoutPage() {
  return (
    <>
      <Specimen title="Shadows on the surface below">
        <Flex gap="large" flexWrap="wrap">
          {shadows.map(shadow => (
            <Flex
              key={shadow}
              bg="cardBg"
              shadow={shadow}
              parentBg="contentBg"
              borderRadius="base"
              size={96}
              placeItems="center"
            >
              <Text type="tiny">{shadow}</Text>
            </Flex>
          ))}
        </Flex>
      </Specimen>
      <Specimen title="Style properties: sides beat axes, hover and breakpoints beat both">
        <Flex mdFlexDirection="column" alignItems="flex-start" gap="tiny">
          <Box pt="large" px="base" p="tiny" bg="listActiveAtom" hoverBg="accent" data-test-id="padding">
            <Text>p tiny, px base, pt large</Text>
          </Box>
          <Box border="1px solid" borderColor="accent" borderRadius={3} opacity={0.5} p={5} data-test-id="own-values">
            <Text>values of its own</Text>
          </Box>
          <Box handleDarkProps bg="white" darkBg="black" p="tiny" data-test-id="dark-props">
            <Text>white or black</Text>
          </Box>
        </Flex>
      </Specimen>
      <Specimen title="Presses">
        <Presses />
      </Specimen>
      <Specimen title="Dividers and spacers">
        <Flex height={40} alignItems="center">
          <Text>start</Text>
          <Spacer size="base" />
          <LineDivider orientation="vertical" />
          <Spacer size="base" />
          <Text>16 px on</Text>
          <Spacer size="auto" />
          <Text>end</Text>
        </Flex>
        <LineDivider />
        <LineDivider color="accent" />
      </Specimen>
      <Specimen title="Measuring">
        <Measured />
      </Specimen>
      <Specimen title="Button bar">
        <Flex gap="base" flexWrap="wrap">
          <Bar lines={2} />
          <Bar lines={12} />
        </Flex>
      </Specimen>
      <Specimen title="Layers, portal, theme scope">
        <Layers />
      </Specimen>
    </>
  );
}

/**
 * Pairs a pressable card with a disabled one. The disabled box carries a callback that would set
 * the count to 0, so a counter that drops to 0 reveals that `disabled` had no effect.
 */
function Presses() {
  const [count, setCount] = useState(0);
  // `bind` is spread after the pressable props, so a handler of the same name in both would be
  // taken from `bind`. Keep the two sets apart when adding handlers.
  const { hovered, bind } = useHover();
  // One ref joins the card and its ripple: the card fills it through `innerRef`, and the ripple, a
  // child of that card, gets it as its container.
  const card = useRef<HTMLDivElement>(null);
  return (
    <Flex gap="base" flexWrap="wrap" alignItems="center">
      <Flex
        {...getPressableProps({ pointerCallback: () => setCount(count + 1) })}
        {...bind}
        innerRef={card}
        position="relative"
        bg={hovered ? 'listActiveAtom' : 'cardBg'}
        borderRadius="minor"
        p="base"
        data-test-id="press"
      >
        <Ripple containerRef={card} mode="pointer" />
        <Text>{`${count} presses`}</Text>
      </Flex>
      <Box {...getPressableProps({ pointerCallback: () => setCount(0), disabled: true })} opacity={0.5} p="base">
        <Text>disabled</Text>
      </Box>
    </Flex>
  );
}

/**
 * The label inside the box reports the box's own size, as measured through `bind`. Rounding hides
 * fractions of a pixel: 312.4 by 39.6 reads as 312 × 40.
 */
function Measured() {
  const { bind, width, height } = useLayout();
  return (
    <Box {...bind} bg="cardBg" p="base" borderRadius="minor" data-test-id="measured">
      <Text>{`${Math.round(width)} × ${Math.round(height)} px`}</Text>
    </Box>
  );
}

/**
 * The column is fixed at 280 by 200 px, so `lines` alone decides how full it is. The page draws it
 * with 2 and with 12 lines to compare short and long content above the same buttons. Numbering
 * starts at 1, and the texts serve as keys because the number makes each one different.
 */
function Bar({ lines }: { lines: number }) {
  return (
    <FlexCol width={280} height={200} bg="dialogBoxBg" borderRadius="large" shadow="Shadow2">
      <ButtonBarContainer borderBottomRadius="large">
        <ButtonBarContent>
          {Array.from({ length: lines }, (_, line) => `Zeile ${line + 1}`).map(text => (
            <Text key={text} mx="base" my="tiny">
              {text}
            </Text>
          ))}
        </ButtonBarContent>
        <ButtonBar bg="dialogBoxFooterBg">
          <BarButton text="Nein" />
          <BarButton text="Ja, löschen" />
        </ButtonBar>
      </ButtonBarContainer>
    </FlexCol>
  );
}

/**
 * Only the look of a button: it has no press handler, so pressing it changes nothing.
 */
function BarButton({ text }: { text: string }) {
  return (
    <Flex bg="accent" borderRadius="minor" p="small" placeItems="center">
      <Text>{text}</Text>
    </Flex>
  );
}

/**
 * The host passes two pieces to the render function, which alone decides where they stand in the
 * row: `children` first, `portedComponent` behind the portal. In the dark sample, `flexShrink: 0`
 * keeps the text at its full length; if it shrank to the 160 px of the scroller, there would be
 * nothing to scroll.
 */
function Layers() {
  // The backdrop is mounted only while this is true. Its own `onPress` sets it back to false and
  // thereby removes it.
  const [isOpen, setOpen] = useState(false);
  return (
    <PortalHost defaultChildren={<Text>stays in place</Text>}>
      {({ children, portedComponent }) => (
        <Flex gap="base" alignItems="center" flexWrap="wrap">
          {children}
          <Portal>
            <Text state="highlighted">shown by a portal</Text>
          </Portal>
          {portedComponent}
          <Box
            {...getPressableProps({ pointerCallback: () => setOpen(true) })}
            bg="cardBg"
            p="small"
            borderRadius="minor"
          >
            <Text>Open the backdrop</Text>
          </Box>
          <ThemeScope theme={darkTheme}>
            <ScrollView scrollDirection="horizontal" hideScrollIndicator bg="contentBg" p="small" width={160}>
              <Text numberOfLines={1} style={{ flexShrink: 0 }}>
                always dark, scrolls sideways
              </Text>
            </ScrollView>
          </ThemeScope>
          {isOpen && (
            <ModalBackdrop onPress={() => setOpen(false)}>
              <Flex bg="dialogBoxBg" m="auto" p="xlarge" borderRadius="large">
                <Text>Press anywhere</Text>
              </Flex>
            </ModalBackdrop>
          )}
        </Flex>
      )}
    </PortalHost>
  );
}
