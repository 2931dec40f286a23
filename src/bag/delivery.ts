/** Who gets a parcel, and where. */
export interface Delivery {
  name: string;
  phone: string;
  address: string;
}

/** Mobile numbers of the mainland: the prefixes that its networks have, and eight more digits. */
const MOBILE = /^1(3\d|4[014-9]|5[0-35-9]|6[2567]|7[0-8]|8\d|9[0-35-9])\d{8}$/;

/** The text key of what is wrong with it, the first fault first. */
export function faultOf({ name, phone, address }: Delivery): string | null {
  if (!name) return '5_itemReal_6';
  if (!phone) return '5_itemReal_7';
  if (!MOBILE.test(phone)) return '5_itemReal_9';
  if (!address) return '5_itemReal_8';
  return null;
}
