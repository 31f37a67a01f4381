import { useAriaLabel } from '#ui/controls/aria-label.ts';
import { IconBack, IconCloseCircular } from '#ui/icons/icons.ts';
import type { NavBarConfig, NavIconStyle } from './route-config.ts';

interface NavIconProps {
  navIconStyle: Exclude<NavIconStyle, 'none'>;
  onPress: () => void;
}

export function NavIcon({ navIconStyle, onPress }: NavIconProps) {
  const closeLabel = useAriaLabel('close-view');
  const backLabel = useAriaLabel('back-to-view');
  if (navIconStyle === 'close') return <IconCloseCircular size="large" ariaLabel={closeLabel} onPress={onPress} />;
  if (navIconStyle === 'back') return <IconBack size="large" ariaLabel={backLabel} onPress={onPress} />;
  return navIconStyle;
}

/**
 * Returns the icon that the screen asks for. By default it is "back" if there is a screen below, otherwise the icon
 * that closes the view.
 */
export function chooseNavIcon(
  { navIconStyle = 'auto' }: NavBarConfig,
  canGoBack: boolean,
  closeIconStyle: NavIconStyle,
): NavIconStyle {
  if (navIconStyle !== 'auto') return navIconStyle;
  return canGoBack ? 'back' : closeIconStyle;
}
