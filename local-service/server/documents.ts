/*
 * Turns the text of a GraphQL request into a parsed document with its validation errors and
 * requested fields. `read` parses a text only when the map doesn't hold it yet, so equal texts
 * share one result. A syntax error is thrown and leaves nothing in the map, while validation
 * errors are part of the result.
 */
import { type DocumentNode, type GraphQLError, type GraphQLSchema, Kind, parse, validate } from 'graphql';

export interface KnownDocument {
  readonly document: DocumentNode;
  readonly name: string;
  readonly errors: readonly GraphQLError[];
  /** The requested fields, for example "login.refreshSession". */
  readonly fields: readonly string[];
}

/**
 * Parses and validates GraphQL documents. Results are cached, because clients send the same documents again and again.
 */
export class Documents {
  private readonly known = new Map<string, KnownDocument>();

  constructor(private readonly schema: GraphQLSchema) {}

  read(text: string): KnownDocument {
    const known = this.known.get(text) ?? this.parse(text);
    this.known.set(text, known);
    return known;
  }

  private parse(text: string): KnownDocument {
    const document = parse(text, { noLocation: true });
    const operations = document.definitions.filter(definition => definition.kind === Kind.OPERATION_DEFINITION);
    const fields = operations.flatMap(({ selectionSet }) =>
      selectionSet.selections.flatMap(namespace => {
        // A fragment isn't followed here. The "?" equals no real field name, so the token check in
        // `GraphqlApi` can't mistake it for a field with relaxed rules.
        if (namespace.kind !== Kind.FIELD) return ['?'];
        const below = namespace.selectionSet?.selections ?? [];
        const names = below.map(field => (field.kind === Kind.FIELD ? field.name.value : '?'));
        return names.filter(name => name !== '__typename').map(name => `${namespace.name.value}.${name}`);
      }),
    );
    return { document, name: operations[0]?.name?.value ?? '', errors: validate(this.schema, document), fields };
  }
}
