import type { ImageGroup } from './smiley-image-group.ts';

export interface TextStyle {
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly indented?: boolean;
  /** A CSS colour. */
  readonly color?: string;
  /** How much a text of our own stands out. Texts of the service have colours instead. */
  readonly state?: 'primary' | 'secondary' | 'tertiary' | 'disabled' | 'highlighted' | 'success' | 'danger';
}

const plain: TextStyle = { bold: false, italic: false };

/** Nodes are shared between all places that show the same text: never change one. */
export type FormattedTextNode = FormattedTextSpan | FormattedTextLink | FormattedTextList | FormattedTextSmiley;

export class FormattedTextSpan {
  readonly kind = 'Text';

  constructor(
    readonly text: string,
    readonly style: TextStyle = plain,
  ) {}
}

export class FormattedTextLink {
  readonly kind = 'Link';

  constructor(
    /** An address, or a slash command. */
    readonly href: string,
    readonly text: string,
    readonly style: TextStyle = plain,
  ) {}
}

export class FormattedTextList {
  readonly kind = 'List';
  /** Looks at the direct items only. */
  readonly meta: { readonly containsImages: boolean };

  constructor(readonly items: readonly FormattedTextNode[]) {
    this.meta = { containsImages: items.some(item => item.kind === 'Smiley') };
  }
}

export class FormattedTextSmiley {
  readonly kind = 'Smiley';

  constructor(
    readonly data: ImageGroup,
    readonly indented = false,
  ) {}
}
