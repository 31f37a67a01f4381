import { type CSSProperties, createContext, type ReactNode, use, useInsertionEffect, useMemo } from 'react';
import { picturesBase } from '#shared/deployment.ts';
import { isDarkColor } from './color.ts';
import type { Color } from './color-variable.ts';
import './main.css';
import { useThemeVariablesClass } from './theme-variables.ts';
import { lightTheme, mergeTheme, type Theme, type ThemeOverrides } from './themes.ts';

const ThemeContext = createContext<Theme | undefined>(lightTheme);

/** May be called conditionally: whoever asks is drawn again with every theme, so ask only where a value is needed. */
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

/** The root of everything that is drawn with the library. */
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
  /** Changes only these variables and inherits the others. */
  overrideVariables?: ThemeOverrides;
  /** A scope without styles takes no place in the layout. */
  styles?: CSSProperties;
  children: ReactNode;
}

/** Shows another theme in a part of the page. */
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

/** The current theme with some values replaced, made anew only when the theme or a dependency changes. */
export function useThemeOverride(overrides: ThemeOverrides, dependencies: readonly unknown[]): Theme {
  const theme = useTheme();
  // biome-ignore lint/correctness/useExhaustiveDependencies: callers write the overrides in place and name what they depend on.
  return useMemo(() => mergeTheme(theme, overrides), [theme, ...dependencies]);
}

export function useIsDarkColor(color: Color | undefined): boolean {
  return isDarkColor(color, useTheme());
}

/** The class that makes texts, icons, shadows and ripples readable on a surface of this colour. */
export function useContentClass(color: Color | undefined): 'content-is-dark' | 'content-is-light' {
  return useIsDarkColor(color) ? 'content-is-dark' : 'content-is-light';
}
