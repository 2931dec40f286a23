/*
 * Shows gifts in two columns beside a large picture on the left. The picture's place can hold a
 * skeleton, a hero image or a gift box, all centred at x -310.
 */
import { ActivityPage, GIFT_CARD, GiftCard, Image, List } from '@kit';
import { limitTimeGiftConfig2 } from '@/activities/general/limitTimeGift/limitTimeGiftConfig2';
import { limitTimeGiftItem1 } from '@/activities/general/limitTimeGift/limitTimeGiftItem1';
import { Skeleton, Sprite } from '@/engine';

const WIDTH = 290;

/**
 * The skeleton and the hero start inactive, so the gift box is what shows until a component
 * changes that. The list is (290 + 12) * 2 = 604 wide.
 */
export default (
  <ActivityPage title="limitTimeGift_title" text="limitTimeGift_text" time="_timeCoutdown" is={limitTimeGiftConfig2}>
    <node name="_spine" x={-310} y={-180} scaleX={0.5} scaleY={0.5} active={false}>
      <Skeleton />
    </node>
    <node name="_img_hero" width={400} height={460} x={-310} active={false}>
      <Sprite />
    </node>
    <Image name="_img_gift" path="mainScene/img/city/specialGift" width={250} height={250} x={-310} />
    <List
      name="_scrollview"
      width={(WIDTH + 12) * 2}
      height={500}
      x={170}
      space={GIFT_CARD.space}
      columns={2}
      cell={<GiftCard name="limitTimeGiftItem1" width={WIDTH} is={limitTimeGiftItem1} />}
    />
  </ActivityPage>
);
