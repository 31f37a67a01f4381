import type { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextDisplayWithCommandHandling } from '#shell/commands/formatted-text-display-with-command-handling.tsx';
import type { Color } from '#ui/theme/color-variable.ts';

/** The style of links, which depends on where the message is shown. */
export interface LinkLooks {
  getHighlightedLinkColor?: (text: string, href: string) => Color | undefined;
  readonly forceBoldLinks?: boolean;
}

const selectable = { selectable: true };

/** The text of a message. */
export function OriginalMessage({ text, ...looks }: LinkLooks & { text: FormattedText }) {
  return <FormattedTextDisplayWithCommandHandling text={text} textProps={selectable} {...looks} />;
}
