/*
 * Lists recharge goals under a banner of its own. Because the page gets `head` instead of a title
 * and text, the banner has to bring the title, description and countdown itself. The rows are the
 * shared claim rows without a progress bar.
 */
import { CLAIM_ROW, ClaimRow, color, Frame, font, ListPage, PAGE, Text } from '@kit';
import { limitTimeRechargeItemPrefab } from '@/activities/general/limitTimeRecharge/limitTimeRechargeItemPrefab';
import { limitTimeRechargePrefab } from '@/activities/general/limitTimeRecharge/limitTimeRechargePrefab';
import { hex, type Piece, Sprite } from '@/engine';

/**
 * Left edge for the title and the description, 26 inside the page; deriving it from `PAGE.width`
 * keeps both in line if the page is resized.
 */
const LEFT = -PAGE.width / 2 + 26;

/** Dark on a light banner, unlike those of other panels. */
const head: Piece = (
  <>
    <node name="_titleBg" width={PAGE.width - 4} height={92}>
      <Sprite />
    </node>
    <Text name="_labTitle" lan="" size={font.title} bold tint={color.dark} align="left" x={LEFT} y={18} width={460} />
    <Frame
      name="_box"
      look="plate"
      border={8}
      tint={{ ...hex('#ffffff'), a: 130 }}
      width={560}
      height={30}
      x={-204}
      y={-22}
    />
    <Text name="_labText" lan="" size={font.small} bold tint={color.dark} align="left" x={LEFT} y={-22} width={540} />
    <Frame
      name="_timeBg"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 215 }}
      width={190}
      height={32}
      x={386}
      y={-18}
    >
      <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} width={176} />
    </Frame>
  </>
);

const cell = (
  <ClaimRow
    name="limitTimeRechargeItemPrefab"
    received="_blackBg"
    go="_btnGo"
    hasBar={false}
    is={limitTimeRechargeItemPrefab}
  />
);

/**
 * The banner's sprite and its texts start empty, so the page component has to fill them.
 */
export default <ListPage head={head} space={CLAIM_ROW.space} cell={cell} is={limitTimeRechargePrefab} />;
