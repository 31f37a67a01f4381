import { useLayoutEffect, useRef } from 'react';
import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { Text } from '#ui/text/text.tsx';
import { smoothScroll } from '#ui/transitions/animate.ts';
import type { NicklistState } from '../session/nick-list-states.ts';
import './nick-list-entry.css';

interface AnimatedNickAndIconsProps {
  /** Scrolls to the end of a line that is too long for the list. */
  animate: boolean;
  bold: boolean;
  nick: string;
  color: string | undefined;
  icons: NicklistState['iconsByType'] | undefined;
}

/** A single line with a nick, and with the icons that the service adds before and after it. */
export function AnimatedNickAndIcons({ animate, bold, nick, color, icons }: AnimatedNickAndIconsProps) {
  const line = useRef<HTMLDivElement>(null);
  const wasMoved = useRef(false);
  useLayoutEffect(() => {
    // Avoids measuring rows that have never been animated.
    if (!animate && !wasMoved.current) return;
    wasMoved.current = animate;
    line.current?.scrollTo({ left: animate ? line.current.scrollWidth : 0, behavior: smoothScroll() });
  }, [animate]);

  const draw = (side: keyof NicklistState['iconsByType']) =>
    icons?.[side].map(({ iconName, iconFormattedText }) => (
      <div key={iconName} className={side.toLowerCase()}>
        <FormattedTextView text={FormattedText.read(iconFormattedText)} />
      </div>
    ));
  return (
    <div ref={line} className="NickLine">
      {draw('PREFIX')}
      <Text extraBold={bold} color={color}>
        {nick}
      </Text>
      {draw('SUFFIX')}
    </div>
  );
}
