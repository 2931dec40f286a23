/*
 * Previews the points box with the value 1; the bare import loads its component.
 */
import '@/economy/draws/points/buildScoreExchangePrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$buildScoreExchangePrefab.setData(1));
