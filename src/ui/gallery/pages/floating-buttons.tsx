/*
 * Shows two cards with floating buttons: one whose actions unfold over a backdrop, and one whose
 * button changes with the selected tab. Each card is a component with its own state, so a press in
 * one does not render the other. Both spread the same frame props.
 */
import { useState } from 'react';
import { FAB, FabSwitcher } from '#ui/controls/fab.tsx';
import { SpeedDial, useSpeedDial } from '#ui/controls/speed-dial.tsx';
import { IconEdit, IconHeart, IconSend, IconUser } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { PressableBackground } from '#ui/transitions/pressable-background.tsx';
import { Specimen } from '../specimen.tsx';

export default function FloatingButtonsPage() {
  return (
    <Flex flexWrap="wrap">
      <Specimen title="Actions that unfold over a backdrop">
        <Profile />
      </Specimen>
      <Specimen title="A button for each tab">
        <Tabs />
      </Specimen>
    </Flex>
  );
}

/**
 * The relative position makes the card the reference for absolutely positioned children, and the
 * hidden overflow cuts off whatever reaches past its edges. The constant assertion keeps values
 * such as "relative" as literal types, which the box props can then check.
 */
const cardProps = {
  position: 'relative',
  width: 358,
  height: 420,
  bg: 'cardBg',
  borderRadius: 'base',
  shadow: 'Shadow1',
  overflow: 'hidden',
  p: 'base',
} as const;

function Profile() {
  // Both sets of props must come from the same call, since that is what ties the backdrop to this
  // dial. Both elements get z-index 1, so their order in the markup decides: the dial comes later
  // and is painted above the backdrop.
  const { speedDialProps, backdropProps } = useSpeedDial();
  const [lastAction, setLastAction] = useState('Noch nichts');
  return (
    <FlexCol {...cardProps}>
      <Text>{lastAction}</Text>
      <PressableBackground {...backdropProps} zIndex={1} />
      <SpeedDial {...speedDialProps} anchor="bottom-right" zIndex={1} ariaLabel="Aktionen">
        <SpeedDial.Option
          label="Private Nachricht senden"
          icon={<IconSend />}
          onPress={() => setLastAction('Nachricht')}
        />
        <SpeedDial.Option label="Küssen" icon={<IconHeart />} onPress={() => setLastAction('Kuss')} />
        <SpeedDial.Option label="Freundschaft" icon={<IconUser />} onPress={() => setLastAction('Freund')} disabled />
      </SpeedDial>
    </FlexCol>
  );
}

function Tabs() {
  // Also the index of the button to show, so the order of the switcher's children matters: 0 is
  // the edit button, 1 the speed dial. A press computes 1 minus the current value, which turns 0
  // into 1 and 1 into 0.
  const [tab, setTab] = useState(0);
  return (
    <FlexCol {...cardProps}>
      <Flex {...getPressableProps({ pointerCallback: () => setTab(1 - tab) })}>
        <Text>{tab === 0 ? 'Details' : 'Fotos'} (drücken zum Wechseln)</Text>
      </Flex>
      <FabSwitcher activeIndex={tab} anchor="bottom-right">
        <FAB ariaLabel="Bearbeiten" onPress={() => undefined}>
          <FAB.Icon icon={IconEdit} />
        </FAB>
        <SpeedDial ariaLabel="Aktionen">
          <SpeedDial.Option label="Küssen" icon={<IconHeart />} onPress={() => undefined} />
        </SpeedDial>
      </FabSwitcher>
    </FlexCol>
  );
}
