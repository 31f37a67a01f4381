import { fileURLToPath } from 'node:url';
import { expect, it, test } from 'vitest';
import { detectBrowser } from './detect-browser.ts';
import { readSources, writeUtilityStyles } from './static-utility-styles.ts';
import { readPropertyName, readUtilityClass } from './utility-rule.ts';

test.each([
  ['px-base', '.px-base{padding-left:var(--spacing-base);padding-right:var(--spacing-base)}'],
  ['bg-white-solid-120', '.bg-white-solid-120{background:var(--colors-white-solid-120)}'],
  ['mt--28px', '.mt--28px{margin-top:-28px}'],
  ['minHeight-0-px', '.minHeight-0-px{min-height:0px}'],
  ['size-100-percent', '.size-100-percent{width:100%;height:100%}'],
  ['justifyContent-spaceBetween', '.justifyContent-spaceBetween{justify-content:space-between}'],
  ['zIndex-80', '.zIndex-80{z-index:80}'],
  ['shadow-Shadow2-onLightOnly', '.shadow-Shadow2-onLightOnly{box-shadow:var(--shadows-Shadow2-onLightOnly)}'],
  ['hoverBg-accent', '@media(hover:hover){.hoverBg-accent:hover{background:var(--colors-accent)}}'],
  ['mdFlexDirection-row', '@media(min-width:768px){.mdFlexDirection-row{flex-direction:row}}'],
  ['opacity-0-44', undefined],
  ['p-huge', undefined],
  ['content-is-dark', undefined],
])('the rule of the class "%s"', (className, css) => {
  expect(readUtilityClass(className)?.css).toBe(css);
});

it('puts a single side after its axis, and breakpoints after hover, regardless of the order in which they are used', () => {
  const css = writeUtilityStyles(['xlP-base', 'mdP-base', 'hoverP-base', 'pt-base', 'py-base', 'p-base']);
  expect(css.match(/\w+(?=-base[:{])/g)).toEqual(['p', 'py', 'pt', 'hoverP', 'mdP', 'xlP']);
});

/** Returns the classes that look like utility classes but have an invalid value. */
function findBrokenClasses(sources: string): string[] {
  const markup = sources.match(/\bMur-[A-Z]\w*(?: +[\w-]+)*/g) ?? [];
  return markup
    .flatMap(classes => classes.split(/ +/))
    .filter(word => word.includes('-') && readPropertyName(word.split('-')[0] ?? '') && !readUtilityClass(word));
}

it('has a rule for every utility class in the markup of the client', () => {
  expect(findBrokenClasses('<div className="Mur-Flex flex-1 p-huge">')).toEqual(['p-huge']);
  expect(findBrokenClasses(readSources(fileURLToPath(new URL('../..', import.meta.url))))).toEqual([]);
});

test.each([
  ['Mozilla/5.0 (Macintosh) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/14.1 Safari/605.1.15', 'Safari', 14],
  ['Mozilla/5.0 (X11) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Safari/537.36', 'Chrome', 120],
  ['Mozilla/5.0 (Windows NT 10.0; Trident/7.0; rv:11.0) like Gecko', 'IE', 11],
])('detects the browser of %s', (userAgent, name, version) => {
  expect(detectBrowser(userAgent)).toEqual({ name, version });
});
