import { AttrLine, color, Image, Result, Text } from '@kit';
import { Layout, type Piece } from '@/engine';
import { card_level_up } from '@/units/results/card_level_up';

/** A level and what has become of it. */
export const Levels = ({ y }: { y: number }): Piece => (
  <node y={y}>
    <Text name="_labLevel" size={32} bold tint={color.soft} x={-110} width={150} />
    <Image path="kit/iconNext" tint={color.good} width={34} height={34} />
    <Text name="_labLevelNew" size={32} bold tint={color.good} x={110} width={150} />
  </node>
);

/** Lines for up to four attributes; those that don't grow leave no gap. */
export const Growth = ({ y, width = 520 }: { y: number; width?: number }): Piece => (
  <node name="_attrs" width={width} height={170} anchorY={1} y={y}>
    <Layout type="vertical" spacingY={6} />
    {[0, 1, 2, 3].map((i) => (
      <AttrLine name={`attr${i}`} grows width={width} />
    ))}
  </node>
);

export default (
  <Result title="hero_levelUp" height={300} is={card_level_up}>
    <Levels y={104} />
    <Growth y={66} />
  </Result>
);
