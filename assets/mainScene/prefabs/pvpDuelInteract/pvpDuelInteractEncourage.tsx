/*
 * Builds the cheering dialog: a horizontal list of cards, each with a picture, a layer text and a
 * cost, and one button below them. A card is pressable as a whole, and the cheer button is
 * separate, so choosing and confirming are two steps.
 */
import { color, Dialog, Frame, font, Image, List, Text, TextButton } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { pvpDuelInteractEncourage, pvpDuelInteractEncourageItem } from '@/modes/duel/encourage';

/**
 * The list takes its height and step from here: 190 + 20 = 210 per card, so three cards need 610
 * of its 620.
 */
const CARD = { width: 190, height: 230 };

/**
 * `_select` and `_check` are not made inactive here, so code has to switch them off on cards that
 * are not chosen.
 */
const Kind = (
  <Frame name="pvpDuelInteractEncourageItem" look="row" {...CARD} is={pvpDuelInteractEncourageItem}>
    {part(Button)}
    <Frame name="_select" look="select" {...CARD} />
    <node name="_picture" width={110} height={110} y={30}>
      <Sprite />
    </node>
    <Text name="_labLayer" lan="" size={font.small} bold tint={color.accent} y={-46} width={170} />
    <node name="_icon" width={32} height={32} x={-34} y={-84}>
      <Sprite />
    </node>
    <Text name="_labCost" bold tint={color.gold} align="left" x={-18} y={-84} width={90} />
    <Image name="_check" path="kit/iconCheck" tint={color.good} width={30} height={30} x={72} y={92} />
  </Frame>
);

export default (
  <Dialog title="duel_cheer" width={720} height={480} is={pvpDuelInteractEncourage}>
    <List name="_scrollview" horizontal width={620} height={CARD.height} y={10} space={CARD.width + 20} cell={Kind} />
    <TextButton name="_btnEncourage" lan="duel_cheer" kind="main" width={220} y={-170} />
  </Dialog>
);
