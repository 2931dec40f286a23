/*
 * Lays out the popup for an activated tactic: its icon, with name and level in two lines below,
 * filled by carrierTacticsActiveSuccPrefab.
 */
import { color, font, Result, Text } from '@kit';
import { Sprite } from '@/engine';
import { carrierTacticsActiveSuccPrefab } from '@/fleet/carrier/tactics/carrierTacticsActiveSuccPrefab';

export default (
  <Result title="tactics_activated" is={carrierTacticsActiveSuccPrefab}>
    <node name="_img_tacticsIcon" width={130} height={130} y={44}>
      <Sprite />
    </node>
    <Text name="_txt_tacticsName" lan="" size={font.title} bold y={-56} />
    <Text name="_txt_tacticsLv" size={font.head} bold tint={color.gold} y={-98} />
  </Result>
);
