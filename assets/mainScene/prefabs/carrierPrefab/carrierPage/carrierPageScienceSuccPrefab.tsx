/*
 * Lays out the popup for an unlocked technology, a wide picture above a name, both left for
 * carrierPageScienceSuccPrefab to fill.
 */
import { font, Result, Text } from '@kit';
import { Sprite } from '@/engine';
import { carrierPageScienceSuccPrefab } from '@/fleet/carrier/science/carrierPageScienceSuccPrefab';

export default (
  <Result title="carrier_techUnlocked" is={carrierPageScienceSuccPrefab}>
    <node name="_img_icon" width={330} height={186} y={30}>
      <Sprite />
    </node>
    <Text name="_txt_scienceName" lan="" size={font.title} bold y={-100} />
  </Result>
);
