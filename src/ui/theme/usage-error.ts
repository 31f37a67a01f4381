/** Thrown when a component is used incorrectly. The message contains a link to its documentation. */
export class ComponentUsageError extends Error {
  override readonly name = 'ComponentUsageError';

  constructor(message: string, documentationPage: string) {
    const documentation = import.meta.env.VITE_COMPONENT_DOCS ?? '';
    super(`${message} For more info check out: ${documentation}/docs/components/${documentationPage}`);
  }
}
