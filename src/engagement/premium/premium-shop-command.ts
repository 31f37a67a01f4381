/** A command for the service, which answers by opening the premium shop. */
export const premiumShopCommand = '/opensystemapp MurvelsPlusShopApp';
