/** Where a client takes the token from that its requests carry. */
export interface AuthTokenProvider {
  /** The token at hand. */
  readonly currentAuthToken: string | undefined;
  /** Waits for one where there will be one. */
  getOrRetrieveAuthToken(): Promise<string | undefined>;
}

export const AuthTokenProvider = {
  empty: { currentAuthToken: undefined, getOrRetrieveAuthToken: async () => undefined } as AuthTokenProvider,

  constant(token: string): AuthTokenProvider {
    return { currentAuthToken: undefined, getOrRetrieveAuthToken: async () => token };
  },
};
