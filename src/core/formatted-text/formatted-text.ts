import { emptyText, fromJson, fromJsonString, read } from './from-json.ts';
import {
  FormattedTextLink,
  FormattedTextList,
  type FormattedTextNode,
  FormattedTextSmiley,
  FormattedTextSpan,
} from './nodes.ts';

/** The formatted text of messages, notices and profiles. */
export type FormattedText = FormattedTextNode;

const nodeClasses = [FormattedTextSpan, FormattedTextLink, FormattedTextList, FormattedTextSmiley];

function asText(node: FormattedText, smileyAsPlaceholder = true): string {
  switch (node.kind) {
    case 'Text':
    case 'Link':
      return node.text;
    case 'Smiley':
      return smileyAsPlaceholder ? '[Smiley]' : '';
    case 'List':
      return node.items.map(item => asText(item, smileyAsPlaceholder)).join('');
  }
}

export const FormattedText = {
  /** Returns an empty text instead of throwing if the JSON is invalid. Use this for texts by other members. */
  read,
  /** Throws if the JSON isn't a formatted text. */
  fromJsonString,
  fromJson,
  asText,
  getFirstLine: (node: FormattedText): string => asText(node).split('\n', 1)[0]!,
  isEmpty: (node: FormattedText): boolean => asText(node) === '',
  isFormattedText: (value: unknown): value is FormattedText =>
    nodeClasses.some(nodeClass => value instanceof nodeClass),
  empty: emptyText as FormattedText,
};
