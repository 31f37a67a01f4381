import { smileyOfCode } from '../areas/smileybox.ts';
import { link, plain, richText, type TextPiece } from './formatted-text.ts';

/** Mentions are sent in braces: `{@Basti}` is a member, `{^Flirt}` a channel. */
const special = /(\{[@^][^{}]+\}|:[^\s:]+:|https?:\/\/[^\s<>"]+[^\s<>".,!?)])/u;

/** Converts typed text to formatted text: "#" becomes a line break, smiley codes become pictures, URLs become links. */
export function chatText(text: string): string {
  return richText(...chatPieces(text));
}

export function chatPieces(text: string): (string | TextPiece)[] {
  const pieces = text.replaceAll('#', '\n').split(special).filter(Boolean).map(asPiece);
  return pieces.length > 0 ? pieces : [''];
}

function asPiece(text: string): TextPiece {
  const smiley = smileyOfCode.get(text);
  if (smiley?.image.startsWith('{')) return JSON.parse(smiley.image);
  if (/^https?:/.test(text)) return link(text, text);
  const [, kind, name = ''] = /^\{([@^])(.+)\}$/s.exec(text) ?? [];
  if (kind === '@') return memberLink(name, `@${name}`);
  return kind ? link(`#${name}`, `/go ${name}`, { bold: true }) : plain(text);
}

export const memberLink = (nick: string, text = nick) => link(text, `/w ${nick}`, { bold: true });
