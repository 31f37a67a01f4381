import { FlexCol } from '#ui/layout/box.tsx';
import { ActivityIndicator } from './activity-indicator.tsx';

/** Takes the place of a screen that is on its way. */
export function ScreenPlaceholder() {
  return (
    <FlexCol size="full" bg="contentBg" placeItems="center">
      <ActivityIndicator color="accent" deferTime={300} />
    </FlexCol>
  );
}
