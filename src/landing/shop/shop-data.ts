import type { RichTextNode } from '../common/render-rich-text.ts';

export interface ProductPicture {
  filename: string;
  title?: string;
}

/** The product and the words around it. The site's editors may write a number as text. */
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
  /** With the place {{imageTitle}}. */
  zoomImageLabel: string;
  /** With the place {{imageTitle}}. */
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
  /** Markup, with the place {{agbLink}} for the next label. */
  agbAcceptLabel: string;
  agbLabel: string;
  checkoutButtonLabel: string;
  agb: RichTextNode;
}
