/*
 * Builds the node tree for rich text, with a doc at the root, blocks below it and text nodes as
 * leaves. Modules that import document hide the browser's global of that name.
 */
import type { RichTextNode } from '../common/render-rich-text.ts';

/** Helpers for writing the site's documents. */
export const document = (...content: RichTextNode[]): RichTextNode => ({ type: 'doc', content });

/**
 * Strings become text nodes, finished nodes such as links pass through unchanged, which lets
 * callers mix both in one paragraph.
 */
const asNodes = (parts: (string | RichTextNode)[]) =>
  parts.map(part => (typeof part === 'string' ? { type: 'text', text: part } : part));

export const heading = (text: string): RichTextNode => ({
  type: 'heading',
  attrs: { level: 2 },
  content: asNodes([text]),
});

export const paragraph = (...parts: (string | RichTextNode)[]): RichTextNode => ({
  type: 'paragraph',
  content: asNodes(parts),
});

export const bold = (text: string): RichTextNode => ({ type: 'text', text, marks: [{ type: 'bold' }] });

/**
 * Links open in a new tab, so visitors keep the page they are on, for example a half-finished
 * registration.
 */
export const link = (text: string, href: string): RichTextNode => ({
  type: 'text',
  text,
  marks: [{ type: 'link', attrs: { href, target: '_blank' } }],
});
