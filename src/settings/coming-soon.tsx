import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { EmptyState } from '#ui/feedback/empty-state.tsx';
import { FlexCol } from '#ui/layout/box.tsx';
import emptyPicture from '#ui/pictures/empty.svg';
import { settingsMessage } from './texts/settings-message.ts';

const comingSoon = settingsMessage('settings.coming-soon');

export function ComingSoon() {
  const i18n = useService($I18n);
  return (
    <FlexCol size="full">
      <EmptyState title={comingSoon.format(i18n)} image={emptyPicture} imageWidth={69} imageHeight={63} />
    </FlexCol>
  );
}
