/** Puts a value where a label says {{name}}, at the first place only. */
export function fillPlaceholder(label: string, name: string, value: string) {
  return label.replace(`{{${name}}}`, () => value);
}
