import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';

/** The service's own words: rich text as JSON, though a plain text must not cost the member the screen. */
export function RefusalText({ text }: { readonly text: string }) {
  return <FormattedTextView text={read(text)} />;
}

function read(text: string): FormattedText {
  try {
    return FormattedText.fromJsonString(text);
  } catch (error) {
    return error instanceof SyntaxError ? new FormattedTextSpan(text) : FormattedText.empty;
  }
}
