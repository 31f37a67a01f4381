import { IconClear } from '#ui/icons/icons.ts';
import { useAriaLabel } from '../aria-label.ts';

export function ClearButton({ onPress }: { onPress: () => void }) {
  return <IconClear ariaLabel={useAriaLabel('clear')} onPress={onPress} />;
}
