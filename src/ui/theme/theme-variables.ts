import { useInsertionEffect } from 'react';
import { classSafe } from './style-properties.ts';
import type { ThemeOverrides } from './themes.ts';

interface VariablesClass {
  readonly name: string;
  users: number;
}

/** The key is the content of the CSS rule, so that all scopes with the same values share a class. */
const classes = new Map<string, VariablesClass>();
const variablesByTheme = new WeakMap<object, string>();

/**
 * Returns a class that sets the variables of a theme. Its rule is part of the page for as long as a component uses it.
 */
export function useThemeVariablesClass(theme: ThemeOverrides): string {
  const variables = variablesByTheme.get(theme) ?? writeVariables(theme);
  variablesByTheme.set(theme, variables);
  const shared = classes.get(variables) ?? { name: `Theme-${Math.random().toString(36).slice(2, 10)}`, users: 0 };
  classes.set(variables, shared);

  // Must run before any layout effect. Otherwise the first measurements would be wrong.
  useInsertionEffect(() => {
    const id = `styles-${shared.name}`;
    shared.users += 1;
    if (shared.users === 1) {
      classes.set(variables, shared); // the previous user may have been unmounted in the same commit
      const element = document.createElement('style');
      element.id = id;
      element.textContent = `.${shared.name} {\n${variables}\n}`;
      document.head.append(element);
    }
    return () => {
      shared.users -= 1;
      if (shared.users > 0) return;
      classes.delete(variables);
      document.getElementById(id)?.remove();
    };
  }, [shared, variables]);

  return shared.name;
}

type Values = Readonly<Record<string, unknown>> | null | undefined;

/** Returns CSS variables for the values that are set. All others are inherited from the surrounding scope. */
function writeVariables({ colors, sizes, spacings, aspectRatio }: ThemeOverrides): string {
  const lines: string[] = [];
  const write = (values: Values, nameOf: (key: string) => string, unit = '') => {
    for (const [key, value] of Object.entries(values ?? {})) {
      if (value === null || value === undefined) continue;
      lines.push(`--${nameOf(classSafe(key))}: ${value}${typeof value === 'number' ? unit : ''};`);
    }
  };

  write(colors?.basic, token => `colors-${token}`);
  write(colors?.texts?.default, state => `text-colors-${state}`);
  write(colors?.texts?.alternate, state => `text-colors-${state}-alternate`);
  write(colors?.icons?.default, state => `icons-colors-${state}`);
  write(colors?.icons?.alternate, state => `icons-colors-${state}-alternate`);
  for (const [surface, presets] of Object.entries(colors?.Shadow ?? {})) {
    for (const [preset, shadow] of Object.entries(presets ?? {})) {
      write({ [preset]: shadow?.literal }, name => `shadows-${surface}-${name}`);
    }
  }
  write(sizes?.box, name => `sizes-${name}`);
  write(sizes?.icons, name => `sizes-icons-${name}`, 'px');
  write(sizes?.borderRadius, token => `borderRadius-${token}`, 'px');
  write(sizes?.border, name => `borderWidth-${name}`, 'px');
  for (const [type, style] of Object.entries(sizes?.texts ?? {})) {
    write(style, property => `${property}-${type}`, 'px');
  }
  write(spacings, token => `spacing-${token}`, 'px');
  write(aspectRatio, name => `aspectRatio-${name}`);
  return lines.join('\n');
}
