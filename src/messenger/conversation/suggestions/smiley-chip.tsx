import { FormattedText } from '#core/formatted-text/formatted-text.ts';
import { FormattedTextView } from '#ui/formatted-text/formatted-text-view.tsx';
import { SuggestionChip } from '#ui/overlays/suggestion-bar.tsx';

/** A button that sends a smiley. */
export function SmileyChip({ smiley, onPress }: { smiley: { readonly image: string }; onPress: () => void }) {
  return (
    <SuggestionChip onPress={onPress}>
      <FormattedTextView text={FormattedText.read(smiley.image)} disableLinks />
    </SuggestionChip>
  );
}
