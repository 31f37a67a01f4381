import { useState } from 'preact/hooks';
import { Button } from '../common/button.tsx';
import { Input, type InputProps } from '../common/input.tsx';
import { Text } from '../common/text.tsx';
import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import type { ShopData } from './shop-data.ts';
import { shopState } from './shop-state.ts';
import { TermsCheckbox } from './terms-checkbox.tsx';

/** If the service hasn't answered by then, the order can be sent again. In ms. */
const LONGEST_WAIT_MS = 30_000;

/** The browser validates and submits the form. The service answers with the next page. */
export function OrderForm({ data }: { data: ShopData }) {
  const itemCount = useCell(shopState.itemCount);
  const [orderId] = useState(() => Math.round(Math.random() * 1e10));
  const [isSending, setSending] = useState(false);
  const endSending = () => setSending(false);

  useOnShown(() => {
    // Browsers restore the page as it was when the customer comes back to it.
    addEventListener('pageshow', endSending);
    return () => removeEventListener('pageshow', endSending);
  });

  function startSending() {
    setSending(true);
    setTimeout(endSending, LONGEST_WAIT_MS);
  }

  return (
    <form class="order-form" method="post" action="order.html" onSubmit={startSending}>
      <Text as="h2" type="title">
        {data.formHeader}
      </Text>
      <input type="hidden" name="productCount" value={itemCount} />
      <input type="hidden" name="id" value={orderId} />
      <Field
        name="email"
        label={data.emailLabel}
        pattern="[^@\s]+@[^@\s]+\.[^@\s]+"
        inputMode="email"
        autoComplete="email"
        autoCapitalize="none"
        autoFocus
        required
      />
      <Field name="name" label={data.nameLabel} autoComplete="name" required />
      <Field name="companyName" label={data.companyLabel} autoComplete="organization" />
      <Field name="street" label={data.adressLabel} autoComplete="billing street-address" required />
      <Field name="zipCode" label={data.postalCodeLabel} autoComplete="postal-code" inputMode="numeric" required />
      <Field name="town" label={data.cityLabel} autoComplete="city" required />
      <Text bold>{data.countryLabel}</Text>
      <TermsCheckbox data={data} />
      <Button busy={isSending}>{data.checkoutButtonLabel}</Button>
    </form>
  );
}

function Field(props: InputProps & { label: string }) {
  return <Input {...props} placeholder={props.required ? `${props.label}*` : props.label} />;
}
