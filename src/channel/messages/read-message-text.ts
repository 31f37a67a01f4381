import { FormattedText } from '#core/formatted-text/formatted-text.ts';

/** One text that can't be read must not silence the channel. */
export function readMessageText(json: string): FormattedText {
  try {
    return FormattedText.fromJsonString(json);
  } catch {
    return FormattedText.empty;
  }
}
