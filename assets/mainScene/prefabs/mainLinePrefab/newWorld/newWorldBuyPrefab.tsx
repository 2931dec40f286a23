import { Bar, color, Dialog, font, IconButton, Image, ItemIcon, Text, TextButton } from '@kit';
import { ref, Slider } from '@/engine';
import { newWorldBuyPrefab } from '@/mainline/newWorld/newWorldBuyPrefab';

const TRACK = { width: 320, height: 14 };

export default (
  <Dialog title="recovery_count" width={640} height={440} closable={false} is={newWorldBuyPrefab}>
    <ItemIcon size={96} y={92} />
    <Text name="_name" lan="" bold y={22} width={400} />
    <Text name="_num" size={font.head} bold tint={color.gold} y={-18} />
    <Bar name="_progressBar" {...TRACK} y={-66} />
    <node name="_slider" width={TRACK.width} height={40} y={-66}>
      <Slider handle={ref('knob')} />
      <Image name="knob" path="kit/knob" width={32} height={32} />
    </node>
    <TextButton name="_btnMin" lan="countPicker_min" size={font.small} width={64} height={44} x={-266} y={-66} />
    <IconButton name="_btnMinus" icon="iconMinus" width={44} height={44} x={-204} y={-66} />
    <IconButton name="_btnPlus" icon="iconPlus" width={44} height={44} x={204} y={-66} />
    <TextButton name="_btnMax" lan="countPicker_max" size={font.small} width={64} height={44} x={266} y={-66} />
    <TextButton name="_cancel" lan="3_common1" width={200} x={-120} y={-156} />
    <TextButton name="_buy" lan="3_common2" kind="main" width={200} x={120} y={-156} />
  </Dialog>
);
