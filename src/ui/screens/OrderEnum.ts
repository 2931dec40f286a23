/** Drawing orders of the client's layers: the higher one lies in front. */
export enum OrderEnum {
  PrefabWallet = 2,
  Page = 10,
  Modal = 100,
  PrefabSearchBar = 190,
  Confirm = 799,
  Loading = 899,
  // biome-ignore lint/suspicious/noDuplicateEnumValues: never shown together
  Waiting = 899,
  Tip = 999,
}
