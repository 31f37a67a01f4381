/** The service answers it by opening the shop of the premium membership. */
export const premiumShopCommand = '/opensystemapp MurvelsPlusShopApp';
