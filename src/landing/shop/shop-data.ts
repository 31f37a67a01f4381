import type { RichTextNode } from '../common/render-rich-text.ts';

export interface ProductPicture {
  filename: string;
  title?: string;
}

/** The product and the texts around it. Numbers may also be written as text by the site's editors. */
export interface ShopData {
  productName: string;
  /** In cents. */
  price: number | string;
  priceLabel: string;
  description: RichTextNode;
  productImages: ProductPicture[];
  maxItemsForCheckout: number | string;
  productCategoryLabel: string;
  addToCartLabel: string;
  availableHint: string;
  freeShippingHint: string;
  /** Contains the placeholder {{imageTitle}}. */
  zoomImageLabel: string;
  /** Contains the placeholder {{imageTitle}}. */
  switchImageLabel: string;

  buyingHint: string;
  checkoutLabel: string;
  countLabel: string;
  totalLabel: string;

  formHeader: string;
  emailLabel: string;
  nameLabel: string;
  companyLabel: string;
  adressLabel: string;
  postalCodeLabel: string;
  cityLabel: string;
  countryLabel: string;
  /** May contain markup. {{agbLink}} is replaced with a link that shows `agbLabel`. */
  agbAcceptLabel: string;
  agbLabel: string;
  checkoutButtonLabel: string;
  agb: RichTextNode;
}
