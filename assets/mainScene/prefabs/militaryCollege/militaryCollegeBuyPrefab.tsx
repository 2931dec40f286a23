import { militaryCollegeBuyPrefab } from '@/units/academy/shop/militaryCollegeBuyPrefab';
import { Purchase } from '../shopPrefab/shopBuyPrefab';

export default <Purchase is={militaryCollegeBuyPrefab} />;
