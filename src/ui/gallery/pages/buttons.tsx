/*
 * Shows the buttons, badges and presence dots side by side, in the variants that differ in look:
 * kind, size, surface, and enabled or disabled. Most of the markup comes from mapping over short
 * lists of names, so a variant is added by extending a list. The buttons that take a handler share
 * a single one, and its count appears in the title of the first specimen, which tells whether a
 * press has arrived.
 */
import { Fragment, useState } from 'react';
import { CountBadge, OnlineStatusDot, StatusDotSize, TextBadge } from '#ui/controls/badges.tsx';
import { Button } from '#ui/controls/buttons/button.tsx';
import { SpinningButton } from '#ui/controls/buttons/spinning-button.tsx';
import { filledKinds, TextButton } from '#ui/controls/buttons/text-button.tsx';
import { TextPillButton } from '#ui/controls/buttons/text-pill-button.tsx';
import { IconHeart } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { Text } from '#ui/text/text.tsx';
import { Specimen } from '../specimen.tsx';

/**
 * Each of these is drawn enabled and disabled on every surface, which makes 3 kinds × 3 surfaces ×
 * 2 = 18 buttons. The kinds with colours of their own are left to `filledKinds`, which is imported
 * from the button's module, so that specimen follows changes of the list there.
 */
const kinds = ['primary', 'ghost', 'outline'] as const;
/**
 * These names serve as background, as key and as visible caption. `as const` keeps them as literal
 * types, so the type checker compares each with the backgrounds that the boxes accept. The badges
 * are shown on these three and on 'naviBg', and their presence dots with a `color` get the same
 * name as `parentBg`, so box and dot have to be changed together.
 */
const surfaces = ['contentBg', 'contentLightBg', 'dialogBoxFooterBg'] as const;

export default function ButtonsPage() {
  // Disabled buttons are given the handler too, so a press that got through one of them would be
  // visible as a higher number. The count belongs to the page and starts at 0 again when the page
  // is reopened.
  const [presses, setPresses] = useState(0);
  // Counting from the previous state instead of `presses` keeps presses that arrive before the
  // next render: two of them lead from 0 to 2, not to 1.
  const press = () => setPresses(count => count + 1);
  return (
    <>
      <Specimen title={`Buttons as wide as their container, pressed ${presses} times`}>
        <Flex gap="base" flexWrap="wrap">
          {(['primary', 'secondary'] as const).map(type => (
            <FlexCol key={type} width={300} gap="small">
              <Button type={type} onPress={press}>
                {type === 'primary' ? 'Speichern' : 'Abbrechen'}
              </Button>
              <Button type={type} onPress={press} disabled>
                Nicht möglich
              </Button>
              <Button type={type} onPress={press} ariaLabel="Gefällt mir">
                <IconHeart size="large" active />
              </Button>
            </FlexCol>
          ))}
        </Flex>
      </Specimen>
      <Specimen title="Buttons as wide as their text">
        <Flex gap="base" flexWrap="wrap">
          {surfaces.map(surface => (
            <FlexCol key={surface} bg={surface} p="base" borderRadius="base" shadow="Shadow1" alignItems="flex-start">
              <Text type="tiny" state="tertiary">
                {surface}
              </Text>
              {kinds.map(kind => (
                <Flex key={kind} gap="small">
                  <TextButton kind={kind} text="Nachricht" onClick={press} />
                  <TextButton kind={kind} text="Nachricht" onClick={press} disabled />
                </Flex>
              ))}
            </FlexCol>
          ))}
        </Flex>
      </Specimen>
      <Specimen title="Kinds with colours of their own, and sizes">
        <Flex gap="small" flexWrap="wrap" alignItems="center">
          {filledKinds.map(kind => (
            <Fragment key={kind}>
              <TextButton kind={kind} text={kind} onClick={press} />
              <TextButton kind={kind} text={kind} onClick={press} disabled />
            </Fragment>
          ))}
        </Flex>
        <Flex gap="small" flexWrap="wrap" alignItems="center">
          {(['mini', 'small', 'normal', 'big', 'large'] as const).map(size => (
            <Fragment key={size}>
              <TextButton size={size} text={size} onClick={press} />
              <TextButton size={size} kind="outline" circular text={size} onClick={press} />
            </Fragment>
          ))}
        </Flex>
      </Specimen>
      <Specimen title="Buttons with an action under way">
        <Flex gap="small" maxWidth={400}>
          <SpinningButton kind="ghost" text="Zwei Sekunden" autoSpinFor={2000} onClick={press} fluid />
          <SpinningButton text="Senden" spinning fluid />
        </Flex>
      </Specimen>
      <Specimen title="A pill">
        <Flex>
          <TextPillButton text="Messenger öffnen" onPress={press} />
        </Flex>
      </Specimen>
      <Specimen title="Badges and presence">
        <Flex gap="base" flexWrap="wrap">
          {[...surfaces, 'naviBg' as const].map(surface => (
            <Flex
              key={surface}
              bg={surface}
              p="base"
              gap="small"
              borderRadius="base"
              shadow="Shadow1"
              alignItems="center"
            >
              <CountBadge number={3} />
              <CountBadge number={42} colorPreset="ospra" />
              <CountBadge number="99+" colorPreset="warning" />
              <TextBadge text="BILD" />
              <TextBadge text="NEU" colorPreset="accent" />
              <OnlineStatusDot size={StatusDotSize.SMALL} borderPreset="none" />
              {(['online', 'away', 'dnd'] as const).map(color => (
                <OnlineStatusDot key={color} size={StatusDotSize.NORMAL} color={color} parentBg={surface} />
              ))}
            </Flex>
          ))}
        </Flex>
      </Specimen>
    </>
  );
}
