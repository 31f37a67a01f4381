import { fillPlaceholder } from '../common/fill-placeholder.ts';
import { Text } from '../common/text.tsx';
import type { ShopData } from './shop-data.ts';

/** The checkbox for accepting the terms. The link in its label scrolls to the terms and doesn't change the checkbox. */
export function TermsCheckbox({ data }: { data: ShopData }) {
  const link = `<button type="button" class="agb-button">${data.agbLabel}</button>`;
  const termsAcceptText = fillPlaceholder(data.agbAcceptLabel, 'agbLink', link);

  function showTerms(event: MouseEvent) {
    if (!(event.target as Element).closest('.agb-button')) return;
    event.preventDefault();
    document.getElementById('agb')?.scrollIntoView({ behavior: 'smooth' });
  }

  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: a key press on the link also triggers a click.
    <label class="terms" onClick={showTerms}>
      <input type="checkbox" required />
      <Text>
        {/* biome-ignore lint/security/noDangerouslySetInnerHtml: the text comes from the site's editors. */}
        <span dangerouslySetInnerHTML={{ __html: termsAcceptText }} />
      </Text>
    </label>
  );
}
