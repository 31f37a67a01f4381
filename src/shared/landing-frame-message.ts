/** What a landing page inside the client's frame tells the client. */
export type LandingPageMessage =
  | {
      readonly type: 'login';
      readonly token: string;
      /** Absent after a login with one press: the page has only the token then. */
      readonly username?: string;
      readonly password?: string;
      /** Set for the first login after a registration. */
      readonly isNewMember?: boolean;
    }
  | { readonly type: 'login-local'; readonly nickname: string; readonly pwd: string }
  | { readonly type: 'analytics'; readonly params: { readonly content_type: string; readonly item_id: string } }
  | { readonly type: 'history-push'; readonly stepId: string };

/** What the client tells the landing page in its frame: the browser moved to one of the page's own steps. */
export interface LandingHistoryMessage {
  readonly type: 'popstate';
  readonly state: { readonly stepId: string };
}

/** Window messages between the client and the landing page in its frame. Both sides speak only to their own origin. */
export type LandingFrameMessage = LandingPageMessage | LandingHistoryMessage;
