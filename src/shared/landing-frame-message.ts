/** A message from a landing page inside the client's frame to the client. */
export type LandingPageMessage =
  | {
      readonly type: 'login';
      readonly token: string;
      /** Undefined if a remembered member logs in with one press. The page only knows the token then. */
      readonly username?: string;
      readonly password?: string;
      /** True for the first login after a registration. */
      readonly isNewMember?: boolean;
    }
  | { readonly type: 'login-local'; readonly nickname: string; readonly pwd: string }
  | { readonly type: 'analytics'; readonly params: { readonly content_type: string; readonly item_id: string } }
  | { readonly type: 'history-push'; readonly stepId: string };

/** Tells the landing page that Back or Forward has led to one of its steps. */
export interface LandingHistoryMessage {
  readonly type: 'popstate';
  readonly state: { readonly stepId: string };
}

/** Window messages between the client and the landing page in its frame. Both sides only accept their own origin. */
export type LandingFrameMessage = LandingPageMessage | LandingHistoryMessage;
