/*
 * Puts together the history, the input field, the suggestions, the badges and the lightbox of one
 * conversation. The model holds the state that these parts share, and a context gives the cards
 * deeper down the partner, the member and ways to open a profile or the lightbox. Parts that lie
 * over the history report their heights, which come back as its bottom margin. A sent message,
 * whether from the input or from a suggestion, takes the same path: the model notes it, then the
 * list scrolls down.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { $UserService } from '#connection/service-ids.ts';
import { createInjectedComponent, declareProps } from '#core/container/injected-component.tsx';
import { runWhenIdle } from '#core/foundation/timers.ts';
import { usePressWithService } from '#core/modules/use-service-loader.ts';
import { $ScreenService } from '#core/service-ids.ts';
import { $ProfileNavigationService } from '#profile/service-ids.ts';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import { KeyboardAvoidanceView } from '#ui/layout/keyboard-avoidance.tsx';
import type { DockedListHandle } from '#ui/lists/docked-list.tsx';
import type { Conversation } from '../cache/records.ts';
import type { Partner } from '../cache/use-partner.ts';
import { ConversationBodyModel } from './conversation-body-model.ts';
import { ConversationContext, type ConversationContextValue } from './conversation-context.ts';
import { ChooseContactModal } from './forward/late-choose-contact-modal.tsx';
import { getIgnoreType } from './get-ignore-type.ts';
import { ConversationHistory, HistorySpinner } from './history/conversation-history.tsx';
import { ConversationInput } from './input/conversation-input.tsx';
import { JumpBadges } from './jump-badges.tsx';
import { CommunicationRequestBox, ConversationSuggestions, IgnorePanel } from './late-asides.ts';
import { Lightbox } from './lightbox/lightbox.tsx';
import { ConversationMentorBar } from './mentor-bar.tsx';

export interface ConversationBodyProps {
  conversation: Conversation;
  partner: Partner;
  isLoading: boolean;
  /**
   * Shows a spinner over the top of the history, apart from isLoading, which is passed to the
   * history itself.
   */
  isSeekingMessage: boolean;
  scrollToMessageId?: string;
  jump?: number;
  fetchMoreMessages: () => void;
  autoFocus?: boolean;
  /** Adds a margin to the quoted message in wide windows. */
  indentInput?: boolean;
  /**
   * Turns off the keyboard avoidance and the mentor bar, and is passed on to the input. False if
   * left out.
   */
  isInMiniChat?: boolean;
}

const LONGEST_IDLE_WAIT_MS = 1000;
/**
 * The zero minimum height lets the column get smaller than its content, so the history scrolls and
 * the input stays visible.
 */
const column = { display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 } as const;

/** The messages of a conversation with the input field. Used by the conversation screen and by the mini chat. */
export const ConversationBody = createInjectedComponent(
  {
    name: 'ConversationBody',
    model: ConversationBodyModel,
    inject: { users: $UserService, screen: $ScreenService },
    props: declareProps<ConversationBodyProps>(),
  },
  function ConversationBody({ model, users, screen, conversation, partner, isInMiniChat = false, ...props }) {
    const { conversationState: state, lightBoxSource, setLightBoxSource } = model;
    // Null until the list is mounted, hence the optional call in scrollToBottom.
    const list = useRef<Pick<DockedListHandle, 'scrollToBottom'>>(null);
    // Loads the forwarding dialog ahead of its first use without competing with the first render.
    // The returned value serves as the effect's cleanup.
    useEffect(() => runWhenIdle(ChooseContactModal.preload, LONGEST_IDLE_WAIT_MS), []);
    // Both heights start at 0 and change only when a child reports a new one. Nothing here resets
    // them, so a child that stops covering the history has to report 0.
    const [quoteHeight, setQuoteHeight] = useState(0);
    const [suggestionsHeight, setSuggestionsHeight] = useState(0);
    const context = useConversationContextValue(
      conversation.id,
      partner,
      users.currentUser,
      screen.isStackedLayout,
      model,
    );
    // Going to the bottom also counts as having seen the unread messages, even if the list isn't
    // mounted yet.
    const scrollToBottom = () => {
      list.current?.scrollToBottom();
      state.markUnreadAsSeen();
    };
    const handleMessageSent = () => {
      model.handleMessageSent();
      scrollToBottom();
    };
    const ignoreType = getIgnoreType(partner);
    // Both conditions are needed. Without them the input field is left out, while the history
    // stays readable.
    const canWrite = partner.canReceiveMessages && partner.isAllowedByContactFilter;
    const showStarterSuggestions = model.hasNoMessages && canWrite;
    // Starter suggestions need an empty conversation that the member can write in. Suggestions for
    // a selected message don't depend on that; the congratulate button of a nick change card opens
    // them this way.
    const hasSuggestions = showStarterSuggestions || state.selectedMessageIdForSuggestions !== undefined;
    // The quote and the suggestions cover the same lower edge, so the larger height counts, not
    // the sum: a 60 px quote and 48 px suggestions give 60.
    const coveredHeight = Math.max(quoteHeight, suggestionsHeight);
    // While a snap is open, the container ignores the pointer, so the conversation beneath can't
    // be pressed by accident. The badges are raised by the same covered height as the history's
    // margin, which keeps them above the quote and the suggestions. The lightbox is rendered
    // inside the context too, and closing it calls the setter without a source, which also drops a
    // chosen picture that wasn't sent.
    return (
      <ConversationContext value={context}>
        <KeyboardAvoidanceView
          enabled={!isInMiniChat}
          style={{ ...column, pointerEvents: model.isSnapOpen ? 'none' : undefined }}
        >
          <FlexCol position="relative" flex={1} minHeight={0}>
            <ConversationHistory
              conversationId={conversation.id}
              partner={partner}
              scrollToMessageId={props.scrollToMessageId}
              jump={props.jump}
              wasMessageSentRecently={model.wasMessageSentRecently}
              listRef={list}
              isLoading={props.isLoading}
              fetchMoreMessages={props.fetchMoreMessages}
              onScrollToBottomStateChange={isAtBottom => state.setScrolledToBottom(isAtBottom)}
              onQuote={model.quote}
              header={<CommunicationRequestBox conversation={conversation} />}
              footer={ignoreType && <IgnorePanel conversation={conversation} kind={ignoreType} />}
              marginBottom={coveredHeight}
            />
            {props.isSeekingMessage && (
              <Box position="absolute" insetX={0} top={0}>
                <HistorySpinner />
              </Box>
            )}
            {!isInMiniChat && <ConversationMentorBar partner={partner} hasNoMessages={model.hasNoMessages} />}
            <Box position="absolute" insetX={0} bottom={coveredHeight}>
              <JumpBadges model={model} scrollToBottom={scrollToBottom} />
            </Box>
            {hasSuggestions && (
              <Box position="absolute" insetX={0} bottom={0}>
                <ConversationSuggestions
                  conversationId={conversation.id}
                  partner={partner}
                  showStarterSuggestions={showStarterSuggestions}
                  onMessageSent={handleMessageSent}
                  onHeightChange={setSuggestionsHeight}
                />
              </Box>
            )}
          </FlexCol>
          {canWrite && (
            <ConversationInput
              conversationId={conversation.id}
              partner={partner}
              autoFocus={props.autoFocus ?? false}
              indent={props.indentInput ?? false}
              isInMiniChat={isInMiniChat}
              messageSent={handleMessageSent}
              setLightboxSrc={setLightBoxSource}
              onQuoteHeightChange={setQuoteHeight}
            />
          )}
          {lightBoxSource && <Lightbox source={lightBoxSource} onClose={() => setLightBoxSource()} />}
        </KeyboardAvoidanceView>
      </ConversationContext>
    );
  },
);

/**
 * Builds the context value and keeps the same object until one of its parts changes. The partner
 * and the member are taken apart into id and nick, so a new object with the same values doesn't
 * make the context's readers render again. The partner in the context therefore has nothing but
 * these two fields.
 */
function useConversationContextValue(
  conversationId: string,
  { id, nick }: Partner,
  activeUser: { readonly id: string; readonly nick: string } | undefined,
  isStackedLayout: boolean,
  { setLightBoxSource }: ConversationBodyModel,
) {
  const withProfiles = usePressWithService($ProfileNavigationService);
  // Without a current user both fields still get a string, so readers of the context need no check
  // for undefined.
  const { id: activeId = '', nick: activeNick = '' } = activeUser ?? {};
  return useMemo<ConversationContextValue>(
    () => ({
      conversationId,
      activeUser: { id: activeId, nick: activeNick },
      partner: { id, nick },
      isStackedLayout,
      // The profile service is reached through the loader hook at the time of the press, not while
      // rendering.
      openProfile: userId => withProfiles(profiles => profiles.showProfile(userId, 'Conversation')),
      setLightboxSource: setLightBoxSource,
    }),
    [conversationId, activeId, activeNick, id, nick, isStackedLayout, withProfiles, setLightBoxSource],
  );
}
