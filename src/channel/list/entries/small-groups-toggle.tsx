/*
 * Renders a pill button labelled with what a press leads to: "less" when open, "all" when closed.
 * It keeps no state, so the parent has to flip isOpen in onToggle.
 */
import { useService } from '#core/container/container-context.ts';
import { $I18n } from '#core/service-ids.ts';
import { TextPillButton } from '#ui/controls/buttons/text-pill-button.tsx';
import { entryTexts } from './entry-texts.ts';

interface SmallGroupsToggleProps {
  isOpen: boolean;
  onToggle: () => void;
}

/** A button that shows or hides the empty channels. */
export function SmallGroupsToggle({ isOpen, onToggle }: SmallGroupsToggleProps) {
  const i18n = useService($I18n);
  return <TextPillButton text={i18n.format(isOpen ? entryTexts.less : entryTexts.all)} onPress={onToggle} />;
}
