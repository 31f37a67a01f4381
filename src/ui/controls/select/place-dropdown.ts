export const selectOptionHeight = 36;
const maxVisibleOptions = 6;

/** Returns how many options fit and the resulting height of the list. At least one option is shown. */
function fitDropdown(availableHeight: number, preferredCount: number, padding: number) {
  const heightOf = (count: number) => count * selectOptionHeight + 2 * padding;
  let visibleOptions = preferredCount;
  while (visibleOptions > 1 && heightOf(visibleOptions) >= availableHeight) visibleOptions -= 1;
  return { visibleOptions, dropdownHeight: heightOf(visibleOptions) };
}

interface FieldPosition {
  readonly top: number;
  readonly bottom: number;
}

/** Places the list below its field, unless more options fit above it. */
export function placeDropdown(field: FieldPosition, screenHeight: number, optionCount: number, padding: number) {
  const preferredCount = Math.min(optionCount, maxVisibleOptions);
  const below = fitDropdown(screenHeight - field.bottom, preferredCount, padding);
  const above = fitDropdown(field.top, preferredCount, padding);
  return above.visibleOptions > below.visibleOptions
    ? { ...above, side: 'above' as const }
    : { ...below, side: 'below' as const };
}
