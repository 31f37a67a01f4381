import type { ComponentChildren, RefObject } from 'preact';
import { useLayoutEffect, useRef, useState } from 'preact/hooks';
import { fillPlaceholder } from '../common/fill-placeholder.ts';
import { Input } from '../common/input.tsx';
import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { listenForSmsOtp } from './listen-for-sms-otp.ts';
import { phoneVerifyStore } from './phone-verify-store.ts';
import { spreadDigits } from './spread-digits.ts';

interface PinCodeInputProps {
  /** The label of each field. {{index}} is replaced with its position. */
  labelTemplate: string;
  /** The error message. */
  children?: ComponentChildren;
}

const noDigits = ['', '', '', ''];
const lastPlace = noDigits.length - 1;
const isDigit = (text: string) => /^\d$/.test(text);

/** Does nothing if there is no field at this position. */
function focusPlace(grid: RefObject<HTMLElement | null>, place: number) {
  grid.current?.querySelectorAll('input')[place]?.focus();
}

/**
 * Four fields for a PIN of four digits. It can be typed, pasted, filled in by the browser, or read from the text
 * message.
 */
export function PinCodeInput({ labelTemplate, children }: PinCodeInputProps) {
  const state = useCell(phoneVerifyStore.state);
  const [digits, setDigits] = useState(noDigits);
  const grid = useRef<HTMLDivElement>(null);
  const focus = (place: number) => focusPlace(grid, place);

  // Every change of the state except a complete PIN clears the fields.
  useLayoutEffect(() => {
    if (state.pinInputState === 'ENTERED') return;
    setDigits(noDigits);
    focusPlace(grid, 0);
  }, [state]);

  function write(next: string[], nextPlace: number) {
    setDigits(next);
    focus(nextPlace);
    if (next.every(isDigit)) phoneVerifyStore.setPin(next.join(''));
  }

  function spread(text: string, place: number) {
    const next = spreadDigits(digits, text, place);
    if (next) write(next.digits, Math.min(next.end, lastPlace));
  }

  function onKeyDown(event: KeyboardEvent, place: number) {
    const { key } = event;
    // The first key while a PIN is being checked only clears the fields.
    const onlyClears = state.pinInputState === 'ENTERED';
    phoneVerifyStore.setPinEntering();
    if (key === 'ArrowLeft') focus(place - 1);
    else if (key === 'ArrowRight') focus(place + 1);
    else if (key === 'Backspace' || key === 'Delete') {
      event.preventDefault();
      write(digits.with(place, ''), digits[place] ? place : place - 1);
    } else if (onlyClears && isDigit(key)) event.preventDefault();
  }

  /** Handles text instead of keys, because many on-screen keyboards don't report the pressed key. */
  function onInput(event: InputEvent, place: number) {
    const field = event.currentTarget as HTMLInputElement;
    const typed = event.data && isDigit(event.data) ? event.data : field.value;
    field.value = digits[place]!;
    if (typed) spread(typed, place);
    else write(digits.with(place, ''), place);
  }

  function onPaste(event: ClipboardEvent, place: number) {
    event.preventDefault();
    if (place === 0) spread(event.clipboardData?.getData('text/plain') ?? '', 0);
  }

  useOnShown(() => listenForSmsOtp(code => spread(code, 0)));

  return (
    <div class="pin-code">
      {state.pinInputState !== 'HARD_ERROR' && (
        <div class="pin-places" ref={grid} aria-busy={state.pinInputState === 'ENTERED'}>
          {digits.map((digit, place) => (
            <Input
              // biome-ignore lint/suspicious/noArrayIndexKey: the fields are identified by their position.
              key={place}
              value={digit}
              label={fillPlaceholder(labelTemplate, 'index', String(place + 1))}
              inputMode="numeric"
              autoComplete={place === 0 ? 'one-time-code' : 'off'}
              error={state.pinInputState === 'SOFT_ERROR'}
              showErrorIcon={false}
              hideCaret={digit !== ''}
              centerText
              onKeyDown={event => onKeyDown(event, place)}
              onInput={event => onInput(event as unknown as InputEvent, place)}
              onPaste={event => onPaste(event, place)}
            />
          ))}
        </div>
      )}
      {children}
    </div>
  );
}
