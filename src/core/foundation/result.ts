/*
 * Carries the outcome of an operation as a value, so that failures travel through `map`, `flatMap`
 * and the selectors instead of being thrown. These steps run their callback only on data and hand
 * an existing error on untouched; `match` or one of the unwrap methods ends the chain.
 * `ResultPromise` wraps a promise of such a result and leaves the choice between data and error to
 * it.
 */
import { AssertionError } from './assertion-error.ts';

/**
 * An answer can be given directly or computed from the value. A function is taken as the second
 * form, so an answer that is itself a function has to be returned by another one.
 */
type Handler<TValue, TAnswer> = ((value: TValue) => TAnswer) | TAnswer;
type Present<T> = Exclude<T, null | undefined | false>;

/** Either data or an error. Immutable. */
export class Result<TData, TError = undefined> {
  private constructor(
    readonly kind: 'ok' | 'error',
    readonly value: TData | TError,
  ) {}

  static ok<TData>(data: TData): Result<TData, never> {
    return new Result<TData, never>('ok', data);
  }

  static error<TError>(error: TError): Result<never, TError> {
    return new Result<never, TError>('error', error);
  }

  isOk(): this is { readonly kind: 'ok'; readonly value: TData } {
    return this.kind === 'ok';
  }

  isError(): this is { readonly kind: 'error'; readonly value: TError } {
    return this.kind === 'error';
  }

  match<TOk, TErr>(handlers: { ok: Handler<TData, TOk>; error: Handler<TError, TErr> }): TOk | TErr {
    const handler = handlers[this.kind] as Handler<unknown, TOk | TErr>;
    return typeof handler === 'function' ? (handler as (value: unknown) => TOk | TErr)(this.value) : handler;
  }

  /**
   * Only for callers that have ruled out an error: otherwise it throws an `AssertionError` that
   * doesn't contain the stored error.
   */
  unwrap(): TData {
    if (this.kind === 'ok') return this.value as TData;
    throw new AssertionError('Could not unwrap result.');
  }

  unwrapError(): TError {
    if (this.kind === 'error') return this.value as TError;
    throw new AssertionError('Could not unwrap error.');
  }

  map<TNext>(toNext: (data: TData) => TNext): Result<TNext, TError> {
    return this.kind === 'ok' ? Result.ok(toNext(this.value as TData)) : this.passError();
  }

  /**
   * Unlike `map`, doesn't wrap what the callback returns, so a step that can fail adds its own
   * error type to the union.
   */
  flatMap<TNext, TNextError>(toNext: (data: TData) => Result<TNext, TNextError>): Result<TNext, TError | TNextError> {
    return this.kind === 'ok' ? toNext(this.value as TData) : this.passError();
  }

  select<TKey extends keyof TData>(key: TKey): Result<TData[TKey], TError> {
    return this.map(data => data[key]);
  }

  /** Converts data that contains an error to an error result. Returns other results unchanged. */
  selectError<TFound>(find: (data: TData) => TFound): Result<TData, TError | Present<TFound>>;
  selectError<TKey extends keyof TData>(key: TKey): Result<TData, TError | Present<TData[TKey]>>;
  selectError(find: keyof TData | ((data: TData) => unknown)): Result<TData, unknown> {
    if (this.kind === 'error') return this;
    const data = this.value as TData;
    // Null or undefined data has no member to read: `?.` then gives undefined, so the result stays
    // as it is.
    const found = typeof find === 'function' ? find(data) : data?.[find];
    return isPresent(found) ? Result.error(found) : this;
  }

  /** Like `selectError`, but wraps the error as `{ kind }`, which is the format of the client's own errors. */
  selectErrorKind<TKey extends keyof TData>(key: TKey): Result<TData, TError | { kind: Present<TData[TKey]> }> {
    if (this.kind === 'error') return this as Result<TData, TError>;
    const found = (this.value as TData)?.[key];
    return isPresent(found) ? Result.error({ kind: found as Present<TData[TKey]> }) : this;
  }

  /**
   * Returns the same object under another data type, which holds because an error result contains
   * no data.
   */
  private passError(): Result<never, TError> {
    return this as unknown as Result<never, TError>;
  }
}

/**
 * Zero counts as present, so `{ code: 0 }` with the key `code` becomes an error result, while `{
 * code: false }` stays data.
 */
const isPresent = (value: unknown) => value !== undefined && value !== null && value !== false;

/**
 * Works without its class, because `ok` refers to `Result` by name and not through `this`.
 */
export const okResult = Result.ok;

export function errorResult(): Result<never, undefined>;
export function errorResult<TError>(error: TError): Result<never, TError>;
export function errorResult(error?: unknown) {
  return Result.error(error);
}

/** A promise of a result, with separate methods for data and errors. */
export class ResultPromise<TData, TError = undefined> implements PromiseLike<Result<TData, TError>> {
  constructor(private readonly promise: Promise<Result<TData, TError>>) {}

  // biome-ignore lint/suspicious/noThenProperty: it can be awaited like a promise
  then<TNext = Result<TData, TError>, TFailed = never>(
    onResult?: ((result: Result<TData, TError>) => TNext | PromiseLike<TNext>) | null,
    onRejected?: ((reason: unknown) => TFailed | PromiseLike<TFailed>) | null,
  ): Promise<TNext | TFailed> {
    return this.promise.then(onResult, onRejected);
  }

  /**
   * The handler runs asynchronously, even if the result is already there, and not at all for an
   * error.
   */
  onOk(handle: (data: TData) => void): void {
    this.promise.then(result => {
      if (result.isOk()) handle(result.value);
    });
  }

  onErr(handle: (error: TError) => void): void {
    this.promise.then(result => {
      if (result.isError()) handle(result.value);
    });
  }

  match<TOk, TErr>(handlers: { ok: Handler<TData, TOk>; error: Handler<TError, TErr> }): Promise<TOk | TErr> {
    return this.promise.then(result => result.match(handlers));
  }
}
