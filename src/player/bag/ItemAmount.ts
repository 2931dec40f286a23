/** So many of an item: a reward, a cost, a price. */
export interface ItemAmount {
  id: number;
  num: number;
}
