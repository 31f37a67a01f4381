import { type Route, RouteViewState } from '#shell/views/route-view-state.ts';

export interface ConversationParams {
  readonly conversationId: string;
  /** The message at which the conversation opens. By default it opens at its end. */
  readonly scrollToMessageId?: string;
  /** Identifies the press that has opened this message. */
  readonly jump?: number;
  /** True to focus the input field. */
  readonly autoFocus?: boolean;
  /** True if leaving the conversation should lead back to the place from which it was opened instead of to the list. */
  readonly initialView?: boolean;
}

const isConversation = ({ path }: Route) => path === 'conversation';

/**
 * The messenger's state in the address. The address contains the id of the open conversation, not the name of the
 * screen.
 */
export class MessengerRouteViewState extends RouteViewState {
  override getPathItems(): readonly string[] {
    const { conversationId } = (this.topConversationRoute()?.params ?? {}) as Partial<ConversationParams>;
    if (conversationId) return [conversationId];
    return this.stack.length > 0 ? [] : this.pathItems;
  }

  override mapPathItemToRoute(conversationId: string): Route {
    return this.createRoute({ path: 'conversation', params: { conversationId } });
  }

  /** Opens a conversation instead of the current one. Keeps the route's key, so that the screen is reused. */
  withConversation(params: ConversationParams): this {
    const opened = this.createRoute({ path: 'conversation', params });
    const key = this.stack.find(isConversation)?.key ?? opened.key;
    return this.withStack([...this.stack.filter(route => !isConversation(route)), { ...opened, key }]);
  }

  /** Shows only the list of conversations. */
  withOverview(): this {
    return this.withStack([
      this.stack.find(({ path }) => path === 'overview') ?? this.createRoute({ path: 'overview' }),
    ]);
  }

  topConversationRoute(): Route | undefined {
    return this.stack.findLast(isConversation);
  }

  get openConversationId(): string | undefined {
    return (this.topConversationRoute()?.params as Partial<ConversationParams> | undefined)?.conversationId;
  }
}
