import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import { CheckoutView } from './checkout-view.tsx';
import { ProductOverview } from './product-overview.tsx';
import './shop.css';
import type { ShopData } from './shop-data.ts';
import { openCheckout, openSelection, shopState } from './shop-state.ts';

/** A shop for one product: its description, then the order. Back and Forward switch between the two. */
export function MurvelShop({ data }: { data: ShopData }) {
  const state = useCell(shopState.state);

  useOnShown(() => {
    const follow = ({ state }: PopStateEvent) => (state?.state === 'checkout' ? openCheckout(false) : openSelection());
    addEventListener('popstate', follow);
    return () => removeEventListener('popstate', follow);
  });

  return (
    <div class="shopRoot">{state === 'selection' ? <ProductOverview data={data} /> : <CheckoutView data={data} />}</div>
  );
}
