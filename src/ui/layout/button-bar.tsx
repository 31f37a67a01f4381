/*
 * Places a row of buttons below scrollable content and gives the row a shadow while the content is
 * too tall to fit. The content and the bar are siblings, so the state is kept in the container
 * around them: the content measures itself and writes the result to the context, and the bar reads
 * it. Both throw an error when used without that container.
 */
import { Children, createContext, type ReactNode, use, useMemo, useRef, useState } from 'react';
import type { Color } from '#ui/theme/color-variable.ts';
import type { BorderRadiusToken } from '#ui/theme/tokens.ts';
import { ComponentUsageError } from '#ui/theme/usage-error.ts';
import { Flex, FlexCol } from './box.tsx';
import { ScrollView } from './scroll-view.tsx';

interface Overflow {
  readonly isOverflowing: boolean;
  setOverflowing(isOverflowing: boolean): void;
}

const OverflowContext = createContext<Overflow | undefined>(undefined);

function useOverflow(): Overflow {
  const overflow = use(OverflowContext);
  if (!overflow) {
    throw new ComponentUsageError('The ButtonBar needs to be inside of a button bar container.', 'api/buttonbar');
  }
  return overflow;
}

interface ButtonBarContainerProps {
  /**
   * Leaves out `flex: 1`, so that the container doesn't grow into the free space. The content has
   * a separate prop for this, which isn't set from here.
   */
  shrinkHeight?: boolean;
  borderBottomRadius?: BorderRadiusToken | number;
  children: ReactNode;
}

/** Scrollable content with buttons that always stay visible below it. */
export function ButtonBarContainer({ shrinkHeight, borderBottomRadius, children }: ButtonBarContainerProps) {
  const [isOverflowing, setOverflowing] = useState(false);
  // Changes only with the flag, so other renders of the container don't make the context's readers
  // render again.
  const overflow = useMemo(() => ({ isOverflowing, setOverflowing }), [isOverflowing]);
  return (
    <OverflowContext value={overflow}>
      <FlexCol
        minHeight={0}
        flex={shrinkHeight ? undefined : 1}
        borderBottomRadius={borderBottomRadius}
        overflow="hidden"
      >
        {children}
      </FlexCol>
    </OverflowContext>
  );
}

export function ButtonBarContent({ shrinkHeight, children }: { shrinkHeight?: boolean; children: ReactNode }) {
  const { setOverflowing } = useOverflow();
  const content = useRef<HTMLDivElement>(null);
  // Runs on layout. Content of 900 px in a view of 600 px overflows, and equal heights don't.
  // Setting an unchanged flag causes no lasting updates, so measuring can't go round in circles.
  const compareHeights = () => {
    const element = content.current;
    if (element) setOverflowing(element.scrollHeight > element.clientHeight);
  };
  return (
    <ScrollView innerRef={content} onLayout={compareHeights} flex={shrinkHeight ? undefined : 1} minHeight={0}>
      {children}
    </ScrollView>
  );
}

/** If there are two buttons, the first keeps its width and the second fills the rest. */
export function ButtonBar({ bg, children }: { bg?: Color; children: ReactNode }) {
  const { isOverflowing } = useOverflow();
  // Drops null, undefined and booleans, so a button left out by a condition neither counts nor
  // gets an empty wrapper. A single remaining button gets no `flex` and no maximum width. With
  // three, the first keeps its width and the other two share the rest.
  const buttons = Children.toArray(children);
  return (
    <Flex
      shadow={isOverflowing ? 'ShadowNegative1' : 'none'}
      borderTop="1px solid var(--colors-inputFieldBorder)"
      flexShrink={0}
      bg={bg}
      px="large"
      py="base"
      placeItems="center"
    >
      <Flex flex={1} placeItems="center" gap="small">
        {buttons.map((button, index) => (
          <Flex
            // biome-ignore lint/suspicious/noArrayIndexKey: the buttons are identified by their position.
            key={index}
            className="Mur-ButtonBarItem"
            flex={buttons.length > 1 ? 1 : undefined}
            maxWidth={index === 0 && buttons.length > 1 ? 'max-content' : undefined}
          >
            {button}
          </Flex>
        ))}
      </Flex>
    </Flex>
  );
}
