/*
 * Draws the rows of a context menu: entries that can be pressed, and titles that can't. Entries
 * ask for the role `menuitem`, by which the menu finds the stops for its arrow keys, so titles are
 * passed over.
 */
import { type ComponentType, useRef } from 'react';
import type { IconProps } from '#ui/icons/create-icon.tsx';
import { Flex } from '#ui/layout/box.tsx';
import { getPressableProps } from '#ui/layout/press.ts';
import { Ripple } from '#ui/layout/ripple.tsx';
import { Text } from '#ui/text/text.tsx';

interface ContextMenuEntryProps {
  /** With "none", the text is still aligned with that of entries that have an icon. */
  icon: ComponentType<IconProps> | 'none';
  text: string;
  onClick: () => void;
  /**
   * The entry keeps its place in the menu, but has no hover colour and no ripple.
   */
  disabled?: boolean;
  testId?: string;
}

/** An entry of a context menu. Its `onClick` has to close the menu. */
export function ContextMenuEntry({ icon: Icon, text, onClick, disabled = false, testId }: ContextMenuEntryProps) {
  // The ripple gets the whole row as its container, not just the text.
  const entry = useRef<HTMLDivElement>(null);
  return (
    <Flex
      {...getPressableProps({ pointerCallback: onClick, disabled, ariaRole: 'menuitem' })}
      innerRef={entry}
      position="relative"
      alignItems="center"
      pl="base"
      pr="large"
      py={6}
      hoverBg={disabled ? undefined : 'listHoverAtom'}
      data-test-id={testId}
    >
      {!disabled && <Ripple containerRef={entry} mode="pointer" />}
      {Icon === 'none' ? <Flex size={24} /> : <Icon size="large" disabled={disabled} />}
      <Text ml="small" state={disabled ? 'disabled' : 'secondary'}>
        {text}
      </Text>
    </Flex>
  );
}

/**
 * Has the same left and vertical padding as an entry, so that it starts where their icons do.
 */
export function ContextMenuTitle({ text }: { text: string }) {
  return (
    <Flex pl="base" py={6}>
      <Text type="body2" bold state="tertiary">
        {text}
      </Text>
    </Flex>
  );
}
