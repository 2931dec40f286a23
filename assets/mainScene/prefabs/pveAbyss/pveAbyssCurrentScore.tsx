import { color, Frame, font, Head, ItemIcon, Text } from '@kit';
import { Widget } from '@/engine';
import { pveAbyssCurrentScore } from '@/modes/pve/abyss/pveAbyssCurrentScore';

const SPACE = 80;

export default (
  <node width={560} height={110} is={pveAbyssCurrentScore}>
    <Widget top={96} />
    {[0, 1, 2].map((place) => (
      <Head name={`_head${place}`} x={-230 + SPACE * place} scaleX={0.6} scaleY={0.6} />
    ))}
    {[0, 1, 2].map((place) => (
      <ItemIcon name={`_boss${place}`} size={60} x={70 + SPACE * place} />
    ))}
    <Frame name="_watchBattle" look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={220} height={30} y={-52}>
      <Text lan="abyss_watching" size={font.small} width={200} />
    </Frame>
  </node>
);
