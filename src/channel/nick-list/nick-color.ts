import type { NicklistColor } from '#connection/schema.generated.ts';
import type { ColorMode } from '../session/channel-look.ts';

type NickColors = Readonly<Partial<Record<NicklistColor, string>>>;

const nickColors: Readonly<Record<ColorMode, NickColors>> = {
  dark: {
    Gold: 'rgba(255, 240, 150, 1)',
    Red: 'rgba(244, 113, 113, 1)',
    Green: 'rgba(106, 225, 200, 1)',
    Blue: 'rgba(120, 140, 239, 1)',
  },
  light: {
    Gold: 'rgba(143, 121, 0, 1)',
    Red: 'rgba(209, 63, 81, 1)',
    Green: 'rgba(28, 155, 129, 1)',
    Blue: 'rgba(65, 95, 241, 1)',
  },
};

/**
 * Returns the colour that the service has assigned to a nick. Undefined for viewers with the lowest status, who don't
 * see these colours.
 */
export const nickColor = (color: NicklistColor, mode: ColorMode, viewerStatus: string | null | undefined) =>
  viewerStatus && viewerStatus !== 'NORMAL' ? nickColors[mode][color] : undefined;
