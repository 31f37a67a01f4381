/** Returns an entry by a name that comes from outside. Ignores inherited properties such as "constructor". */
export function entryOf<Entry>(table: Readonly<Record<string, Entry>>, name: string): Entry | undefined {
  return Object.hasOwn(table, name) ? table[name] : undefined;
}
