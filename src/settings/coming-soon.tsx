/*
 * Fills the available space with a picture and a short text, as a placeholder for settings that
 * are still being built. The text exists in German and English and is formatted by the i18n
 * service from the container.
 */
import { useService } from '#core/container/container-context.ts';
import { defineTexts } from '#core/i18n/define-texts.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import emptyPicture from '#ui/pictures/empty.svg';

const texts = defineTexts({
  comingSoon: {
    id: 'settings.coming-soon',
    de: 'Daran bauen wir noch. Schau bald wieder vorbei!',
    en: 'We are still working on this. Come back soon!',
  },
});

export function ComingSoon() {
  const i18n = useService($I18n);
  return (
    <FlexCol size="full">
      <EmptyState title={i18n.format(texts.comingSoon)} image={emptyPicture} imageWidth={69} imageHeight={63} />
    </FlexCol>
  );
}
