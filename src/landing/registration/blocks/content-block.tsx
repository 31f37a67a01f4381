/*
 * Renders a configured rich text with the visitor's nickname filled in, taken from the
 * registration data, so it follows changes of that answer.
 */
import { RichTextRender } from '../../common/rich-text.tsx';
import { useCell } from '../../common/use-cell.ts';
import type { BlockProps } from '../block-props.ts';
import type { ContentBlock } from '../configuration.ts';
import { registrationStore } from '../registration-store.ts';

export function Content({ block }: BlockProps<ContentBlock>) {
  const { nickname } = useCell(registrationStore.data);
  // Many on-screen keyboards add a space after each word.
  return <RichTextRender block={block} replaceValues={{ NICKNAME: nickname?.trim() }} />;
}
