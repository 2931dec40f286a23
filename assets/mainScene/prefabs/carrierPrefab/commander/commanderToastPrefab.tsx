/*
 * Shows the gains in a result window as a single column of `Detail` rows, one every 42 units.
 */
import { List, Result } from '@kit';
import { commanderToastPrefab } from '@/fleet/commander/wheel/commanderToastPrefab';
import { Detail } from './commanderDetail';

export default (
  <Result title="command_gains" is={commanderToastPrefab}>
    <List
      name="_bg"
      width={340}
      height={250}
      space={42}
      settings={{ centerNotFullV: true }}
      cell={<Detail named width={320} />}
    />
  </Result>
);
