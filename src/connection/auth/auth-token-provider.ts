/** Provides the token that a client's requests carry. */
export interface AuthTokenProvider {
  /** Undefined while there is no valid token. */
  readonly currentAuthToken: string | undefined;
  /** Waits for the token if it is still being fetched. */
  getOrRetrieveAuthToken(): Promise<string | undefined>;
}

export const AuthTokenProvider = {
  empty: { currentAuthToken: undefined, getOrRetrieveAuthToken: async () => undefined } as AuthTokenProvider,

  constant(token: string): AuthTokenProvider {
    return { currentAuthToken: undefined, getOrRetrieveAuthToken: async () => token };
  },
};
