import { type CSSProperties, type ReactNode, useId, useRef, useState } from 'react';
import type { NavBarConfig } from './route-config.ts';
import type { ShownScreen } from './shown-screens.ts';
import { TitleBar } from './title-bar.tsx';
import { useScreenFocus } from './use-screen-focus.ts';

interface ScreenProps {
  screen: ShownScreen;
  config: NavBarConfig;
  hideTitleBar: boolean;
  navIcon: ReactNode;
  children: ReactNode;
}

/** One screen of a stack with its title bar. Only the top one can be pressed, focused or read by screen readers. */
export function Screen({ screen, config, hideTitleBar, navIcon, children }: ScreenProps) {
  const { entry, isCovered, isLeaving, position } = screen;
  const element = useRef<HTMLElement>(null);
  const titleId = useId();
  const name = typeof config.title === 'string' ? config.title : undefined;
  const isOnTop = !isCovered && !isLeaving;
  const rememberFocus = useScreenFocus(element, isOnTop, entry);

  // Removes the animation class after the first time. Otherwise the screen would slide in again when the one above it
  // closes.
  const [slidesIn, setSlidesIn] = useState(screen.slidesIn);
  if (slidesIn && !isOnTop) setSlidesIn(false);

  const classes = [
    'Mur-SlideInView Mur-FlexCol',
    slidesIn && 'shouldAnimate',
    isCovered && 'inactive',
    isLeaving && !isCovered && 'animate-out',
  ];
  return (
    <section
      ref={element}
      className={classes.filter(Boolean).join(' ')}
      style={{ '--SlideInZindex': position } as CSSProperties}
      aria-label={name}
      aria-labelledby={!name && config.title && !hideTitleBar ? titleId : undefined}
      tabIndex={-1}
      inert={!isOnTop}
      onFocus={rememberFocus}
      onAnimationEnd={event => event.target === element.current && setSlidesIn(false)}
    >
      {!hideTitleBar && (
        <TitleBar
          navIcon={navIcon}
          title={config.title ?? ''}
          titleId={titleId}
          subtitle={config.subtitle}
          subtitleAdornment={config.subtitleAdornment}
          iconList={config.iconList}
          fillBackground={config.transparentTitleBar === false}
        />
      )}
      <div className="Mur-FlexCol flex-1 minHeight-0">{children}</div>
    </section>
  );
}
