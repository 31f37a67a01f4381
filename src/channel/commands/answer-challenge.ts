/** How a challenge is answered isn't public. Deployments that know it replace this function. */
export const answerChallenge = (_challenge: bigint, _nick: string): bigint | undefined => undefined;
