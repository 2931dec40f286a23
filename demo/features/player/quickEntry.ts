import { feature } from '../../feature';
import { Way, wayTo } from '../../sources';

/** Where the quick menu leads to the space port. */
export default feature({
  tables: { jump: [wayTo(Way.station, 'spacePortPrefab/spacePortPrefab', 'station', 'area_station')] },
});
