export const CheckIcon = () => (
  <svg class="shop-icon" viewBox="0 0 32 32" aria-hidden="true">
    <path d="M7 17l6 6 12-14" />
  </svg>
);

export const ShopInfoIcon = () => (
  <svg class="shop-icon" viewBox="0 0 32 32" aria-hidden="true">
    <circle cx="16" cy="16" r="12" />
    <path d="M16 15v7M16 10v.1" />
  </svg>
);
