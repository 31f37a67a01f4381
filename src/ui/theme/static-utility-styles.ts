import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import { utilitySheetId } from './style-engine.ts';
import { readUtilityClass, type UtilityRule } from './utility-rule.ts';

const emptySheet = `<style id="${utilitySheetId}"></style>`;

/**
 * Vite plugin that writes the rules of all utility classes in the source code into the HTML page. The boxes add the
 * classes that they create at runtime to the same style sheet.
 */
export function staticUtilityStyles(sourceFolder: string): Plugin {
  return {
    name: 'static-utility-styles',
    transformIndexHtml(html) {
      const rules = writeUtilityStyles(findWords(readSources(sourceFolder)));
      return html.replace(emptySheet, emptySheet.replace('><', `>\n${rules}\n<`));
    },
  };
}

export function readSources(folder: string): string {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(path => /(?<!\.test|\.generated)\.tsx?$/.test(path))
    .map(path => readFileSync(join(folder, path), 'utf8'))
    .join('\n');
}

/** Returns all hyphenated words that could be class names. Words that aren't have no rule and are ignored later. */
const findWords = (sources: string) => new Set(sources.match(/(?<=["'`\s}])[a-z]\w*-[\w-]+(?=["'`\s$])/gi));

export function writeUtilityStyles(classNames: Iterable<string>): string {
  return Array.from(classNames, readUtilityClass)
    .filter((rule): rule is UtilityRule => rule !== undefined)
    .sort((a, b) => a.order - b.order)
    .map(rule => rule.css)
    .join('\n');
}
