/*
 * Lays out the level-up popup: four numbered attribute rows in a column, for carrierPageSuccPrefab
 * to fill.
 */
import { AttrLine, Column, Result } from '@kit';
import { carrierPageSuccPrefab } from '@/fleet/carrier/science/carrierPageSuccPrefab';

export default (
  <Result title="carrier_levelUp" is={carrierPageSuccPrefab}>
    <Column gap={8}>
      {[0, 1, 2, 3].map((i) => (
        <AttrLine name={`_carrier_pro${i}`} grows width={560} />
      ))}
    </Column>
  </Result>
);
