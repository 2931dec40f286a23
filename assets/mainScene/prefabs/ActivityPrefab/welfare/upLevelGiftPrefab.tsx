/*
 * Builds a list page with a VIP header: the head picture, the level, an icon, and a progress bar
 * with its text. The script given in `is` drives the page, and `cell` is the template repeated for
 * each row. Header nodes with underscore names have no text or picture here, so they are blank
 * until filled.
 */
import { Bar, CLAIM_ROW, ClaimRow, color, font, HeadPicture, ListPage, Text } from '@kit';
import { upLevelGiftItemPrefab } from '@/economy/gifts/welfare/upLevelGiftItemPrefab';
import { upLevelGiftPrefab } from '@/economy/gifts/welfare/upLevelGiftPrefab';
import { Sprite } from '@/engine';

const head = (
  <>
    <HeadPicture />
    <Text lan="activity_upLevelGift" size={font.title} bold align="left" x={-472} width={400} />
    <Text text="VIP" size={font.body} bold tint={color.gold} x={20} />
    <Text name="_vip_level" size={font.head} bold tint={color.gold} align="left" x={46} width={50} />
    <node name="_vip_icon" width={40} height={40} x={116}>
      <Sprite />
    </node>
    <Bar name="_pro1" width={190} height={12} x={242} y={-12} tint={color.gold} />
    <Text name="_vip_exp" size={font.small} x={242} y={12} width={190} />
  </>
);

/**
 * `ClaimRow` takes node names as props, so these strings decide what its labels are called in the
 * tree.
 */
const cell = (
  <ClaimRow
    name="upLevelGiftItemPrefab"
    title="_textTitle"
    text="_desc"
    received="_txtReceived"
    ahead="_txtNoNum"
    is={upLevelGiftItemPrefab}
  />
);

export default <ListPage head={head} space={CLAIM_ROW.space} cell={cell} is={upLevelGiftPrefab} />;
