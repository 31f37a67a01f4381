import { FormattedTextLink, FormattedTextList, type FormattedTextNode, FormattedTextSpan } from './nodes.ts';

/** The width of a smiley, measured in letters. */
const SMILEY_LENGTH = 20;

/** Returns the beginning of a text. Without a maximum length, the whole text is returned. */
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
  // Removes half of an emoji at the end, which would be shown as a question mark.
  return `${text.slice(0, length).replace(/[\uD800-\uDBFF]$/, '')}...`;
}

/** Shortens a list after the item that exceeds the limit. Items aren't cut. */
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
