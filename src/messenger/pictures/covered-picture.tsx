import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import placeholderPicture from '#ui/pictures/messenger/blur-placeholder.svg';
import { ThemeScope } from '#ui/theme/theme-scope.tsx';
import { darkTheme } from '#ui/theme/themes.ts';
import './covered-picture.css';

interface CoveredPictureProps {
  size: number;
  /** Without it, such as for a snap, a neutral picture is used. */
  url?: string | null;
  children: ReactNode;
}

/** Only the colours are used, so that texts keep the size that the member has chosen. */
const onDark = { colors: darkTheme.colors };

/** Shows its children in front of a blurred picture. Grows with enlarged texts. */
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
