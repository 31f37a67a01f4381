import { IconClear } from '#ui/icons/icons.ts';

export function ClearButton({ onPress }: { onPress: () => void }) {
  return <IconClear ariaLabel="Eingabe löschen" onPress={onPress} />;
}
