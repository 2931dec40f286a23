/*
 * Lays out the upgrade popup, the change of level above four attribute rows. Levels is shared with
 * the reset popup. In it each "Lv." ends 4 units before its number starts, and the number grows to
 * the right, so the left one has 76 units before it meets the arrow.
 */
import { AttrLine, Column, color, Image, Result, Text } from '@kit';
import type { Piece } from '@/engine';
import { carrierTacticsUpgradeSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsUpgradeSuccPrefab';

/** From one level to another. */
export const Levels = ({ y }: { y: number }): Piece => (
  <node y={y}>
    <Text text="Lv." size={36} bold align="right" x={-100} />
    <Text name="_txt_left_lv" size={36} bold align="left" x={-96} />
    <Image path="kit/iconNext" tint={color.good} width={40} height={40} />
    <Text text="Lv." size={36} bold tint={color.good} align="right" x={100} />
    <Text name="_txt_right_lv" size={36} bold tint={color.good} align="left" x={104} />
  </node>
);

export default (
  <Result title="tactics_upgraded" height={340} is={carrierTacticsUpgradeSuccPrefab}>
    <Levels y={118} />
    <Column gap={8} y={-34}>
      {[0, 1, 2, 3].map((i) => (
        <AttrLine name={`_carrier_pro${i}`} grows width={560} />
      ))}
    </Column>
  </Result>
);
