import type { CSSProperties } from 'react';
import { Text } from '#ui/text/text.tsx';
import type { TextState } from '#ui/theme/purpose-colors.ts';
import type { TextType } from '#ui/theme/tokens.ts';
import './typing-dots.css';

interface TypingDotsProps {
  type?: TextType;
  state?: TextState;
}

/** Three dots that hop one after the other while somebody is typing. */
export function TypingDots({ type, state }: TypingDotsProps) {
  return (
    <span aria-hidden>
      {[0, 1, 2].map(dot => (
        <Text
          key={dot}
          type={type}
          state={state}
          bold
          className="Mur-TypingDot"
          style={{ '--dot': dot } as CSSProperties}
        >
          .
        </Text>
      ))}
    </span>
  );
}
