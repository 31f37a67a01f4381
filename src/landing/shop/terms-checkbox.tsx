import { fillPlaceholder } from '../common/fill-placeholder.ts';
import { Text } from '../common/text.tsx';
import type { ShopData } from './shop-data.ts';

/** The terms stand at the end of the page; the link in the sentence leads there and ticks nothing. */
export function TermsCheckbox({ data }: { data: ShopData }) {
  const link = `<button type="button" class="agb-button">${data.agbLabel}</button>`;
  const termsAcceptText = fillPlaceholder(data.agbAcceptLabel, 'agbLink', link);

  function showTerms(event: MouseEvent) {
    if (!(event.target as Element).closest('.agb-button')) return;
    event.preventDefault();
    document.getElementById('agb')?.scrollIntoView({ behavior: 'smooth' });
  }

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: keys press the link itself, which clicks.
    <label class="terms" onClick={showTerms}>
      <input type="checkbox" required />
      <Text>
        {/* biome-ignore lint/security/noDangerouslySetInnerHtml: the sentence is the site's own. */}
        <span dangerouslySetInnerHTML={{ __html: termsAcceptText }} />
      </Text>
    </label>
  );
}
