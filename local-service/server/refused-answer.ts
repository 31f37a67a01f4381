/*
 * Derives an error value from the GraphQL type of a field, so a test can request a failure without
 * spelling it out. `errorOf` calls itself for the fields of unions and objects until it reaches an
 * enum, a string or a type without a known error.
 */
import { type GraphQLOutputType, getNamedType, isEnumType, isNonNullType, isObjectType, isUnionType } from 'graphql';

const usualErrors = ['INTERNAL', 'InternalError', 'FAILED', 'OTHER', 'ERROR'];

/** Returns the answer for a refused field. With `true`, it is the usual error of the field's type. */
export function refusedAnswer(type: GraphQLOutputType, refusal: unknown): unknown {
  return refusal === true ? errorOf(type) : refusal;
}

function errorOf(type: GraphQLOutputType): unknown {
  const named = getNamedType(type);
  if (isEnumType(named)) {
    const names = named.getValues().map(({ name }) => name);
    return usualErrors.find(name => names.includes(name)) ?? names[0];
  }
  if (isUnionType(named)) {
    const members = named.getTypes();
    const error =
      members.find(({ name }) => name === 'InternalError') ?? members.find(({ name }) => /Error$/.test(name));
    if (!error) return null;
    // Non-null fields must have a value, or execution would report an error of its own. Nullable
    // ones can be left out.
    const required = Object.values(error.getFields()).filter(field => isNonNullType(field.type));
    return { __typename: error.name, ...Object.fromEntries(required.map(field => [field.name, errorOf(field.type)])) };
  }
  if (isObjectType(named)) {
    const { error, errorResult, type: kind } = named.getFields();
    // An object gets just one field, the first of `error`, `errorResult` and `type` that it
    // declares.
    const field = error ?? errorResult ?? kind;
    return field ? { [field.name]: errorOf(field.type) } : null;
  }
  return named.name === 'String' ? 'INTERNAL' : null;
}
