import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextSpan } from '#core/formatted-text/nodes.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';

/** Shows the service's explanation, which is a formatted text as JSON. Invalid JSON is ignored. */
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
