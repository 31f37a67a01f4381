import { type ReplaceValues, type RichTextNode, renderRichText } from './render-rich-text.ts';
import './rich-text.css';

interface RichTextRenderProps {
  block: { text: RichTextNode | readonly RichTextNode[] };
  className?: string;
  replaceValues?: ReplaceValues;
}

/** Shows a document written by the site's editors. */
export function RichTextRender({ block, className = '', replaceValues }: RichTextRenderProps) {
  const html = renderRichText(block.text, replaceValues);
  // biome-ignore lint/security/noDangerouslySetInnerHtml: the documents come from the site's editors, and members' texts in them are escaped.
  return <div class={className || 'text-center'} dangerouslySetInnerHTML={{ __html: html }} />;
}
