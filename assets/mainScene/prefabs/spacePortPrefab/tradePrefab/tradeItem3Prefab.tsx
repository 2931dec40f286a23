/*
 * Marker with the bonus3 picture, tied to the tradeItem3Prefab component.
 */
import { tradeItem3Prefab } from '@/economy/trade/tradeItem3Prefab';
import { Marker } from './marker';

export default <Marker picture="bonus3" is={tradeItem3Prefab} />;
