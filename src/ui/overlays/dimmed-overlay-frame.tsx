/*
 * Lays a translucent colour over its parent and measures both itself and its centred children, so
 * that optional content beside or below them can be fitted to the room there is.
 */
import type { ReactNode } from 'react';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useLayout } from '#ui/layout/measure.tsx';
import type { Color } from '#ui/theme/color-variable.ts';
import { type SpacingToken, ZIndexLayer } from '#ui/theme/tokens.ts';

interface DimmedOverlayFrameProps {
  backgroundColor?: Color;
  pt?: SpacingToken | number;
  /** Renders additional content beside the children, such as an advertisement. Receives the available size. */
  renderSideComponent?: (width: number, height: number) => ReactNode;
  /**
   * The free height is half of what the centred children leave over: in a frame of 600 with
   * children of 400, it is (600 - 400) / 2 = 100.
   */
  renderBottomComponent?: (width: number, height: number, freeHeightBelow: number) => ReactNode;
  children: ReactNode;
}

/** Dims its positioned parent, including title bars, and centres its content there. */
export function DimmedOverlayFrame(props: DimmedOverlayFrameProps) {
  const { backgroundColor = 'rgba(40, 34, 34, 0.8)', pt, renderSideComponent, renderBottomComponent } = props;
  // A size of 0 means that nothing has been measured yet, and the optional content waits until
  // then.
  const frame = useLayout({ debounce: 0 });
  const content = useLayout({ debounce: 0 });
  // This is the whole frame, so the width that the side component receives includes the part it
  // will take up itself.
  const { width, height } = frame;
  return (
    <Flex
      position="absolute"
      inset={0}
      pt={pt}
      zIndex={ZIndexLayer.OVER_TITLE_BAR}
      bg={backgroundColor}
      {...frame.bind}
    >
      <FlexCol position="relative" flex={1} minSize={0} placeItems="center">
        <FlexCol minHeight={0} maxSize="full" {...content.bind}>
          {props.children}
        </FlexCol>
        {content.height > 0 && renderBottomComponent?.(width, height, (height - content.height) / 2)}
      </FlexCol>
      {width > 0 && renderSideComponent?.(width, height)}
    </Flex>
  );
}
