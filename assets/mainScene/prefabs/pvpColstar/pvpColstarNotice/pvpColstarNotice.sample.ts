/*
 * Feeds one event to the log manager, nested as map data the way classifyLog takes it, so the
 * notice has something to show.
 */
import { pvpColstarLogMgr } from '@/modes/pvp_cross/star_map/pvpColstarLogMgr';
import { sample } from '../../../../../tools/preview/sample';

const event = { cmdNum: 3, data: { campId: 1001, nickname: 'Vega', strongPointId: 2003, index: 1 } };

export default sample(undefined, {
  prepare: () => pvpColstarLogMgr.classifyLog({ mapDataMap: { eventRecoedMap: { 1: event } } }, true),
  settle: 5,
});
