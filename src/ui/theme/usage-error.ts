/** A component was used in a way it can't work; the message leads to the page that shows how it is meant. */
export class ComponentUsageError extends Error {
  override readonly name = 'ComponentUsageError';

  constructor(message: string, documentationPage: string) {
    const documentation = import.meta.env.VITE_COMPONENT_DOCS ?? '';
    super(`${message} For more info check out: ${documentation}/docs/components/${documentationPage}`);
  }
}
