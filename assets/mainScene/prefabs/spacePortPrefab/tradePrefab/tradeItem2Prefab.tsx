/*
 * Marker with the bonus2 picture, tied to the tradeItem2Prefab component.
 */
import { tradeItem2Prefab } from '@/economy/trade/tradeItem2Prefab';
import { Marker } from './marker';

export default <Marker picture="bonus2" is={tradeItem2Prefab} />;
