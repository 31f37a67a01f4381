import { FormattedText } from '#core/formatted-text/formatted-text.ts';

/** Returns undefined if the service sent invalid data. The smiley's code is shown instead. */
export function readSmileyPicture(image: string): FormattedText | undefined {
  try {
    return FormattedText.fromJsonString(image);
  } catch {
    console.error(`Illegal smiley image value ${image}`);
    return undefined;
  }
}
