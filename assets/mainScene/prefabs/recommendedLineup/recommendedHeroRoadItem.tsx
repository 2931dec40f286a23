/*
 * Draws one row of advice for a hero: a type picture on the left, title, score and two bars in the
 * middle, and a button on the right that leads to the upgrade.
 */
import { Bar, color, Frame, font, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { recommendedHeroRoadItem } from '@/formation/recommended/recommendedHeroRoadItem';

/**
 * Centred at 6 and 360 wide, the bars run from -174 to 186, the same x values that anchor the
 * title and the score.
 */
const bar = { width: 360, height: 10, x: 6 };

export default (
  <Frame name="recommendedHeroRoadItem" look="row" width={760} height={124} is={recommendedHeroRoadItem}>
    <node name="_imgType" width={92} height={92} x={-316}>
      <Sprite />
    </node>
    <Text name="_labTitle" lan="" bold align="left" x={-174} y={38} width={180} />
    <Text name="_labScore" lan="" size={font.small} tint={color.gold} bold align="right" x={186} y={38} width={170} />
    <Bar name="_barOwn" {...bar} y={10} />
    <Bar name="_barBest" {...bar} tint={color.soft} y={-8} />
    <Text name="_labPercent" lan="" size={font.small} tint={color.soft} align="left" x={-174} y={-36} width={360} />
    <TextButton name="_btnUp" lan="recommended_up" size={font.small} width={140} height={52} x={286} />
  </Frame>
);
