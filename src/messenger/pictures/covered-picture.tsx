import type { ReactNode } from 'react';
import { FlexCol } from '#ui/layout/box.tsx';
import placeholderPicture from '#ui/pictures/messenger/blur-placeholder.svg';
import { ThemeScope } from '#ui/theme/theme-scope.tsx';
import { darkTheme } from '#ui/theme/themes.ts';
import './covered-picture.css';

interface CoveredPictureProps {
  size: number;
  /** Without an address, for example for snaps, a neutral picture is used. */
  url?: string | null;
  children: ReactNode;
}

/** Leaves out the other parts of the dark theme, so that the member's text size stays. */
const onDark = { colors: darkTheme.colors };

/** Shows its children on top of a blurred picture. Grows with enlarged text. */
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
