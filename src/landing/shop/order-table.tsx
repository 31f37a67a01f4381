import { Text } from '../common/text.tsx';
import { useCell } from '../common/use-cell.ts';
import { formatEuroCents } from './format-euro-cents.ts';
import { QuantitySelect } from './quantity-select.tsx';
import type { ShopData } from './shop-data.ts';
import { shopState } from './shop-state.ts';

export function OrderTable({ data }: { data: ShopData }) {
  const itemCount = useCell(shopState.itemCount);
  const price = Number(data.price);
  return (
    <table class="order-table">
      <thead>
        <tr>
          {[data.checkoutLabel, data.priceLabel, data.countLabel].map(label => (
            <th key={label} scope="col">
              <Text state="secondary">{label}</Text>
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        <tr>
          <td>
            <div class="order-product">
              <img src={data.productImages[0]?.filename} width="100" height="100" alt="" />
              <Text bold>{data.productName}</Text>
            </div>
          </td>
          <td>
            <Text>{formatEuroCents(price)}</Text>
          </td>
          <td>
            <QuantitySelect data={data} ariaLabel={data.productCategoryLabel} />
          </td>
        </tr>
      </tbody>
      <tfoot>
        <tr>
          <td />
          <td />
          <td>
            <Text bold>
              {data.totalLabel}: {formatEuroCents(itemCount * price)}
            </Text>
          </td>
        </tr>
      </tfoot>
    </table>
  );
}
