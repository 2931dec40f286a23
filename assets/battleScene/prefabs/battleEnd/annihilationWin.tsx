/*
 * The result of an annihilation battle: score, pass score and totals on top, and four reward cards
 * below.
 */
import { color, font, RewardCard, Row, Score, Text } from '@kit';
import { annihilationCard } from '@/battle/ui/results/annihilationCard';
import { annihilationWin } from '@/battle/ui/results/annihilationWin';
import { Sprite } from '@/engine';

/**
 * The scale is set on the row, so it shrinks the gaps with the cards: 16 becomes about 13.
 * _labLevel is aligned right and _labTotal left, so they meet near x 24.
 */
export default (
  <node width={600} height={300} is={annihilationWin}>
    <Score x={-60} y={92} />
    <node name="_nodeRootPassScore" x={-250} y={54}>
      <node name="_imgIconPassScore" width={34} height={34}>
        <Sprite />
      </node>
      <Text name="_labPassScore" size={font.small} bold align="left" x={22} />
    </node>
    <Text name="_labLevel" lan="" size={font.small} tint={color.soft} align="right" x={20} y={48} />
    <Text name="_labTotal" size={font.small} bold align="left" x={28} y={48} />
    <node name="_layout" x={190} y={48}>
      <Text lan="battle_moreCards" size={font.small} bold tint={color.gold} />
    </node>
    <Row gap={16} y={-34} scaleX={0.84} scaleY={0.84}>
      {[0, 1, 2, 3].map((i) => (
        <RewardCard name={`_annihilationCard_${i}`} is={annihilationCard} />
      ))}
    </Row>
  </node>
);
