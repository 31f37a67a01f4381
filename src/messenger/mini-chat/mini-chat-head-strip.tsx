import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createInjectedComponent } from '#core/container/injected-component.tsx';
import { shallowEqual } from '#core/foundation/equal-to-depth.ts';
import { IconChevronLeft, IconChevronRight } from '#ui/icons/icons.ts';
import { getPressableDomProps } from '#ui/layout/press.ts';
import { smoothScroll } from '#ui/transitions/animate.ts';
import { $MessengerMiniChatService } from '../service-ids.ts';
import { findHiddenHeads, type HeadPlace, type HiddenHeads } from './hidden-heads.ts';
import { MiniChatHead } from './mini-chat-head.tsx';

/** The heads of the latest conversations. A conversation outside this list comes first while it is open. */
export const MiniChatHeadStrip = createInjectedComponent(
  { name: 'MiniChatHeadStrip', inject: { miniChat: $MessengerMiniChatService } },
  function MiniChatHeadStrip({ miniChat }) {
    const { conversations, unlistedConversation, activeConversationId } = miniChat;
    const strip = useRef<HTMLDivElement>(null);
    const activeHead = useRef<HTMLDivElement>(null);
    const { hidden, update } = useHiddenHeads(strip, conversations);

    // biome-ignore lint/correctness/useExhaustiveDependencies: adding or removing the first head moves all others
    useLayoutEffect(() => {
      activeHead.current?.scrollIntoView({ inline: 'center', block: 'nearest' });
    }, [unlistedConversation?.id]);

    const heads = conversations.map(({ conversation }) => conversation);
    const shown = unlistedConversation ? [unlistedConversation, ...heads] : heads;
    const scroll = (direction: -1 | 1) => {
      const width = strip.current?.querySelector<HTMLElement>('.head')?.offsetWidth ?? 0;
      strip.current?.scrollBy({ left: direction * width, behavior: smoothScroll() });
    };
    return (
      <div className="strip">
        <div ref={strip} className="heads MiniChatConversationList" role="tablist" onScroll={update}>
          {shown.map(conversation => {
            const isActive = conversation.id === activeConversationId;
            return (
              <MiniChatHead
                key={conversation.id}
                innerRef={isActive ? activeHead : undefined}
                user={conversation.otherParticipants[0]}
                unreadMessageCount={
                  conversation === unlistedConversation ? 0 : conversation.readState.unreadMessageCount
                }
                active={isActive}
                onClick={() => isActive || miniChat.handleChatHeadClick(conversation.id)}
              />
            );
          })}
        </div>
        {hidden.isLeft && (
          <div {...getPressableDomProps({ pointerCallback: () => scroll(-1) })} className="scrollButton">
            <IconChevronLeft size="large" color={hidden.isUnreadLeft ? 'accent' : 'white'} />
          </div>
        )}
        {hidden.isRight && (
          <div {...getPressableDomProps({ pointerCallback: () => scroll(1) })} className="scrollButton right">
            <IconChevronRight size="large" color={hidden.isUnreadRight ? 'accent' : 'white'} />
          </div>
        )}
      </div>
    );
  },
);

/** Returns which heads are hidden beyond the edges. Updated after each change of the strip. */
function useHiddenHeads(strip: React.RefObject<HTMLDivElement | null>, heads: readonly unknown[]) {
  const [hidden, setHidden] = useState<HiddenHeads>({});
  const update = useCallback(() => {
    const element = strip.current;
    if (!element) return;
    const places: HeadPlace[] = [...element.querySelectorAll<HTMLElement>('.head.hasUnread')].map(head => ({
      left: head.offsetLeft - element.scrollLeft,
      width: head.offsetWidth,
    }));
    const next = findHiddenHeads(element, places);
    setHidden(before => (shallowEqual(before, next) ? before : next));
  }, [strip]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the result depends on the heads
  useLayoutEffect(update, [update, heads]);
  useEffect(() => {
    addEventListener('resize', update);
    return () => removeEventListener('resize', update);
  }, [update]);
  return { hidden, update };
}
