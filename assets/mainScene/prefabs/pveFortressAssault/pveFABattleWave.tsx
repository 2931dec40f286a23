/*
 * Shows the wave progress of a battle, centred near the top; `_wave` groups bar and text so they
 * can be handled as one.
 */
import { Bar, color, Text } from '@kit';
import { Widget } from '@/engine';
import { pveFABattleWave } from '@/modes/pve/space_warp/pveFABattleWave';

export default (
  <node width={240} height={40} is={pveFABattleWave}>
    <Widget top={100} centerX={0} />
    <node name="_wave" width={240} height={40}>
      <Bar name="_progressBar" width={220} height={14} />
      <Text name="_labProgressWave" bold outline={color.deep} y={20} width={200} />
    </node>
  </node>
);
