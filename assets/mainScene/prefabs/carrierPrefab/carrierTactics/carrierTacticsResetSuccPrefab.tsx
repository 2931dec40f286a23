/*
 * Lays out the popup after a reset: the two levels, drawn by the Levels of the upgrade popup,
 * above up to three returned items. Its component therefore finds the levels under the same names,
 * _txt_left_lv and _txt_right_lv.
 */
import { color, font, ItemIcon, StagedResult, Text } from '@kit';
import { Layout } from '@/engine';
import { carrierTacticsResetSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsResetSuccPrefab';
import { Levels } from './carrierTacticsUpgradeSuccPrefab';

export default (
  <StagedResult title="tactics_resetDone" is={carrierTacticsResetSuccPrefab}>
    <Levels y={92} />
    <Text lan="tactics_returned" size={font.small} tint={color.soft} y={40} />
    <node width={360} y={-42}>
      <Layout type="horizontal" spacingX={24} />
      {[0, 1, 2].map((i) => (
        <ItemIcon name={`_itemIconPrefab${i}`} />
      ))}
    </node>
  </StagedResult>
);
