/*
 * Marker with the bonus1 picture, tied to the tradeItem1Prefab component.
 */
import { tradeItem1Prefab } from '@/economy/trade/tradeItem1Prefab';
import { Marker } from './marker';

export default <Marker picture="bonus1" is={tradeItem1Prefab} />;
