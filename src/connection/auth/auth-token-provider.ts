/** Provides the token for a client's requests. */
export interface AuthTokenProvider {
  /** Undefined while there is no valid token. */
  readonly currentAuthToken: string | undefined;
  /** Resolves to the token, which may have to be requested first. */
  getOrRetrieveAuthToken(): Promise<string | undefined>;
}

export const AuthTokenProvider = {
  empty: { currentAuthToken: undefined, getOrRetrieveAuthToken: async () => undefined } as AuthTokenProvider,

  constant(token: string): AuthTokenProvider {
    return { currentAuthToken: undefined, getOrRetrieveAuthToken: async () => token };
  },
};
