/*
 * Renders bare input and textarea elements behind a common set of props. Both components take out
 * the props they handle themselves and hand the rest to toPageProps, which renames them for the
 * DOM, turns change events into plain values and passes on unchanged what it doesn't know.
 */
import type { ComponentProps, PointerEvent, Ref } from 'react';
import { adaptKeyHandler, type KeyPressHandler } from './keyboard-event.ts';
import './styled-input.css';

interface OwnProps<Element> {
  value: string;
  onChange: (change: { value: string }) => void;
  onFocus?: () => void;
  onBlur?: () => void;
  onPress?: () => void;
  onKeyPress?: KeyPressHandler;
  /** The accessible name, for screen readers. */
  label?: string;
  ariaLabelledBy?: string;
  testId?: string;
  innerRef?: Ref<Element>;
}

/**
 * Native attributes left out because OwnProps redefines them, the components set them, or a
 * wrapper uses the name for something else, as the text field does with size.
 */
type Replaced = keyof OwnProps<unknown> | 'ref' | 'className' | 'children' | 'height' | 'size';

export interface StyledInputProps extends OwnProps<HTMLInputElement>, Omit<ComponentProps<'input'>, Replaced> {
  /** Hides the caret, for fields that open something when pressed. */
  hideCursor?: boolean;
}

/** The bare input element inside a text field's frame. */
export function StyledInput({ hideCursor, onPress, ...props }: StyledInputProps) {
  // onPress and hideCursor are taken out above, since toPageProps would pass them on to the
  // element as unknown attributes.
  return (
    <input
      {...toPageProps(props)}
      className={hideCursor ? 'Mur-StyledInput hideCursor' : 'Mur-StyledInput'}
      onClick={onPress}
    />
  );
}

export interface StyledTextAreaProps
  extends OwnProps<HTMLTextAreaElement>,
    Omit<ComponentProps<'textarea'>, Replaced> {}

export function StyledTextArea({ onPress, ...props }: StyledTextAreaProps) {
  return <textarea {...toPageProps(props)} className="Mur-StyledTextArea" onPointerUp={onPress} />;
}

function toPageProps<Element, Props extends OwnProps<Element>>(props: Props & OwnProps<Element>) {
  const { onChange, onKeyPress, label, ariaLabelledBy, testId, innerRef, ...page } = props;
  // An ariaLabelledBy wins over the label, so that just one of them names the element.
  return {
    ...page,
    ref: innerRef,
    onChange: (event: { target: { value: string } }) => onChange({ value: event.target.value }),
    onKeyDown: adaptKeyHandler(onKeyPress),
    onPointerMove: keepFromSwipeAreas,
    'aria-label': ariaLabelledBy ? undefined : label,
    'aria-labelledby': ariaLabelledBy,
    'data-test-id': testId,
  };
}

/** Dragging inside a field selects text and must not start a swipe. */
const keepFromSwipeAreas = (event: PointerEvent) => event.stopPropagation();
