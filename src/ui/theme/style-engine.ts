import { classSafe } from './style-properties.ts';
import { ownValue, ownVariable, readPropertyName, readUtilityClass, type StyleProperty } from './utility-rule.ts';

/** Id of the `<style>` element in the HTML page that contains the utility classes of static markup. */
export const utilitySheetId = 'component-library-styles';

/**
 * The style sheet with all utility classes. Its rules are always sorted by `order`, regardless of when they are added.
 */
class UtilitySheet {
  private readonly sheet = openSheet();
  private readonly orders: number[] = [];
  private readonly classes = new Set<string>();

  constructor() {
    for (const rule of this.sheet?.cssRules ?? []) {
      const className = /\.([\w-]+)/.exec(rule.cssText)?.[1] ?? '';
      this.classes.add(className);
      this.orders.push(readUtilityClass(className)?.order ?? Number.POSITIVE_INFINITY);
    }
  }

  add(className: string): void {
    const rule = readUtilityClass(className);
    if (!rule || this.classes.has(className)) return;
    this.classes.add(className);
    this.insert(rule.css, rule.order);
  }

  insert(css: string, order: number): void {
    const next = this.orders.findIndex(other => other > order);
    const index = next < 0 ? this.orders.length : next;
    try {
      this.sheet?.insertRule(css, index);
      this.orders.splice(index, 0, order);
    } catch {
      // Older browsers reject rules that they don't know. The element then does without them.
    }
  }
}

function openSheet(): CSSStyleSheet | null {
  if (typeof document === 'undefined') return null;
  const present = document.getElementById(utilitySheetId) as HTMLStyleElement | null;
  if (present) return present.sheet;
  const element = document.createElement('style');
  element.id = utilitySheetId;
  document.head.prepend(element);
  return element.sheet;
}

let utilitySheet: UtilitySheet | undefined;

/** Writes one style property of a box. The class for each value is created once and reused. */
export class StyleWriter {
  private readonly classes = new Map<unknown, string>();
  private ownValueClass: string | undefined;

  private constructor(private readonly property: StyleProperty) {}

  static for(name: string): StyleWriter | undefined {
    const property = readPropertyName(name);
    return property && new StyleWriter(property);
  }

  /** Returns the class for a value. Values other than tokens and keywords are written into `variables`. */
  write(value: unknown, variables: Record<string, string | number>): string {
    const known = this.classes.get(value);
    if (known) return known;

    const word = this.asWord(value);
    if (word !== undefined) {
      const className = this.addClass(classSafe(word));
      this.classes.set(value, className);
      return className;
    }

    const { name, kind } = this.property;
    const isNumber = typeof value === 'number' || /^-?[\d.]+$/.test(String(value));
    variables[ownVariable(name)] = isNumber && kind.unit ? `${value}${kind.unit}` : String(value);
    this.ownValueClass ??= this.addOwnValueClass();
    return this.ownValueClass;
  }

  private asWord(value: unknown): string | undefined {
    const { readWord, unit } = this.property.kind;
    const word = value === true ? 'all' : String(value);
    const isCounted = typeof value === 'number' && Number.isInteger(value) && (value === 0 || !unit);
    return isCounted || readWord(word) ? word : undefined;
  }

  private addClass(word: string): string {
    const className = `${this.property.name}-${word}`;
    utilitySheet ??= new UtilitySheet();
    utilitySheet.add(className);
    return className;
  }

  private addOwnValueClass(): string {
    const className = this.addClass(ownValue);
    // Without this, every change of the value would restyle all elements inside the box.
    const declaration = `@property ${ownVariable(this.property.name)}{syntax:"*";inherits:false}`;
    utilitySheet?.insert(declaration, Number.POSITIVE_INFINITY);
    return className;
  }
}
