import { useInsertionEffect } from 'react';
import { classSafe } from './style-properties.ts';
import type { ThemeOverrides } from './themes.ts';

interface VariablesClass {
  readonly name: string;
  users: number;
}

/** By their rule's content, so that all scopes with the same values share one class. */
const classes = new Map<string, VariablesClass>();
const variablesByTheme = new WeakMap<object, string>();

/** The name of a class that sets a theme's variables. Its rule stands in the page while a component uses it. */
export function useThemeVariablesClass(theme: ThemeOverrides): string {
  const variables = variablesByTheme.get(theme) ?? writeVariables(theme);
  variablesByTheme.set(theme, variables);
  const shared = classes.get(variables) ?? { name: `Theme-${Math.random().toString(36).slice(2, 10)}`, users: 0 };
  classes.set(variables, shared);

  // Before any layout effect, or the first measurements would be wrong.
  useInsertionEffect(() => {
    const id = `styles-${shared.name}`;
    shared.users += 1;
    if (shared.users === 1) {
      classes.set(variables, shared); // the last scope before may have gone in the same step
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

/** A partial theme gives only its own variables; the enclosing scope's stay as they are. */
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
