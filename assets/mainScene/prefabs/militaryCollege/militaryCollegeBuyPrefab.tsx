/*
 * Reuses the shop's Purchase layout with militaryCollegeBuyPrefab as its component.
 */
import { militaryCollegeBuyPrefab } from '@/fleet/academy/shop/militaryCollegeBuyPrefab';
import { Purchase } from '../shopPrefab/shopBuyPrefab';

export default <Purchase is={militaryCollegeBuyPrefab} />;
