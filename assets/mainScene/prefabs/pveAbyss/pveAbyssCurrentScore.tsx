import { color, Frame, font, Head, ItemIcon, Text } from '@kit';
import { Widget } from '@/engine';
import { pveAbyssCurrentScore } from '@/modes/pve/abyss/pveAbyssCurrentScore';

const SPACE = 64;
/** Teammates and bosses stand on both sides of the boss's own bar. */
const ASIDE = 300;

export default (
  <node width={800} height={110} is={pveAbyssCurrentScore}>
    <Widget top={96} />
    {[0, 1, 2].map((place) => (
      <Head name={`_head${place}`} x={-ASIDE + SPACE * (place - 1)} scaleX={0.6} scaleY={0.6} />
    ))}
    {[0, 1, 2].map((place) => (
      <ItemIcon name={`_boss${place}`} size={60} x={ASIDE + SPACE * (place - 1)} />
    ))}
    <Frame
      name="_watchBattle"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 200 }}
      width={200}
      height={30}
      x={-ASIDE}
      y={-54}
    >
      <Text lan="abyss_watching" size={font.small} width={184} />
    </Frame>
  </node>
);
