/*
 * Renders headers that open and close the content below them, with at most one item open. A single
 * index in the list's state decides which one: a press on a closed header stores its index, a
 * press on the open one clears it. The content of closed items stays mounted; only its class name
 * changes.
 */
import { type ReactNode, useId, useState } from 'react';
import { IconSortDown } from '#ui/icons/icons.ts';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { LineDivider } from '#ui/layout/line-divider.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Text } from '#ui/text/text.tsx';
import { Rotate } from '#ui/transitions/transitions.tsx';
import './accordion-list.css';

interface AccordionItem {
  readonly header: ReactNode;
  readonly content: ReactNode;
}

/** A list of questions. A press on one shows its answer and closes the previous one. */
export function AccordionList({ items }: { items: readonly AccordionItem[] }) {
  // Keeps the content ids of several lists on one page apart.
  const id = useId();
  const [openIndex, setOpenIndex] = useState<number>();
  return (
    <FlexCol className="bg-listGroupBg" shadow="Shadow2" borderRadius="base" px="large">
      {items.map(({ header, content }, index) => {
        // Nothing is open at first, since undefined equals no index. The state holds a position,
        // not an item: if `items` is reordered, whatever moves to that position is shown open.
        const isOpen = index === openIndex;
        // Links the header to its content through `ariaControls`, so both must use the same value.
        const contentId = `${id}${index}`;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the open item is identified by its position, too.
          <FlexCol key={index}>
            <Flex
              {...getPressableProps({ pointerCallback: () => setOpenIndex(isOpen ? undefined : index) })}
              className="Mur-Quiet"
              aria-expanded={isOpen}
              ariaControls={contentId}
              style={{ outlineOffset: -2 }}
              mx={-8}
              px="small"
              py="large"
              gap="base"
              alignItems="flex-end"
              justifyContent="space-between"
            >
              <Text type="subtitle" bold>
                {header}
              </Text>
              <Rotate rotated={isOpen} to={-180}>
                <IconSortDown size="large" />
              </Rotate>
            </Flex>
            <div id={contentId} className={isOpen ? 'Mur-AccordionContent open' : 'Mur-AccordionContent'}>
              <div>
                <FlexCol pb="large">
                  <Text state="secondary">{content}</Text>
                </FlexCol>
              </div>
            </div>
            {index < items.length - 1 && <LineDivider />}
          </FlexCol>
        );
      })}
    </FlexCol>
  );
}
