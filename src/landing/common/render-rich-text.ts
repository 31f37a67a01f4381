interface RichTextMark {
  type: string;
  attrs?: { href?: string; target?: string };
}

/** A document written by the site's editors: a tree of blocks with texts as leaves. */
export interface RichTextNode {
  type: string;
  text?: string;
  marks?: RichTextMark[];
  attrs?: { level?: number };
  content?: RichTextNode[];
}

/** Values for the placeholders {KEY} in a document's texts. */
export type ReplaceValues = Record<string, string | null | undefined>;

const markElements: Record<string, string> = {
  strong: 'strong',
  em: 'em',
  code: 'code',
  underline: 'u',
  strike: 's',
  italic: 'i',
  bold: 'b',
};
const characterReferences: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/**
 * Returns a document's HTML. The editors' texts and links are inserted unchanged and may contain markup. The replaced
 * values come from members and are escaped.
 */
export function renderRichText(document: RichTextNode | readonly RichTextNode[], values: ReplaceValues = {}): string {
  if (Array.isArray(document)) return document.map(node => renderRichText(node, values)).join('');
  const { type, text, marks, attrs, content } = document as RichTextNode;
  if (type === 'hard_break') return '<br>';
  if (text) return marks?.[0] ? renderMarked(text, marks[0]) : fillIn(text, values);
  if (!content) return '';
  const inner = renderRichText(content, values);
  const element = type === 'heading' ? `h${attrs?.level}` : type === 'paragraph' && 'p';
  return element ? `<${element} class="rich-text">${inner}</${element}>` : inner;
}

function renderMarked(text: string, { type, attrs }: RichTextMark) {
  if (type === 'link') {
    return `<a target="${attrs?.target ?? '_blank'}" href="${attrs?.href}" class="rich-text">${text}</a>`;
  }
  const element = markElements[type];
  return element ? `<${element}>${text}</${element}>` : text;
}

function fillIn(text: string, values: ReplaceValues) {
  return Object.entries(values).reduce(
    (filled, [key, value]) =>
      filled.replace(`{${key}}`, () => (value ?? '').replace(/[&<>"']/g, character => characterReferences[character]!)),
    text,
  );
}
