/** Thrown for impossible states and incorrect use. Pauses an attached debugger. */
export class AssertionError extends Error {
  constructor(text: string) {
    super(text);
    this.name = 'AssertionError';
    // biome-ignore lint/suspicious/noDebugger: only has an effect while a debugger is attached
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

/** For the default case of a `switch`. The compiler reports an error if a case is missing. */
export function failUnexpectedCase(value: never): never {
  throw new AssertionError(unexpectedCaseText(value));
}

/** Like `failUnexpectedCase`, but only logs a warning. For values that a newer version of the service may add. */
export function warnUnexpectedCase(value: never): void {
  console.warn(unexpectedCaseText(value));
}
