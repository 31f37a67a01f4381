/** The service keeps to itself how a challenge is to be answered. A deployment that knows puts it here. */
export const answerChallenge = (_challenge: bigint, _nick: string): bigint | undefined => undefined;
