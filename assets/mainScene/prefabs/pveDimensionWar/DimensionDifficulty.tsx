/*
 * Lays out the choice between two difficulties as two cards side by side, each with its rewards,
 * enemies and start button.
 */
import { color, Dialog, Frame, font, Text, TextButton, ValueRow } from '@kit';
import { DimensionDifficulty } from '@/modes/pve/dimension_war/DimensionDifficulty';

const CARD = { width: 340, height: 300 } as const;

/**
 * The value labels are numbered across the cards: `_lab1` and `_lab2` on the first, `_lab3` and
 * `_lab4` on the second. `_minPower` belongs to the dialog, not to a card, but lies over the
 * second one, just above its button; it starts hidden.
 */
export default (
  <Dialog title="dimensionWar_difficulty" width={780} height={470} is={DimensionDifficulty}>
    <Frame name="_difficulty1" look="row" {...CARD} x={-180} y={-16}>
      <Text lan="dimensionWar_hard" size={font.head} bold y={112} width={300} />
      <ValueRow lan="dimensionWar_rewards" valueName="_lab1" width={300} y={56} />
      <ValueRow lan="dimensionWar_enemies" valueName="_lab2" width={300} y={10} />
      <TextButton name="_btn_1" lan="dimensionWar_begin" kind="main" y={-104} />
    </Frame>
    <Frame name="_difficulty2" look="row" {...CARD} x={180} y={-16}>
      <Text lan="dimensionWar_hardest" size={font.head} bold tint={color.gold} y={112} width={300} />
      <ValueRow lan="dimensionWar_rewards" valueName="_lab3" width={300} y={56} />
      <ValueRow lan="dimensionWar_enemies" valueName="_lab4" width={300} y={10} />
      <TextButton name="_btn_2" lan="dimensionWar_begin" kind="main" y={-104} />
    </Frame>
    <Text name="_minPower" lan="" size={font.small} tint={color.bad} x={180} y={-64} width={320} active={false} />
  </Dialog>
);
