/*
 * Lays out a dialog for sweeping a boss: picture on the left, four left-aligned texts beside it,
 * and cancel and confirm buttons below. The texts that depend on the boss have an empty lan, so
 * they show nothing until pveMASweepPrefab, attached through is, fills them.
 */
import { color, Dialog, font, ItemNum, NeedNum, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pveMASweepPrefab } from '@/modes/pve/annihilation/pveMASweepPrefab';

/**
 * The price stays hidden until it is activated, and sits 46 above the confirm button it belongs
 * to.
 */
export default (
  <Dialog width={620} height={420} is={pveMASweepPrefab}>
    <ItemNum name="_itemNumGold" x={-200} y={166} />
    <node name="_bg_small" width={190} height={190} x={-180} y={20}>
      <Sprite />
    </node>
    <Text name="_bossName" lan="" size={font.title} bold align="left" x={-50} y={92} width={300} />
    <Text name="_level" lan="" bold tint={color.gold} align="left" x={-50} y={50} width={300} />
    <Text name="_desc" lan="" align="left" x={-50} y={12} width={300} />
    <Text name="_sweepLb" lan="" size={font.small} tint={color.soft} align="left" x={-50} y={-26} width={300} />
    <TextButton name="_cancel" lan="3_common1" x={-120} y={-150} />
    <TextButton name="_qure" lan="anni_sweep" kind="main" x={120} y={-150} />
    <NeedNum name="_price" x={126} y={-104} active={false} />
  </Dialog>
);
