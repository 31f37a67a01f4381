import type { ComponentChildren } from 'preact';
import { useRef } from 'preact/hooks';
import { Text } from '../common/text.tsx';
import { useCell } from '../common/use-cell.ts';
import { useOnShown } from '../common/use-on-shown.ts';
import type { ShopData } from './shop-data.ts';
import { shopState } from './shop-state.ts';

interface QuantitySelectProps {
  data: ShopData;
  ariaLabel?: string;
  /** The label after the field. */
  children?: ComponentChildren;
}

/** Selects the number of items. All fields on the page share the same value. */
export function QuantitySelect({ data, ariaLabel, children }: QuantitySelectProps) {
  const select = useRef<HTMLSelectElement>(null);
  const itemCount = useCell(shopState.itemCount);
  const most = Number.parseInt(String(data.maxItemsForCheckout), 10) || 0;
  const counts = Array.from({ length: most }, (_, index) => index + 1);
  const choose = ({ value }: HTMLSelectElement) => {
    if (value) shopState.itemCount.value = Number(value);
  };
  // Takes over a number chosen before the script ran.
  useOnShown(() => choose(select.current!));

  return (
    <label class="quantity">
      <select
        ref={select}
        value={itemCount}
        aria-label={ariaLabel}
        autoComplete="off"
        onChange={event => choose(event.currentTarget)}
      >
        {counts.map(count => (
          <option key={count} value={count}>
            {count}
          </option>
        ))}
      </select>
      {children && <Text>{children}</Text>}
    </label>
  );
}
