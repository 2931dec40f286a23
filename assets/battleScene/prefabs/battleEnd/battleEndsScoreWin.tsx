/*
 * Shows a score bar with four grade labels, a pass mark, a last-fight note and a cards button.
 */
import { color, Frame, font, Score, Text, TextButton } from '@kit';
import { battleEndsScoreWin } from '@/battle/ui/results/battleEndsScoreWin';

/** Where the grades begin on the bar. */
const MARKS = [-92, -51, -9, 54];

/**
 * The score sits at x -70, so each mark is moved by the same amount: -92 becomes -162 and 54
 * becomes -16. Move both together.
 */
export default (
  <Frame look="panel" width={600} height={130} is={battleEndsScoreWin}>
    <Score x={-70} y={10} />
    {MARKS.map((x, i) => (
      <Text name={`_labRound${i + 1}`} size={font.tiny} tint={color.soft} x={x - 70} y={-18} />
    ))}
    <Text name="_imgIconPassScore" lan="battle_passScore" size={font.tiny} tint={color.accent} x={170} y={-44} />
    <Text name="_labLast" lan="battle_lastFight" size={font.tiny} tint={color.soft} x={-110} y={-44} />
    <TextButton name="_btnCards" lan="battle_cardsWait" size={font.small} width={360} height={38} y={-87} />
  </Frame>
);
