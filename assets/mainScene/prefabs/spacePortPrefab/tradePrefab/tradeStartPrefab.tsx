/*
 * Start marker named _start, 96 by 76, with the start picture.
 */
import { tradeStartPrefab } from '@/economy/trade/tradeStartPrefab';
import { Marker } from './marker';

export default <Marker name="_start" picture="start" width={96} height={76} is={tradeStartPrefab} />;
