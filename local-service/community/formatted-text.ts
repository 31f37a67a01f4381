interface TextStyle {
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly color?: { readonly red: number; readonly green: number; readonly blue: number };
}

/** A part of a formatted text in the service's JSON format. */
export type TextPiece =
  | { readonly text: TextStyle & { readonly text: string } }
  | { readonly link: TextStyle & { readonly text: string; readonly href: string } }
  | { readonly smiley: { readonly json: string } }
  | { readonly list: { readonly items: readonly TextPiece[] } };

export const plain = (text: string, style: TextStyle = {}): TextPiece => ({
  text: { text, bold: false, italic: false, ...style },
});

export const link = (text: string, href: string, style: TextStyle = {}): TextPiece => ({
  link: { text, href, bold: false, italic: false, ...style },
});

/** Returns a formatted text as JSON, which is how it is sent in text fields. */
export function richText(...pieces: readonly (string | TextPiece)[]): string {
  const items = pieces.map(piece => (typeof piece === 'string' ? plain(piece) : piece));
  return JSON.stringify(items.length === 1 ? items[0] : { list: { items } });
}
