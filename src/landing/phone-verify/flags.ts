const files: Record<string, string> = import.meta.glob('./??.svg', {
  base: '../../../node_modules/country-flag-icons/3x2',
  query: '?url',
  import: 'default',
  eager: true,
});

export const flagUrl = (iso2: string) => files[`./${iso2}.svg`];
