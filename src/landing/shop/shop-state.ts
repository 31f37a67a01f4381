import { Cell } from '../common/cell.ts';

/** The state of the order, shared by all parts of the page. */
export const shopState = {
  itemCount: new Cell(1),
  state: new Cell<'selection' | 'checkout'>('selection'),
};

export function openCheckout(withHistory = true) {
  shopState.state.value = 'checkout';
  if (withHistory) history.pushState({ state: 'checkout' }, '');
}

export function openSelection() {
  shopState.state.value = 'selection';
}
