import { feature } from '../../feature';
import { Way, wayTo } from '../../sources';

/** Where the quick menu leads to the space port: only when rewards have gathered there. */
const REWARDS = 13;

export default feature({
  tables: {
    jump: [REWARDS, Way.station].map((id) => wayTo(id, 'spacePortPrefab/spacePortPrefab', 'station', 'area_station')),
  },
});
