import { memberMemory } from '../storage/member-memory.ts';
import { limitMarks } from './limit-marks.ts';
import {
  FormattedTextLink,
  FormattedTextList,
  type FormattedTextNode,
  FormattedTextSmiley,
  FormattedTextSpan,
  type TextStyle,
} from './nodes.ts';
import { parseSmileyImageGroup } from './smiley-image-group.ts';

interface StyledJson {
  readonly text: string;
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly color?: { readonly red: number; readonly green: number; readonly blue: number };
}

/** A node in the service's JSON format. The first field that is set determines its type. */
interface NodeJson {
  readonly text?: StyledJson;
  readonly link?: StyledJson & { readonly href: string };
  readonly list?: { readonly items?: readonly NodeJson[] };
  readonly smiley?: { readonly json: string };
  readonly lineIndent?: boolean;
}

const UNKNOWN = 'Unknown formatted text';
const MAX_CACHED_TEXTS = 1000;
export const emptyText = new FormattedTextSpan('');
const parsedTexts = memberMemory(new Map<string, FormattedTextNode>());

/** Parses a text. Results are cached, so the same JSON usually returns the same nodes. */
export function fromJsonString(json: string): FormattedTextNode {
  const known = parsedTexts.get(json);
  if (known) return known;
  const node = fromJson(JSON.parse(json));
  if (parsedTexts.size > MAX_CACHED_TEXTS) parsedTexts.clear();
  parsedTexts.set(json, node);
  return node;
}

/** Parses a text by another member. Returns an empty text if it is missing or invalid. */
export function read(json: string | null | undefined): FormattedTextNode {
  try {
    return json ? fromJsonString(json) : emptyText;
  } catch {
    return emptyText;
  }
}

export function fromJson(json: NodeJson): FormattedTextNode {
  const { text, link, list, smiley } = json;
  if (text) return new FormattedTextSpan(limitMarks(asString(text.text)), styleOf(text, json));
  if (link) return new FormattedTextLink(asString(link.href), limitMarks(asString(link.text)), styleOf(link, json));
  if (list) return readList(list.items ?? []);
  if (smiley) {
    const group = parseSmileyImageGroup(smiley.json);
    return group ? new FormattedTextSmiley(group, Boolean(json.lineIndent)) : new FormattedTextSpan('');
  }
  throw new Error(UNKNOWN);
}

/** Checks the type, because components would fail with other values. */
function asString(value: unknown): string {
  if (typeof value !== 'string') throw new Error(UNKNOWN);
  return value;
}

function styleOf({ bold, italic, color }: StyledJson, { lineIndent }: NodeJson): TextStyle {
  return {
    bold,
    italic,
    indented: Boolean(lineIndent),
    color: color && `rgba(${color.red}, ${color.green}, ${color.blue}, 1)`,
  };
}

/** Combines neighbours with the same style, and unwraps a list with a single item. */
function readList(itemsJson: readonly NodeJson[]): FormattedTextNode {
  const items: FormattedTextNode[] = [];
  for (const itemJson of itemsJson) {
    const item = fromJson(itemJson);
    const before = items.at(-1);
    if (item.kind === 'Text' && before?.kind === 'Text' && isSameStyle(item.style, before.style)) {
      items[items.length - 1] = new FormattedTextSpan(limitMarks(before.text + item.text), before.style);
    } else items.push(item);
  }
  return items.length === 1 ? items[0]! : new FormattedTextList(items);
}

const isSameStyle = (a: TextStyle, b: TextStyle) =>
  a.bold === b.bold && a.italic === b.italic && a.indented === b.indented && a.color === b.color;
