import { type CSSProperties, createContext, type ReactNode, use, useInsertionEffect, useMemo } from 'react';
import { picturesBase } from '#shared/deployment.ts';
import { isDarkColor } from './color.ts';
import type { Color } from './color-variable.ts';
import './main.css';
import { useThemeVariablesClass } from './theme-variables.ts';
import { lightTheme, mergeTheme, type Theme, type ThemeOverrides } from './themes.ts';

const ThemeContext = createContext<Theme | undefined>(lightTheme);

/**
 * Returns the current theme and renders again whenever it changes, so only use it where a value is needed. May be
 * called conditionally.
 */
export function useTheme(): Theme {
  const theme = use(ThemeContext);
  if (!theme)
    throw new Error('Could not find a theme. Did you include a <ThemeProvider> at the root of your application?');
  return theme;
}

interface ThemeProviderProps {
  theme?: Theme;
  defaultTheme?: Theme;
  useCustomScrollBars?: boolean;
  children: ReactNode;
}

/** Provides the theme. Must surround everything that uses the component library. */
export function ThemeProvider({
  theme,
  defaultTheme = lightTheme,
  useCustomScrollBars = true,
  children,
}: ThemeProviderProps) {
  const shown = theme ?? defaultTheme;
  const variablesClass = useThemeVariablesClass(shown);

  useInsertionEffect(() => {
    const page = document.documentElement;
    page.classList.toggle('custom-scroll-bars', useCustomScrollBars);
    page.style.setProperty('--pattern-on-light', patternPicture('pattern-bg.jpg'));
    page.style.setProperty('--pattern-on-dark', patternPicture('pattern-bg-dark.jpg'));
  }, [useCustomScrollBars]);

  return (
    <ThemeContext value={shown}>
      <div className={`${variablesClass} Mur-Flex size-full minHeight-0`}>{children}</div>
    </ThemeContext>
  );
}

const patternPicture = (name: string) => `url("${new URL(`/static/images/${name}`, picturesBase)}")`;

interface ThemeScopeProps {
  theme: Theme;
  /** Changes only these variables and inherits all others. */
  overrideVariables?: ThemeOverrides;
  /** Styles for the element around the children. Without them, it doesn't affect the layout. */
  styles?: CSSProperties;
  children: ReactNode;
}

/** Uses another theme for a part of the page. */
export function ThemeScope({ theme, overrideVariables, styles, children }: ThemeScopeProps) {
  const variablesClass = useThemeVariablesClass(overrideVariables ?? theme);
  return (
    <ThemeContext value={theme}>
      <div className={`${variablesClass} Mur-Flex`} style={styles ?? { display: 'contents' }}>
        {children}
      </div>
    </ThemeContext>
  );
}

/** Returns the current theme with some values replaced. The result only changes when the theme or a dependency does. */
export function useThemeOverride(overrides: ThemeOverrides, dependencies: readonly unknown[]): Theme {
  const theme = useTheme();
  // biome-ignore lint/correctness/useExhaustiveDependencies: callers list the dependencies of the object.
  return useMemo(() => mergeTheme(theme, overrides), [theme, ...dependencies]);
}

export function useIsDarkColor(color: Color | undefined): boolean {
  return isDarkColor(color, useTheme());
}

/** Returns the class that makes texts, icons, shadows and ripples legible on a surface of this colour. */
export function useContentClass(color: Color | undefined): 'content-is-dark' | 'content-is-light' {
  return useIsDarkColor(color) ? 'content-is-dark' : 'content-is-light';
}
