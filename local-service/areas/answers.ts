/** Results that many fields return. */
export const success = { __typename: 'Success' };
export const internalError = { __typename: 'InternalError' };
export const notFoundError = { __typename: 'NotFoundError' };

/** Returns the fields that were actually sent, without the type's name, so that they can be merged into a record. */
export function given<Input extends object>(input: Input): Partial<Input> {
  return Object.fromEntries(
    Object.entries(input).filter(([name, value]) => name !== '__typename' && value !== undefined && value !== null),
  ) as Partial<Input>;
}
