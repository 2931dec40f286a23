/*
 * Shows the Christmas gift packs in one horizontal row, each a GiftCard with an added picture and
 * a red dot.
 */
import { ActivityPage, GiftCard, Image, List, PAGE } from '@kit';
import { christmasGiftItemPrefab, christmasGiftPrefab } from '@/activities/festival/panels/gifts/christmasGiftPrefab';
import { Sprite } from '@/engine';

/**
 * A quarter of this is the card spacing, so four cards fill the list at any page width.
 */
const WIDTH = PAGE.width - 40;

const card = (
  <GiftCard name="christmasGiftItemPrefab" is={christmasGiftItemPrefab}>
    <node name="_imgGiftBg" width={150} height={150} y={196}>
      <Sprite />
    </node>
    <Image name="_redNode" path="kit/dot" width={22} height={22} x={100} y={104} />
  </GiftCard>
);

export default (
  <ActivityPage title="limitTimeGift_title" text="limitTimeGift_text" time="_timeCoutdown" is={christmasGiftPrefab}>
    <List name="_scrollview" horizontal width={WIDTH} height={560} y={-70} space={WIDTH / 4} cell={card} />
  </ActivityPage>
);
