import type { ReactNode } from 'react';
import { Flex } from '#ui/layout/box.tsx';
import { sizes } from '#ui/theme/tokens.ts';

export interface ChoicePartProps {
  /** "never" hides the label. */
  labelStyle?: 'default' | 'never';
  children?: ReactNode;
}

/** The text beside a checkbox or a radio button. */
export function ChoiceLabel({ labelStyle, children }: ChoicePartProps) {
  if (labelStyle === 'never') return null;
  return (
    <div className="Mur-Flex pt-minor">
      <span className="Mur-Text Mur-ChoiceLabel text-body1 text-secondary">{children}</span>
    </div>
  );
}

/** Enlarges the mark of a checkbox or radio button to the size that a finger needs. */
export function ChoiceBox({ labelStyle, children }: ChoicePartProps) {
  return (
    <Flex
      flexShrink={0}
      size={sizes.hitarea}
      pt="minor"
      mr={labelStyle === 'never' ? undefined : 'tiny'}
      justifyContent="center"
    >
      {children}
    </Flex>
  );
}
