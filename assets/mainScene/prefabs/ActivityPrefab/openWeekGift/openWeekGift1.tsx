/*
 * Lays out the week gift as a picture with a purchase plate on the left and the day cards on the
 * right. The cards use an item component from the festival activities, with the kit's claimed and
 * claim parts renamed for it.
 */
import { ActivityPage, color, DayCard, DayCards, Frame, font, Text, TextButton } from '@kit';
import { soOpenWeekGiftItemPrefab } from '@/activities/festival/panels/weekGift/soOpenWeekGiftItemPrefab';
import { openWeekGift1 } from '@/activities/open_server/weekGift/openWeekGift1';
import { Sprite } from '@/engine';

/**
 * The plate overlaps the lowest 42 of the picture and is declared after it, so it is drawn on top.
 * _btn_buy and _btn_buy1 share one spot as the two states of the purchase.
 */
export default (
  <ActivityPage title="openWeekGift_title" text="weekCard_text" time="_timeCoutdown" is={openWeekGift1}>
    <node name="_picture" width={380} height={430} x={-332} y={34}>
      <Sprite />
    </node>
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={310} height={110} x={-332} y={-194}>
      <Text name="_day" lan="" size={font.small} bold tint={color.gold} y={32} width={320} />
      <TextButton name="_btn_buy" label="_buy_text" lan="" kind="main" width={210} height={56} y={-14} />
      <Text name="_btn_buy1" lan="weekCard_bought" size={font.body} bold tint={color.good} y={-14} width={210} />
    </Frame>
    <DayCards
      x={156}
      cell={<DayCard name="soOpenWeekGiftItemPrefab" claimed="_getBg" claim="_btnGet" is={soOpenWeekGiftItemPrefab} />}
    />
  </ActivityPage>
);
