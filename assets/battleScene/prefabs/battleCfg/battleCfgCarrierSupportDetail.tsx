/*
 * A dialog with the details of one supporting robot. The panel on top shows its portrait and
 * figures over a dimmed picture; below come the cooldown line and two rich texts, parted by a
 * line.
 */
import { color, Dialog, Frame, font, Image, Line, Rich, Stars, Text } from '@kit';
import { battleCfgCarrierSupportDetail } from '@/battle/ui/config/battleCfgCarrierSupportDetail';
import { Sprite } from '@/engine';

/**
 * Start of the texts beside the portrait. Without as const, align would widen to string and no
 * longer fit a property that takes fixed words.
 */
const left = { align: 'left', x: -100 } as const;

/**
 * The shade is a child of _imgBg, so it lies over the picture and under the texts. The colour of
 * 128 and the icon of 116 share a centre, which leaves a rim of 6.
 */
export default (
  <Dialog title="battleCfg_robot" width={640} height={560} is={battleCfgCarrierSupportDetail}>
    <Frame look="row" width={580} height={170} y={100}>
      <node name="_imgBg" width={576} height={166}>
        <Sprite />
        <Image path="kit/white" tint={{ ...color.deep, a: 130 }} width={576} height={166} />
      </node>
      <node name="_img_color" width={128} height={128} x={-200}>
        <Sprite />
      </node>
      <node name="_icon" width={116} height={116} x={-200}>
        <Sprite />
      </node>
      <Stars size={22} x={-200} y={-48} />
      <Text name="_labName" lan="" size={font.head} bold outline={color.deep} {...left} y={50} width={300} />
      <Text name="_labStrength" lan="" size={font.small} {...left} y={16} width={180} />
      <Text name="_labPosition" lan="" size={font.small} tint={color.soft} align="left" x={100} y={16} width={180} />
      <Text name="_labAttack" lan="" size={font.small} {...left} y={-14} width={180} />
      <Text lan="embattle_combat" size={font.small} tint={color.soft} {...left} y={-50} />
      <Text name="_labPower" size={font.head} bold tint={color.gold} align="left" x={-20} y={-50} width={200} />
    </Frame>
    <Text name="_labCd" lan="" size={font.small} bold tint={color.accent} align="left" x={-280} y={-14} width={400} />
    <Rich name="_approach" align="left" size={font.small} x={-280} y={-62} width={560} />
    <Line width={560} y={-110} />
    <Rich name="_approachEffect" align="left" size={font.small} x={-280} y={-160} width={560} />
  </Dialog>
);
