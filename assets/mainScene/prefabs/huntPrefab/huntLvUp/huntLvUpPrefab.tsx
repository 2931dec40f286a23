/*
 * Lays out the dialog where the camps are raised: the amount of the item at the top and a grid of
 * panels, three to a line. A panel shows the present bonuses through Bonus, and the next level's
 * values beside them on the same lines.
 */
import { color, Dialog, Frame, font, Image, ItemNum, List, NeedNum, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { huntLvUpItemPrefab } from '@/modes/challenge/hunt/huntLvUpItemPrefab';
import { huntLvUpPrefab } from '@/modes/challenge/hunt/huntLvUpPrefab';

/** What an attribute rises by, and what it will. */
const Bonus = ({ lan, name, y }: { lan: string; name: string; y: number }): Piece => (
  <>
    <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-126} y={y} width={120} />
    <Text name={name} size={font.small} bold align="right" x={48} y={y} width={60} />
  </>
);

/**
 * For right-aligned text x is the right edge: the present value ends at 48, the arrow spans 53 to
 * 67 and the next value ends at 130.
 */
const next = { size: font.small, bold: true, tint: color.good, align: 'right', width: 64 } as const;
/**
 * _nodeNextLv gathers the arrows, next values, price and button, so hiding that one node clears
 * them all for _maxTip, which starts hidden in the same area. The node is centred on the panel, so
 * its y values of 26 and -2 must stay equal to those of the Bonus lines.
 */
const cell = (
  <Frame name="huntLvUpItemPrefab" look="panel" width={290} height={226} is={huntLvUpItemPrefab}>
    <node name="_race" width={48} height={48} x={-102} y={76}>
      <Sprite />
    </node>
    <Text name="_name" lan="" bold align="left" x={-68} y={88} width={190} />
    <Text name="_level" lan="" size={font.small} tint={color.gold} align="left" x={-68} y={62} width={190} />
    <Bonus lan="hp_max_per" name="_hp" y={26} />
    <Bonus lan="atk_per" name="_atk" y={-2} />
    <node name="_nodeNextLv" width={290} height={226}>
      <Image path="kit/iconNext" tint={color.good} width={14} height={14} x={60} y={26} />
      <Image path="kit/iconNext" tint={color.good} width={14} height={14} x={60} y={-2} />
      <Text name="_nextHp" {...next} x={130} y={26} />
      <Text name="_nextAtk" {...next} x={130} y={-2} />
      <NeedNum x={16} y={-38} />
      <TextButton name="_btnLvUp" kind="main" lan="hunt_campUp" width={180} height={46} y={-80} />
    </node>
    <Text name="_maxTip" lan="hunt_campMax" tint={color.gold} y={-66} width={250} active={false} />
  </Frame>
);

export default (
  <Dialog title="hunt_camps" width={980} height={620} stays is={huntLvUpPrefab}>
    <ItemNum name="_itemNum" x={-380} y={268} />
    <List name="_list" width={920} height={484} y={-30} columns={3} space={240} cell={cell} />
  </Dialog>
);
