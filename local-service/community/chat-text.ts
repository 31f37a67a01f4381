import { smileyOfCode } from '../areas/smileybox.ts';
import { link, plain, richText, type TextPiece } from './formatted-text.ts';

const special = /(:[^\s:]+:|https?:\/\/[^\s<>"]+[^\s<>".,!?)]|@[\p{L}\d_]+)/u;

/** What members type becomes a rich text: "#" breaks the line, smiley codes get their pictures, addresses a link. */
export function chatText(text: string): string {
  const pieces = text.replaceAll('#', '\n').split(special).filter(Boolean).map(asPiece);
  return richText(...(pieces.length > 0 ? pieces : ['']));
}

function asPiece(text: string): TextPiece {
  const smiley = smileyOfCode.get(text);
  if (smiley?.image.startsWith('{')) return JSON.parse(smiley.image);
  if (/^https?:/.test(text)) return link(text, text);
  if (/^@./.test(text)) return link(text.slice(1), `/w ${text.slice(1)}`, { bold: true });
  return plain(text);
}
