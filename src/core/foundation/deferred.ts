/** A promise that is resolved or rejected from outside. Its state can be read synchronously. */
export class Deferred<T = void> {
  readonly promise: Promise<T>;
  state: 'none' | 'resolved' | 'rejected' = 'none';
  value: T | undefined;

  private settleResolve!: (value: T) => void;
  private settleReject!: (reason: unknown) => void;

  constructor() {
    this.promise = new Promise((resolve, reject) => {
      this.settleResolve = resolve;
      this.settleReject = reject;
    });
  }

  resolve = (value: T): void => {
    this.state = 'resolved';
    this.value = value;
    this.settleResolve(value);
  };

  reject = (reason?: unknown): void => {
    this.state = 'rejected';
    this.settleReject(reason);
  };
}
