/** The answers that many fields share. */
export const success = { __typename: 'Success' };
export const internalError = { __typename: 'InternalError' };
export const notFoundError = { __typename: 'NotFoundError' };

/** Leaves out the type's name and whatever wasn't sent, so that the rest can be laid over a record. */
export function given<Input extends object>(input: Input): Partial<Input> {
  return Object.fromEntries(
    Object.entries(input).filter(([name, value]) => name !== '__typename' && value !== undefined && value !== null),
  ) as Partial<Input>;
}
