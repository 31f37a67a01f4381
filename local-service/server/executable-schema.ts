import { readFileSync } from 'node:fs';
import { buildSchema, type GraphQLFieldResolver, type GraphQLSchema, isObjectType } from 'graphql';
import type { Community } from '../community/community.ts';
import type { Member } from '../community/member.ts';
import type { PushField } from '../community/pushes.ts';
import type { Fault } from './faults.ts';
import { refusedAnswer } from './refused-answer.ts';

/** The context of a request. */
export interface RequestContext {
  readonly community: Community;
  /** The member whose token was sent. A few operations can be used without one. */
  readonly viewer: Member;
  /** Identifies the member's client. Undefined if the request doesn't come from a specific client. */
  readonly session?: string;
  /** The URL at which the client reached the service. Links to pictures and pages begin with it. */
  readonly origin: string;
  /** The error that a test has requested for this operation. */
  readonly fault?: Fault;
}

/** Returns the value of a field. `source` is the result of the parent field. */
// biome-ignore lint/suspicious/noExplicitAny: each area declares its own types for records and arguments
export type Resolver = (source: any, args: any, context: RequestContext) => unknown;

/** The resolvers of one area, by type and field. Other fields are read from the record. */
export type Resolvers = Readonly<Record<string, Readonly<Record<string, Resolver>>>>;

export function createExecutableSchema(areas: readonly Resolvers[]): GraphQLSchema {
  const contract = new URL('../../src/connection/schema.graphql', import.meta.url);
  const schema = buildSchema(readFileSync(contract, 'utf8'));
  for (const [typeName, fields] of areas.flatMap(area => Object.entries(area))) {
    const type = schema.getType(typeName);
    for (const [name, resolve] of Object.entries(fields)) {
      const field = isObjectType(type) ? type.getFields()[name] : undefined;
      if (!field || field.resolve)
        throw new Error(`${typeName}.${name} ${field ? 'has two resolvers' : "isn't part of the contract"}`);
      field.resolve = resolve as GraphQLFieldResolver<unknown, RequestContext>;
    }
  }
  openNamespaces(schema);
  openSubscriptions(schema);
  return schema;
}

/**
 * Adds resolvers for namespaces such as `messenger` in `query { messenger {…} }`, which have no record. Also applies
 * the errors that tests have requested.
 */
function openNamespaces(schema: GraphQLSchema): void {
  for (const root of [schema.getQueryType(), schema.getMutationType()]) {
    for (const namespace of Object.values(root?.getFields() ?? {})) {
      namespace.resolve ??= () => ({});
      const type = schema.getType(String(namespace.type).replace('!', ''));
      for (const field of isObjectType(type) ? Object.values(type.getFields()) : []) {
        const { resolve } = field;
        if (!resolve) throw new Error(`${type}.${field.name} has no resolver`);
        field.resolve = (source, args, context: RequestContext, info) => {
          const { refusal, field: onlyField = field.name } = context.fault ?? {};
          return refusal === undefined || onlyField !== field.name
            ? resolve(source, args, context, info)
            : refusedAnswer(field.type, refusal);
        };
      }
    }
  }
}

function openSubscriptions(schema: GraphQLSchema): void {
  for (const field of Object.values(schema.getSubscriptionType()?.getFields() ?? {})) {
    field.subscribe = (_source, args, context: RequestContext) =>
      context.community.pushes.listen(field.name as PushField, {
        member: context.viewer,
        args,
        // Read on every access, because an open socket may receive a token with another session.
        get session() {
          return context.session;
        },
      });
    field.resolve = event => event;
  }
}
