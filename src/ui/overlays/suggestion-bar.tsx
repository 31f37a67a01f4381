import { type ReactNode, type RefObject, useEffect, useRef, type WheelEvent } from 'react';
import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { FormattedMessage } from '#core/i18n/formatted-message.tsx';
import { isCoarsePointer } from '#core/native/pointer.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Flex, FlexCol } from '#ui/layout/box.tsx';
import { useReportHeight } from '#ui/layout/measure.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { ScrollView } from '#ui/layout/scroll-view.tsx';
import { Spacer } from '#ui/layout/spacer.tsx';
import { useStableCallback } from '#ui/layout/use-stable-callback.ts';
import { Image } from '#ui/media/image.tsx';
import cancelCross from '#ui/pictures/cancel-cross.svg';
import { Text } from '#ui/text/text.tsx';

const texts = defineTexts({
  cancel: { id: 'messenger.suggestions.cancel', de: 'Abbrechen', en: 'Cancel' },
});

interface SuggestionBarProps {
  onClickOutside?: () => void;
  /** Called by an additional last chip, which is only shown if this is set. */
  onCloseSuggestions?: () => void;
  /** Called with the height that the bar covers, in px. */
  onHeightChange?: (height: number) => void;
  /** `SuggestionChip` elements. */
  children: ReactNode;
}

/** A row of chips along the lower edge of its positioned parent. Aligned to the right if there is room for all of them. */
export function SuggestionBar({ onClickOutside, onCloseSuggestions, onHeightChange, children }: SuggestionBarProps) {
  const row = useRef<HTMLDivElement>(null);
  useReportHeight(row, onHeightChange);
  useClickOutside(row, onClickOutside);
  return (
    <Flex position="absolute" insetX="none" bottom="none" onPress={onClickOutside}>
      <Flex innerRef={row} width="full">
        <ScrollView
          scrollDirection="horizontal"
          hideScrollIndicator={isCoarsePointer()}
          flex={1}
          minWidth={0}
          onWheel={scrollSideways}
        >
          <Flex pt="tiny" pb="small" minWidth="100%" alignItems="flex-end">
            <Spacer size="auto" />
            <Spacer size="small" />
            {children}
            {onCloseSuggestions && <SuggestionCancelChip onPress={onCloseSuggestions} />}
            <Spacer size="small" />
          </Flex>
        </ScrollView>
      </Flex>
    </Flex>
  );
}

/** Lets a mouse wheel, which only scrolls vertically, move a horizontal row. */
function scrollSideways({ currentTarget, deltaX, deltaY }: WheelEvent) {
  if (deltaX === 0) currentTarget.scrollLeft += deltaY;
}

function useClickOutside(element: RefObject<Element | null>, onClickOutside: (() => void) | undefined): void {
  const handleMouseDown = useStableCallback((event: MouseEvent) => {
    // The second press of a double click on the button that has opened the bar.
    const isRepeated = event.detail > 1;
    if (!isRepeated && !element.current?.contains(event.target as Node)) onClickOutside?.();
  });
  useEffect(() => {
    document.addEventListener('mousedown', handleMouseDown);
    return () => document.removeEventListener('mousedown', handleMouseDown);
  }, [handleMouseDown]);
}

interface SuggestionChipProps {
  onPress: () => void;
  minWidth?: number;
  children: ReactNode;
}

export function SuggestionChip({ onPress, minWidth, children }: SuggestionChipProps) {
  return (
    <FlexCol
      {...getPressableProps({ pointerCallback: onPress })}
      className="Mur-Pressable"
      flexShrink={0}
      minWidth={minWidth}
      maxWidth={215}
      minHeight={40}
      placeItems="center"
      borderRadius="small"
      bg="black-transparent-550"
      hoverBg="black-transparent-770"
      px="base"
      py="small"
      ml="small"
    >
      {children}
    </FlexCol>
  );
}

function SuggestionCancelChip({ onPress }: { onPress: () => void }) {
  return (
    <SuggestionChip onPress={onPress}>
      <Flex alignItems="center">
        <Flex mr="tiny">
          <Image src={cancelCross} resizeMode="contain" size={16} />
        </Flex>
        <Text type="body2" bold>
          <FormattedMessage id={texts.cancel} />
        </Text>
      </Flex>
    </SuggestionChip>
  );
}

interface FormattedTextSuggestionChipProps extends Omit<SuggestionChipProps, 'children'> {
  formattedText: FormattedText;
}

export function FormattedTextSuggestionChip({ formattedText, ...chip }: FormattedTextSuggestionChipProps) {
  return (
    <SuggestionChip {...chip}>
      <FormattedTextView text={formattedText} />
    </SuggestionChip>
  );
}
