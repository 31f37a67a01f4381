import { FormattedTextLink, FormattedTextList, type FormattedTextNode, FormattedTextSpan } from './nodes.ts';

/** A smiley takes about as much room as this many letters. */
const SMILEY_LENGTH = 20;

/** The start of a text, for places with little room. Without a length it stays whole. */
export function shortenFormattedText(node: FormattedTextNode, maxTextLength?: number): FormattedTextNode {
  if (!maxTextLength) return node;
  switch (node.kind) {
    case 'Text':
      return new FormattedTextSpan(cut(node.text, maxTextLength), node.style);
    case 'Link':
      return new FormattedTextLink(node.href, cut(node.text, maxTextLength), node.style);
    case 'Smiley':
      return node;
    case 'List':
      return shortenList(node, maxTextLength);
  }
}

function cut(text: string, length: number): string {
  if (text.length <= length) return text;
  // Half of an emoji would be left as a question mark.
  return `${text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')}...`;
}

/** Items stay whole; the list ends after the one that passes the limit. */
function shortenList(list: FormattedTextList, maxTextLength: number): FormattedTextList {
  let length = 0;

  function shorten({ items }: FormattedTextList): FormattedTextList {
    const kept: FormattedTextNode[] = [];
    for (const item of items) {
      if (length > maxTextLength) break;
      if (item.kind === 'List') kept.push(shorten(item));
      else {
        kept.push(item);
        length += item.kind === 'Smiley' ? SMILEY_LENGTH : item.text.length;
      }
    }
    return new FormattedTextList(kept);
  }

  return shorten(list);
}
