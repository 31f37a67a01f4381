import type { ReactNode } from 'react';
import { Box, FlexCol } from '#ui/layout/box.tsx';
import placeholderPicture from '#ui/pictures/messenger/blur-placeholder.svg';
import { ThemeScope } from '#ui/theme/theme-scope.tsx';
import { darkTheme } from '#ui/theme/themes.ts';
import './covered-picture.css';

interface CoveredPictureProps {
  size: number;
  /** Without one, such as for a snap, a picture of nothing stands behind. */
  url?: string | null;
  children: ReactNode;
}

/** Words in front of a picture that can't be made out yet. */
export function CoveredPicture({ size, url, children }: CoveredPictureProps) {
  return (
    <Box className="Mur-CoveredPicture" bg="rgb(75, 75, 75)" maxWidth={size} height={size}>
      <img src={url ?? placeholderPicture} alt="" />
      <div className="scrim" />
      <ThemeScope theme={darkTheme}>
        <FlexCol position="relative" flex={1} height="full" alignItems="center" textAlign="center">
          {children}
        </FlexCol>
      </ThemeScope>
    </Box>
  );
}
