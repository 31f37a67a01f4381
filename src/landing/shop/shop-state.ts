import { Cell } from '../common/cell.ts';

/** What the visitor is about to buy, for all parts of the page. */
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
