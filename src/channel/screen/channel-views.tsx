/*
 * Arranges the chat and the nick list, which it receives as finished elements. Side by side they
 * share one background. Otherwise the open list slides over the chat on a background of its own,
 * and the covered chat becomes inert but stays mounted. A helper remembers the list's last
 * element, so there is still something to draw while it slides out.
 */
import { type ReactNode, useState } from 'react';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { $MessengerMiniChatService } from '#messenger/service-ids.ts';
import { Flex } from '#ui/layout/box.tsx';
import { KeyboardAvoidance, KeyboardAvoidanceView } from '#ui/layout/keyboard-avoidance.tsx';
import { ChannelBackground } from '../background/channel-background.tsx';
import type { ChannelGroupInfo } from '../session/channel-look.ts';
import './channel-views.css';

interface ChannelViewsProps {
  /** The channel's name. */
  readonly name: string;
  readonly look: ChannelGroupInfo;
  readonly nicklistOpen: boolean;
  /**
   * Takes precedence over nicklistOpen: if true, the list is shown even if nicklistOpen is false.
   */
  readonly chatNextToNicklist: boolean;
  readonly chatView: ReactNode;
  readonly nicklist: ReactNode;
}

/** The chat and the nick list, either side by side or with the list above the chat. */
export const ChannelViews = createInjectedComponent(
  {
    name: 'ChannelViews',
    inject: { miniChat: $MessengerMiniChatService },
    props: declareProps<ChannelViewsProps>(),
  },
  function ChannelViews({ miniChat, name, look, nicklistOpen, chatNextToNicklist, chatView, nicklist }) {
    const isCovered = nicklistOpen && !chatNextToNicklist;
    // Turns off the keyboard avoidance here while the mini chat's overlay is visible or the nick
    // list is open.
    const isRaised = !miniChat.isOverlayVisible && !nicklistOpen;
    return (
      <KeyboardAvoidanceView triggerNativeAnimation enabled={isRaised}>
        <ChannelBackground look={look}>
          <Flex position="relative" size="full" minSize={0}>
            <section
              className={isCovered ? 'ChannelChat covered' : 'ChannelChat'}
              aria-label={name}
              tabIndex={-1}
              inert={isCovered}
            >
              {chatView}
            </section>
            {chatNextToNicklist && (
              <KeyboardAvoidance flip enabled={isRaised} style={{ flex: 'none' }}>
                <KeyboardAvoidance type="shrink" enabled={isRaised}>
                  {nicklist}
                </KeyboardAvoidance>
              </KeyboardAvoidance>
            )}
          </Flex>
        </ChannelBackground>
        <KeepUntilAnimatedOut>
          {isCovered && <ChannelBackground look={look}>{nicklist}</ChannelBackground>}
        </KeepUntilAnimatedOut>
      </KeyboardAvoidanceView>
    );
  },
);

/** Animates its content in, and keeps it mounted until it has been animated out. */
function KeepUntilAnimatedOut({ children }: { children: ReactNode }) {
  const [kept, setKept] = useState<ReactNode>(children);
  // Setting state during rendering ends after one repetition, because `children` then equals
  // `kept`. An empty value isn't stored, so the last content remains for the way out.
  if (children && children !== kept) setKept(children);
  if (!kept) return null;
  const motion = children ? 'shouldAnimate' : 'animate-out';
  // Animation events bubble up from the content. Only the end of this element's own animation
  // unmounts it, and only once the children are gone, so the end of the slide-in changes nothing.
  return (
    <div
      className={`Mur-SlideInView ${motion}`}
      inert={!children}
      onAnimationEnd={event => !children && event.target === event.currentTarget && setKept(null)}
    >
      {children || kept}
    </div>
  );
}
