import { Bar, color, Dialog, font, IconButton, Image, Text, TextButton } from '@kit';
import { ref, Slider, Sprite } from '@/engine';
import { pvpQualifyingBuy } from '@/modes/qualifying/pvpQualifyingBuy';

const WIDTH = 320;

export default (
  <Dialog title="qualifying_buy" width={680} height={420} is={pvpQualifyingBuy}>
    <Text name="_labEnableBuyCount" lan="" size={font.small} tint={color.soft} y={110} width={600} />
    <Text name="_labTitle" lan="" bold y={66} width={600} />
    <TextButton name="_btnMin" lan="countPicker_min" size={font.small} width={76} height={48} x={-280} />
    <IconButton name="_btnSub" icon="iconMinus" width={48} height={48} x={-208} />
    <node width={WIDTH} height={48}>
      <Bar name="_progressBar" width={WIDTH} height={14} />
      <node name="_slider" width={WIDTH} height={48}>
        <Slider handle={ref('knobTickets')} />
        <Image name="knobTickets" path="kit/slot" width={34} height={34} />
      </node>
    </node>
    <IconButton name="_btnAdd" icon="iconPlus" width={48} height={48} x={208} />
    <TextButton name="_btnMax" lan="countPicker_max" size={font.small} width={76} height={48} x={280} />
    <node name="_icon" width={40} height={40} x={-66} y={-66}>
      <Sprite />
    </node>
    <Text name="_num" bold align="right" x={6} y={-66} />
    <Text name="_labMax" bold align="left" x={8} y={-66} />
    <TextButton name="_cancel" lan="3_common1" x={-110} y={-140} />
    <TextButton name="_btnBet" lan="3_common2" kind="main" x={110} y={-140} />
  </Dialog>
);
