import { type DefinitionNode, type DocumentNode, Kind, parse } from 'graphql';

/**
 * A document that is parsed when it is first used. Most documents aren't needed during a visit, and their texts are
 * much shorter than their syntax trees.
 */
export class GraphQlDocument implements DocumentNode {
  readonly kind = Kind.DOCUMENT;
  private parsed: readonly DefinitionNode[] | undefined;

  constructor(
    private readonly text: string,
    private readonly fragments: readonly DocumentNode[],
  ) {}

  get definitions(): readonly DefinitionNode[] {
    this.parsed ??= [
      ...parse(this.text, { noLocation: true }).definitions,
      ...this.fragments.flatMap(({ definitions }) => definitions),
    ];
    return this.parsed;
  }
}
