/** Replaces the first {{name}} in a label with a value. */
export function fillPlaceholder(label: string, name: string, value: string) {
  return label.replace(`{{${name}}}`, () => value);
}
