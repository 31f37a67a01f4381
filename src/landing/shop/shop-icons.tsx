import { Icon } from '../common/icons.tsx';

export const CheckIcon = () => (
  <Icon>
    <path d="M5.2 12.8l4.5 4.5 9-10.5" />
  </Icon>
);

export const ShopInfoIcon = () => (
  <Icon>
    <circle cx="12" cy="12" r="9" />
    <path d="M12 11.2v5.3M12 7.5v.1" />
  </Icon>
);
