/*
 * Builds a two-column page: a side panel with buffs, the top three, score and rank on the left,
 * and a scrolling list of challenges on the right. `order` is the template for a list row, and it
 * carries its own reward list and a lock layer. The constants keep the columns and the parts of a
 * row aligned.
 */
import { ActivityPage, color, Frame, font, Image, ItemIcon, List, Text, TextButton, TopThree } from '@kit';
import { infiniteChallengeItem, infiniteChallengePrefab } from '@/modes/challenge/activity/infiniteChallenge';

/**
 * Shared by the row, its lock layer and the list, so the three stay equally wide.
 */
const ROW = { width: 650, height: 116 } as const;
/**
 * Centre of the side panel, which spans -481 to -171; the list at x 164 starts at -161, leaving a
 * gap of 10.
 */
const SIDE = -326;
/**
 * `as const` keeps `align` the literal 'left' instead of a plain string. The x lies 15 inside the
 * row's left edge at -325.
 */
const left = { align: 'left', x: -310 } as const;
const button = { width: 132, height: 50, x: 246 };

/**
 * `_img_Mask` comes after the button and covers the full row, with its lock and text around the
 * button's place near x 246.
 */
const order = (
  <Frame name="infiniteChallengeItem" look="row" {...ROW} is={infiniteChallengeItem}>
    <Text name="_txt_title" lan="" bold {...left} y={30} width={220} />
    <Text name="_caption" lan="" size={font.small} tint={color.soft} {...left} y={-32} width={200} />
    <Text name="_score" size={font.small} bold tint={color.gold} {...left} y={0} width={200} />
    <List
      name="_scrollview"
      horizontal
      width={250}
      height={84}
      x={40}
      space={82}
      cell={<ItemIcon name="itemIconPrefab" size={76} />}
    />
    <TextButton name="_btnGo" lan="" label="_labGo" kind="main" {...button} />
    <node name="_img_Mask" {...ROW}>
      <Frame look="row" tint={{ ...color.deep, a: 170 }} {...ROW} />
      <Image path="kit/iconLock" tint={color.soft} width={24} height={24} x={246} y={22} />
      <Text name="_txt_unlock" lan="" size={font.small} x={244} y={-16} width={148} />
    </node>
  </Frame>
);

/**
 * In the list, `height={500}` follows the spread of `ROW` and so replaces its 116. Rows advance by
 * 126, so nearly four are visible.
 */
export default (
  <ActivityPage
    title="infiniteChallenge_title"
    text="infiniteChallenge_text"
    time="_timeCoutdown"
    is={infiniteChallengePrefab}
  >
    <Frame look="row" width={310} height={500} x={SIDE} />
    <Text lan="5_infiniteChallenge1" bold x={SIDE} y={224} width={280} />
    <Text name="_buff" lan="" size={font.small} tint={color.gold} x={SIDE} y={194} width={286} />
    <Text name="_buffNext" lan="" size={font.small} tint={color.soft} x={SIDE} y={166} width={286} />
    <TopThree x={SIDE} y={56} />
    <Text lan="5_infiniteChallenge7" size={font.small} tint={color.soft} align="left" x={-466} y={-66} width={130} />
    <Text name="_score" bold tint={color.gold} align="right" x={-186} y={-66} width={140} />
    <Text lan="5_infiniteChallenge8" size={font.small} tint={color.soft} align="left" x={-466} y={-104} width={130} />
    <Text name="_rank" lan="" bold align="right" x={-186} y={-104} width={140} />
    <TextButton name="_btnDetail" lan="4_guild123" width={200} height={50} x={SIDE} y={-154} />
    <Text name="_count" lan="" size={font.small} x={SIDE} y={-214} width={286} />
    <List name="_scrollview" {...ROW} height={500} x={164} space={ROW.height + 10} cell={order} />
  </ActivityPage>
);
