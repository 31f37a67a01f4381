import { FormattedText } from '#core/formatted-text/formatted-text.ts';

/** Nothing when the service sent what can't be read: the smiley's code stands in then. */
export function readSmileyPicture(image: string): FormattedText | undefined {
  try {
    return FormattedText.fromJsonString(image);
  } catch {
    console.error(`Illegal smiley image value ${image}`);
    return undefined;
  }
}
