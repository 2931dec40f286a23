/*
 * Builds the pack shop of the draws, with two tabs, a time label and a grid of gift cards;
 * collectBuildGift runs the screen and collectBuildGiftItem each card.
 */
import { color, font, GIFT_CARD, GiftCard, HomeButton, Image, ItemNum, List, Row, Screen, Tab, Text } from '@kit';
import { collectBuildGift } from '@/economy/draws/collections/collectBuildGift';
import { collectBuildGiftItem } from '@/economy/draws/collections/collectBuildGiftItem';
import { part, ToggleGroup } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * The name and the red dot are added as children to the card of the kit.
 */
const card = (
  <GiftCard name="collectBuildGiftItem" is={collectBuildGiftItem}>
    <Text name="_labName" lan="" bold y={96} width={200} />
    <Image name="_red" path="kit/dot" width={22} height={22} x={100} y={104} />
  </GiftCard>
);

const bar = (
  <>
    <ItemNum x={440} y={-36} />
    <HomeButton />
  </>
);

/**
 * Five columns share 1220, so each has 244. The row pitch comes from GIFT_CARD, which keeps it in
 * step with the card.
 */
export default (
  <Screen title="collect_packs" background="public/img/bg/vault" bar={bar} is={collectBuildGift}>
    <Row gap={8} x={-380} y={240}>
      <ToggleGroup />
      <Tab name="_tab1" lan="5_collectBuildGift_1" width={200}>
        {part(Reminder)}
      </Tab>
      <Tab name="_tab2" lan="5_collectBuildGift_2" width={200}>
        {part(Reminder)}
      </Tab>
    </Row>
    <Text name="_labTime" lan="" size={font.small} tint={color.soft} align="right" x={580} y={240} width={400} />
    <List name="_packs" width={1220} height={530} y={-70} space={GIFT_CARD.space} columns={5} cell={card} />
  </Screen>
);
