/*
 * Renders a centred loading text in a fading wrapper with a delay of 300, so that a quick answer
 * need not flash it. ListOrPlaceholder hands it to AwaitAnswer as the loading view.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { Text } from '#ui/text/text.tsx';
import { FadingView } from '#ui/transitions/fading-view.tsx';
import { entryTexts } from './entry-texts.ts';

/** Shown while a list loads, after a short delay. */
export function ListLoadingIndicator() {
  const i18n = useService($I18n);
  return (
    <FadingView delay={300} style={{ width: '100%' }}>
      <Text state="tertiary" textAlign="center" my="xlarge">
        {i18n.format(entryTexts.loading)}
      </Text>
    </FadingView>
  );
}
