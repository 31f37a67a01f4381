import { readFileSync } from 'node:fs';
import { buildSchema, type GraphQLFieldResolver, type GraphQLSchema, isObjectType } from 'graphql';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import type { PushField } from '../community/pushes.ts';
import type { Fault } from './faults.ts';
import { refusedAnswer } from './refused-answer.ts';

/** Who asks, and what for. */
export interface Asking {
  readonly community: Community;
  /** Whose token came along. Only the few operations that are open to everybody are asked without one. */
  readonly viewer: Member;
  /** Which of the member's clients it is. Nobody's particular one if it is missing. */
  readonly session?: string;
  /** The address the client came by: pictures and pages are linked with it. */
  readonly origin: string;
  /** What a test wants to go wrong. */
  readonly fault?: Fault;
}

/** Answers one field. The source is the record that the parent field gave. */
// biome-ignore lint/suspicious/noExplicitAny: each area names the records and arguments it takes
export type Resolver = (source: any, args: any, asking: Asking) => unknown;

/** The answers of one area: by type, then by field. Fields without one are read from the record. */
export type Resolvers = Readonly<Record<string, Readonly<Record<string, Resolver>>>>;

export function createExecutableSchema(areas: readonly Resolvers[]): GraphQLSchema {
  const contract = new URL('../../src/connection/schema.graphql', import.meta.url);
  const schema = buildSchema(readFileSync(contract, 'utf8'));
  for (const [typeName, fields] of areas.flatMap(area => Object.entries(area))) {
    const type = schema.getType(typeName);
    for (const [name, resolve] of Object.entries(fields)) {
      const field = isObjectType(type) ? type.getFields()[name] : undefined;
      if (!field || field.resolve) throw new Error(`${typeName}.${name} is ${field ? 'answered twice' : 'unknown'}`);
      field.resolve = resolve as GraphQLFieldResolver<unknown, Asking>;
    }
  }
  openNamespaces(schema);
  openSubscriptions(schema);
  return schema;
}

/** The fields below `query { messenger {…} }` have no record of their own, and a test may ask to have them refused. */
function openNamespaces(schema: GraphQLSchema): void {
  for (const root of [schema.getQueryType(), schema.getMutationType()]) {
    for (const namespace of Object.values(root?.getFields() ?? {})) {
      namespace.resolve ??= () => ({});
      const type = schema.getType(String(namespace.type).replace('!', ''));
      for (const field of isObjectType(type) ? Object.values(type.getFields()) : []) {
        const { resolve } = field;
        if (!resolve) throw new Error(`${type}.${field.name} has no answer`);
        field.resolve = (source, args, asking: Asking, info) => {
          const { refusal, field: onlyField = field.name } = asking.fault ?? {};
          return refusal === undefined || onlyField !== field.name
            ? resolve(source, args, asking, info)
            : refusedAnswer(field.type, refusal);
        };
      }
    }
  }
}

function openSubscriptions(schema: GraphQLSchema): void {
  for (const field of Object.values(schema.getSubscriptionType()?.getFields() ?? {})) {
    field.subscribe = (_source, args, asking: Asking) =>
      asking.community.pushes.listen(field.name as PushField, {
        member: asking.viewer,
        args,
        // An open socket may get the token of another session.
        get session() {
          return asking.session;
        },
      });
    field.resolve = event => event;
  }
}
