import { type Ref, useImperativeHandle, useRef } from 'react';
import { useTheme } from '#ui/theme/theme-scope.tsx';
import type { BoxProps } from './box-props.ts';
import { useIsOnDarkContent } from './content-class.ts';
import { useOnLayout } from './measure.tsx';
import { preferDarkProps, toPageAttributes } from './page-attributes.ts';

/** A block that is styled in the theme's words. */
export function Box(props: BoxProps) {
  // The key alone counts, so that a box whose handler comes and goes stays the same element.
  if ('onLayout' in props) return <MeasuredBox {...props} />;
  if (props.handleDarkProps) return <SurroundedBox {...props} />;

  // biome-ignore lint/correctness/useHookAtTopLevel: it only reads a context; most boxes needn't know the theme.
  const theme = props.bg || props.parentBg ? useTheme() : undefined;
  return (
    <div ref={props.innerRef} {...toPageAttributes(props, theme)}>
      {props.children}
    </div>
  );
}

/** A row. The flex boxes call `Box` in place of rendering it: a screen holds thousands of them. */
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
