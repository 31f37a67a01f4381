import { print } from '@apollo/client/utilities';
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

  get completeText(): string {
    return this.text + this.fragments.map(textOf).join('');
  }
}

/** Returns the text to send to the service. Only documents that were changed in the meantime have to be printed. */
export function textOf(document: DocumentNode): string {
  return document instanceof GraphQlDocument ? document.completeText : print(document);
}
