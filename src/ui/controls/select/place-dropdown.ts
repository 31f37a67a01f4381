export const selectOptionHeight = 36;
const maxVisibleOptions = 6;

/** How many options fit, and how high the list is with them. At least one is shown. */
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

/** The list lies below its field, unless more options fit above. */
export function placeDropdown(field: FieldPosition, screenHeight: number, optionCount: number, padding: number) {
  const preferredCount = Math.min(optionCount, maxVisibleOptions);
  const below = fitDropdown(screenHeight - field.bottom, preferredCount, padding);
  const above = fitDropdown(field.top, preferredCount, padding);
  return above.visibleOptions > below.visibleOptions
    ? { ...above, side: 'above' as const }
    : { ...below, side: 'below' as const };
}
