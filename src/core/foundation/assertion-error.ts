/** Raised for states that cannot occur and for misuse; stops in an attached debugger. */
export class AssertionError extends Error {
  constructor(text: string) {
    super(text);
    this.name = 'AssertionError';
    // biome-ignore lint/suspicious/noDebugger: a broken assumption is worth a look while somebody is looking
    debugger;
  }
}

export class UnexpectedStateError extends AssertionError {
  constructor() {
    super("Didn't expect to get here.");
  }
}

const unexpectedCaseText = (value: unknown) =>
  `Didn't expect to get here. Used discriminator: ${JSON.stringify(value)}`;

/** Ends an exhaustive case analysis: the compiler accepts only a value with no cases left. */
export function failUnexpectedCase(value: never): never {
  throw new AssertionError(unexpectedCaseText(value));
}

/** For cases that a newer service may add: says so and goes on. */
export function warnUnexpectedCase(value: never): void {
  console.warn(unexpectedCaseText(value));
}
