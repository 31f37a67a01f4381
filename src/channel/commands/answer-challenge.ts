/**
 * Returns the answer to a challenge of the service. The algorithm isn't public, so deployments that know it replace
 * this function.
 */
export const answerChallenge = (_challenge: bigint, _nick: string): bigint | undefined => undefined;
