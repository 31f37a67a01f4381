import { type Route, RouteViewState } from '#shell/views/route-view-state.ts';

export interface ConversationParams {
  readonly conversationId: string;
  /** Opens there, and not at the end. */
  readonly scrollToMessageId?: string;
  /** The press that leads to that message. */
  readonly jump?: number;
  /** The member wants to write at once. */
  readonly autoFocus?: boolean;
  /** Whoever leaves it wants to go back to where the conversation was opened from, and not to the list. */
  readonly initialView?: boolean;
}

const isConversation = ({ path }: Route) => path === 'conversation';

/** The address names the conversation that is open, not the screen. */
export class MessengerRouteViewState extends RouteViewState {
  override getPathItems(): readonly string[] {
    const { conversationId } = (this.topConversationRoute()?.params ?? {}) as Partial<ConversationParams>;
    if (conversationId) return [conversationId];
    return this.stack.length > 0 ? [] : this.pathItems;
  }

  override mapPathItemToRoute(conversationId: string): Route {
    return this.createRoute({ path: 'conversation', params: { conversationId } });
  }

  /** One conversation is open at a time. It keeps the key of the one before, and with it the screen. */
  withConversation(params: ConversationParams): this {
    const opened = this.createRoute({ path: 'conversation', params });
    const key = this.stack.find(isConversation)?.key ?? opened.key;
    return this.withStack([...this.stack.filter(route => !isConversation(route)), { ...opened, key }]);
  }

  /** Only the list of conversations. */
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
