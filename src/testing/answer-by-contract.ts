import { readFileSync } from 'node:fs';
import type { ApolloLink } from '@apollo/client/link';
import {
  buildSchema,
  execute,
  type GraphQLFieldResolver,
  type GraphQLOutputType,
  isAbstractType,
  isEnumType,
  isLeafType,
  isListType,
  isNonNullType,
} from 'graphql';

const schema = buildSchema(readFileSync(new URL('../connection/schema.graphql', import.meta.url), 'utf8'));

const leaves: Readonly<Record<string, unknown>> = { Boolean: false, Int: 0, Float: 0 };

/** Returns the smallest value that the schema allows. */
function emptyOf(type: GraphQLOutputType): unknown {
  if (!isNonNullType(type)) return null;
  const inner = type.ofType;
  if (isListType(inner)) return [];
  if (isEnumType(inner)) return inner.getValues()[0]?.value;
  return isLeafType(inner) ? (leaves[inner.name] ?? '') : {};
}

const readField: GraphQLFieldResolver<Record<string, unknown>, unknown> = (source, _args, _context, info) =>
  source[info.fieldName] ?? emptyOf(info.returnType);

/** Completes an answer of which the test gives only some fields. Members of unions need their `__typename`. */
export async function answerByContract(
  { query, variables }: ApolloLink.Operation,
  root: object,
): Promise<ApolloLink.Result> {
  const answer = await execute({
    schema,
    document: query,
    rootValue: root,
    variableValues: variables,
    fieldResolver: readField,
    typeResolver: ({ __typename }, _context, _info, type) =>
      __typename ?? (isAbstractType(type) ? schema.getPossibleTypes(type)[0]!.name : undefined),
  });
  // The executor creates records without a prototype, which assertions would treat as a difference.
  return JSON.parse(JSON.stringify(answer));
}
