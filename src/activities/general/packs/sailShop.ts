/** Who sells, as the server knows them. */
export enum SailShop {
  goods = 1,
  exchange = 2,
  packs = 3,
}
