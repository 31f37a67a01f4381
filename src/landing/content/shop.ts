/*
 * Holds everything the shop says about its one product: description and pictures, the labels of
 * cart and order form, and the terms. Short labels are plain strings, while the description and
 * the terms are rich text. With a picture's title in place of {{imageTitle}}, the zoom label reads
 * 'Warme Tasse vergrößern'.
 */
import type { ShopData } from '../shop/shop-data.ts';
import { document, heading, link, paragraph } from './rich-text.ts';

/**
 * Several facts are stated more than once and have to change together. The terms quote the label
 * of the order button word for word, they promise free shipping as freeShippingHint does, and they
 * limit delivery to Germany, which is also the text of countryLabel. Price and maxItemsForCheckout
 * are real numbers, unlike the limits in the registration, which are strings.
 */
export const shopData: ShopData = {
  productName: 'Die Lagerfeuertasse',
  price: 1290,
  priceLabel: 'Preis',
  description: document(
    paragraph(
      'Solange sie kalt ist, ist auf dieser Tasse Nacht, und alle schlafen. Gieß dir etwas Heißes ein: Dann geht das Feuer an, und die ganze Runde wacht auf. So sitzt du morgens nie allein am Tisch.',
    ),
    paragraph(
      'Aus Steingut, für 330 ml Kakao und ein Marshmallow. Spül sie bitte von Hand, in der Spülmaschine wird den Murvels schwindelig.',
    ),
  ),
  productImages: [
    { filename: '/pictures/mug-warm.svg', title: 'Warme Tasse' },
    { filename: '/pictures/mug-cold.svg', title: 'Kalte Tasse' },
    { filename: '/pictures/mug-guest.svg', title: 'Tasse mit Badegast' },
  ],
  maxItemsForCheckout: 5,
  productCategoryLabel: 'Anzahl',
  addToCartLabel: 'In den Warenkorb',
  availableHint: 'Sofort lieferbar',
  freeShippingHint: 'Versand kostenlos',
  zoomImageLabel: '{{imageTitle}} vergrößern',
  switchImageLabel: '{{imageTitle}} anzeigen',

  buyingHint: 'Fast geschafft! Schau noch einmal, ob alles stimmt.',
  checkoutLabel: 'Artikel',
  countLabel: 'Anzahl',
  totalLabel: 'Gesamt',

  formHeader: 'Wohin dürfen wir liefern?',
  emailLabel: 'E-Mail',
  nameLabel: 'Vor- und Nachname',
  companyLabel: 'Firma',
  adressLabel: 'Straße und Hausnummer',
  postalCodeLabel: 'Postleitzahl',
  cityLabel: 'Ort',
  countryLabel: 'Deutschland',
  agbAcceptLabel: 'Ich stimme den {{agbLink}} zu.',
  agbLabel: 'AGB',
  checkoutButtonLabel: 'Zahlungspflichtig bestellen',
  agb: document(
    heading('Allgemeine Geschäftsbedingungen'),
    paragraph(
      'Bestellung: Mit „Zahlungspflichtig bestellen“ gibst du eine verbindliche Bestellung ab. Du bekommst danach eine Bestätigung mit allen Angaben per E-Mail.',
    ),
    paragraph(
      'Lieferung und Preis: Wir liefern innerhalb Deutschlands. Der Preis enthält die Mehrwertsteuer, der Versand kostet nichts.',
    ),
    paragraph(
      'Widerruf: Gefällt dir die Tasse nicht, kannst du die Bestellung innerhalb von 14 Tagen nach der Lieferung widerrufen. Wie das geht, steht im ',
      link('Impressum', '/impressum'),
      '.',
    ),
  ),
};
