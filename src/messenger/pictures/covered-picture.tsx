import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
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

/** Only the colours: the words are as large as all others. */
const onDark = { colors: darkTheme.colors };

/** Words in front of a picture that can't be made out yet. Large ones may need more room than the picture. */
export function CoveredPicture({ size, url, children }: CoveredPictureProps) {
  return (
    <FlexCol className="Mur-CoveredPicture" bg="rgb(75, 75, 75)" maxWidth={size} minHeight={size}>
      <img src={url ?? placeholderPicture} alt="" />
      <div className="scrim" />
      <ThemeScope theme={darkTheme} overrideVariables={onDark}>
        <FlexCol position="relative" flex={1} alignItems="center" textAlign="center">
          {children}
        </FlexCol>
      </ThemeScope>
    </FlexCol>
  );
}
