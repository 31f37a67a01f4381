import { Button } from '../common/button.tsx';
import { RichTextRender } from '../common/rich-text.tsx';
import { Text } from '../common/text.tsx';
import { formatEuroCents } from './format-euro-cents.ts';
import { ProductGallery } from './product-gallery.tsx';
import { QuantitySelect } from './quantity-select.tsx';
import type { ShopData } from './shop-data.ts';
import { CheckIcon } from './shop-icons.tsx';
import { openCheckout } from './shop-state.ts';

/** Shows the product with its price and the button to the order. */
export function ProductOverview({ data }: { data: ShopData }) {
  return (
    <div class="product-overview">
      <ProductGallery data={data} images={data.productImages} />
      <div>
        <Text as="h2" type="headline" state="highlighted">
          {data.productName}
        </Text>
        <Text as="h3" type="title" state="highlighted">
          {data.priceLabel}: {formatEuroCents(Number(data.price))}
        </Text>
        <RichTextRender block={{ text: data.description }} className="text-left" />
      </div>
      <div>
        <div class="product-card">
          <QuantitySelect data={data}>{data.productCategoryLabel}</QuantitySelect>
          <Button htmlType="button" onClick={() => openCheckout()}>
            {data.addToCartLabel}
          </Button>
        </div>
        {[data.availableHint, data.freeShippingHint].map(hint => (
          <div key={hint} class="product-hint">
            <CheckIcon />
            <Text type="subtitle" state="success">
              {hint}
            </Text>
          </div>
        ))}
      </div>
    </div>
  );
}
