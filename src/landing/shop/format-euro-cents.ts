const euros = new Intl.NumberFormat('de', { style: 'currency', currency: 'EUR' });

export function formatEuroCents(cents: number) {
  return euros.format(cents / 100);
}
