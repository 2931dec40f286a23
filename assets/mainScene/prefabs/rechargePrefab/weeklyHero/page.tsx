/*
 * Builds the page of weekly packs, one layout for both types. The type goes to weeklyHeroPrefab as
 * a property and also picks the title: 1 gives recharge_tab_10 and 2 gives recharge_tab_11. A
 * dimmed background lies under the title and the four-column list of cards.
 */
import { ActivityPage, color, Frame, font, Image, ItemList, List, PAGE, Text, TextButton } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { weeklyHeroItemPrefab } from '@/economy/gifts/weekly/weeklyHeroItemPrefab';
import { weeklyHeroPrefab } from '@/economy/gifts/weekly/weeklyHeroPrefab';
import { type Piece, part, Sprite } from '@/engine';

/**
 * The list gives each row 352, so cards 340 high stand 12 apart.
 */
const CARD = { width: 228, height: 340 };

/**
 * The _frame picture comes first, so the panel and the contents lie over it. The buy button at y
 * -132 and the limit text at -128 take the same place at the foot of the card, so they would
 * overlap if both were shown.
 */
const card = (
  <node name="weeklyHeroItemPrefab" {...CARD} is={weeklyHeroItemPrefab}>
    <node name="_frame" {...CARD}>
      <Sprite />
    </node>
    <Frame look="row" {...CARD} />
    <node name="_star" width={34} height={34} x={-92} y={142}>
      <Sprite />
    </node>
    <Frame look="row" width={172} height={32} x={16} y={142} />
    <Text name="_title" lan="" size={font.small} bold x={16} y={142} width={156} />
    <ItemList columns={2} lines={2} size={84} y={28} />
    <Text name="_labLeft" lan="" size={font.small} tint={color.soft} y={-88} width={200} />
    <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={184} height={50} y={-132} />
    <Text name="_labBuyLimit" lan="1_activity_100006" size={font.body} bold tint={color.soft} y={-128} width={200} />
    <Image name="_red" path="kit/dot" width={22} height={22} x={90} y={-110} />
  </node>
);

/** The packs of the week: 1 for units, 2 for the player's growth. */
export const WeeklyPage = ({ type }: { type: 1 | 2 }): Piece => (
  <ActivityPage is={part(weeklyHeroPrefab, { type })}>
    <node name="_bg" width={PAGE.width - 4} height={PAGE.height - 4}>
      <Sprite color={{ ...color.white, a: 110 }} />
    </node>
    <node name="_title" width={420} height={90} y={246}>
      <Sprite />
      {part(i18nSprite)}
      <Text lan={`recharge_tab_${9 + type}`} size={font.title} bold outline={color.deep} width={380} />
    </node>
    <List name="_scrollview" width={960} height={470} y={-56} space={352} columns={4} cell={card} />
  </ActivityPage>
);
