import { FlexCol } from '#ui/layout/box.tsx';
import { ActivityIndicator } from './activity-indicator.tsx';

/** Shown in place of a screen that is still loading. */
export function ScreenPlaceholder() {
  return (
    <FlexCol size="full" bg="contentBg" placeItems="center">
      <ActivityIndicator color="accent" deferTime={300} />
    </FlexCol>
  );
}
