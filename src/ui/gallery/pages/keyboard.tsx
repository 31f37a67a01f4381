/*
 * Plays the part of the phone for the avoidance components. Focus entering the column draws the
 * keyboard panel and emits the show event, and focus leaving it removes the panel and emits the
 * hide event. Two columns, wrapped in the "move" and "shrink" types, get the same events, so their
 * reactions can be compared side by side.
 */
import { useState } from 'react';
import { TextField } from '#ui/controls/inputs/text-field.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidance } from '#ui/layout/keyboard-avoidance.tsx';
import { Text } from '#ui/text/text.tsx';
import { ZIndexLayer } from '#ui/theme/tokens.ts';
import { phone } from '../services.ts';

const keyboardHeight = 300;

/**
 * Simulates a phone's keyboard, which opens when a field receives the focus. As on phones, a bar of 64 px lies below
 * the content.
 */
export default function KeyboardPage() {
  const [isOpen, setOpen] = useState(false);
  // React lets focus and blur bubble, so one pair of handlers on the column serves both fields.
  // Going from one field to the other emits a hide and then a show.
  const setKeyboard = (open: boolean) => {
    setOpen(open);
    // The drawn panel uses the same height and lies over the content without resizing it, hence
    // `hasPageShrunk: false`.
    if (open) phone.emit('keyboard.onWillShow', { height: keyboardHeight, hasPageShrunk: false });
    else phone.emit('keyboard.onWillHide');
  };
  return (
    <FlexCol height="full" onFocus={() => setKeyboard(true)} onBlur={() => setKeyboard(false)}>
      <Flex flex={1} minHeight={0} gap="base" px="base" overflow="hidden">
        <KeyboardAvoidance type="move">
          <Content title="move" />
        </KeyboardAvoidance>
        <KeyboardAvoidance type="shrink">
          <Content title="shrink" />
        </KeyboardAvoidance>
      </Flex>
      <Flex height={64} bg="naviBg" placeItems="center" flexShrink={0}>
        <Text>Navigation</Text>
      </Flex>
      {isOpen && (
        <Flex
          position="absolute"
          insetX="none"
          bottom="none"
          height={keyboardHeight}
          zIndex={ZIndexLayer.OVERLAY}
          bg="snackbarBackground"
          placeItems="center"
          data-test-id="keyboard"
        >
          <Text>Keyboard</Text>
        </Flex>
      )}
    </FlexCol>
  );
}

/**
 * `title` is more than a label: only the exact text "move" enables the flipped avoidance around
 * the upper line.
 */
function Content({ title }: { title: string }) {
  const [text, setText] = useState('');
  return (
    <FlexCol flex={1} minWidth={0} bg="cardBg" justifyContent="space-between" p="small">
      <Flex height={24}>
        <KeyboardAvoidance flip enabled={title === 'move'}>
          <Text>{`Above "${title}"`}</Text>
        </KeyboardAvoidance>
      </Flex>
      <TextField label={title} value={text} onChange={({ value }) => setText(value)} />
    </FlexCol>
  );
}
