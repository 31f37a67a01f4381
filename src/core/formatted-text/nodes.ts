import type { ImageGroup } from './smiley-image-group.ts';

export interface TextStyle {
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly indented?: boolean;
  /** A CSS colour. */
  readonly color?: string;
  /** Emphasis for texts that the client creates itself. Texts from the service use `color` instead. */
  readonly state?: 'primary' | 'secondary' | 'tertiary' | 'disabled' | 'highlighted' | 'success' | 'danger';
}

const plain: TextStyle = { bold: false, italic: false };

/** A node of a formatted text. Nodes are cached and shared, so they must never be changed. */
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
    /** A URL or a slash command. */
    readonly href: string,
    readonly text: string,
    readonly style: TextStyle = plain,
  ) {}
}

export class FormattedTextList {
  readonly kind = 'List';
  /** Describes the direct items, not the nested ones. */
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
