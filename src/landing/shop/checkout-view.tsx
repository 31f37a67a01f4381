import { RichTextRender } from '../common/rich-text.tsx';
import { Text } from '../common/text.tsx';
import { useOnShown } from '../common/use-on-shown.ts';
import { OrderForm } from './order-form.tsx';
import { OrderTable } from './order-table.tsx';
import type { ShopData } from './shop-data.ts';
import { ShopInfoIcon } from './shop-icons.tsx';

/** The order form with the product, the address and the terms. */
export function CheckoutView({ data }: { data: ShopData }) {
  useOnShown(() => scrollTo(0, 0));
  return (
    <div class="checkout">
      <div class="checkout-notice dark-content">
        <ShopInfoIcon />
        <Text bold>{data.buyingHint}</Text>
      </div>
      <OrderTable data={data} />
      <OrderForm data={data} />
      <div id="agb">
        <RichTextRender block={{ text: data.agb }} className="text-left" />
      </div>
    </div>
  );
}
