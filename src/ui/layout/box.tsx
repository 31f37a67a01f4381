import { type Ref, useImperativeHandle, useRef } from 'react';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { BoxProps } from './box-props.ts';
import { useIsOnDarkContent } from './content-class.ts';
import { useOnLayout } from './measure.tsx';
import { preferDarkProps, toPageAttributes } from './page-attributes.ts';

/** A block element whose styles are set by props, with the theme's colours and spacings. */
export function Box(props: BoxProps) {
  // Checks for the prop itself, not its value. So the element stays the same when the handler is added or removed
  // later.
  if ('onLayout' in props) return <MeasuredBox {...props} />;
  if (props.handleDarkProps) return <SurroundedBox {...props} />;

  // biome-ignore lint/correctness/useHookAtTopLevel: it only reads a context, and most boxes don't need the theme.
  const theme = props.bg || props.parentBg ? useTheme() : undefined;
  return (
    <div ref={props.innerRef} {...toPageAttributes(props, theme)}>
      {props.children}
    </div>
  );
}

/** A row. Calls `Box` as a function instead of rendering it, because a screen holds thousands of boxes. */
export function Flex(props: BoxProps) {
  return Box({ ...props, className: joinClasses('Mur-Flex', props.className) });
}

export function FlexCol(props: BoxProps) {
  return Box({ ...props, className: joinClasses('Mur-FlexCol', props.className) });
}

const joinClasses = (own: string, given: string | undefined) => (given ? `${own} ${given}` : own);

function MeasuredBox({ onLayout, innerRef, ...props }: BoxProps) {
  const element = useOwnRef(innerRef);
  useOnLayout(onLayout, element);
  return <Box {...props} innerRef={element} />;
}

function SurroundedBox({ handleDarkProps, innerRef, ...props }: BoxProps) {
  const element = useOwnRef(innerRef);
  const isOnDark = useIsOnDarkContent(element);
  return <Box {...(isOnDark ? preferDarkProps(props) : props)} innerRef={element} />;
}

function useOwnRef(innerRef: Ref<HTMLDivElement> | undefined) {
  const element = useRef<HTMLDivElement>(null);
  useImperativeHandle(innerRef, () => element.current as HTMLDivElement, []);
  return element;
}
