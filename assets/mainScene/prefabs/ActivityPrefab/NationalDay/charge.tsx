/*
 * Builds the page of gifts for days of charging, in two layouts that share the same row builder.
 * `day` turns a table of columns into gift lists, each filled with the `reward` cell; `ChargePage`
 * uses it with `ONE` for two columns, and `TwoTiers` with `TWO` for three. Head texts take their x
 * from the same tables, so they follow when a column moves.
 */
import {
  ActivityPage,
  Bar,
  CLAIM_ROW,
  Claimed,
  color,
  Frame,
  font,
  ItemIcon,
  List,
  PAGE,
  Text,
  TextButton,
} from '@kit';
import { contiCharge } from '@/economy/gifts/chargeDays/contiCharge';
import { contiChargeItem } from '@/economy/gifts/chargeDays/contiChargeItem';
import { contiChargeOtherLayer } from '@/economy/gifts/chargeDays/contiChargeOtherLayer';
import { contiChargeReward } from '@/economy/gifts/chargeDays/contiChargeReward';
import { lbContiChargeItemPrefab } from '@/economy/gifts/chargeDays/lbContiChargeItemPrefab';
import type { Piece } from '@/engine';

const ROW = { width: 960, height: 132 };
/**
 * Both layers of `ChargePage` have this size and the same place, so their heads and lists would
 * overlap if shown together.
 */
const BODY = { width: PAGE.width, height: 524 };

/**
 * The button's `reach` has the size of the whole gift, and its y of 42 cancels the button's -42,
 * so a tap anywhere on the gift counts.
 */
const reward = (
  <node name="contiChargeReward" width={84} height={112} is={contiChargeReward}>
    <ItemIcon size={76} y={12} />
    <Claimed name="_imgGet" width={72} height={72} y={12} />
    <TextButton
      name="_btnGet"
      lan="3_pveVirtualDrill10"
      kind="main"
      size={font.tiny}
      width={72}
      height={28}
      y={-42}
      reach={{ width: 84, height: 112, y: 42 }}
    />
  </node>
);

/**
 * The buttons and state texts of a row share this one place, from x 340 to 464. A height or y
 * after the spread overrides it: the jump button sits 8 lower to clear the progress bar.
 */
const button = { width: 124, height: 48, x: 402 };

/** A day with the columns of its gifts, given by their places and widths. */
const day = (columns: readonly (readonly [x: number, width: number])[]): Piece => (
  <>
    <Text name="_day" lan="" size={font.body} bold align="left" x={-464} width={92} />
    {columns.map(([x, width], i) => (
      <List name={`_scrollview${i + 1}`} horizontal width={width} height={116} x={x} space={90} cell={reward} />
    ))}
    <TextButton name="_btnJump" lan="8_dailySavings_3" size={font.small} {...button} y={-8} />
    <TextButton name="_btnReceive" lan="3_pveVirtualDrill10" kind="main" size={font.small} {...button} />
    <Text name="_btnReceive1" lan="8_firstRecharge_1" size={font.small} tint={color.good} {...button} height={28} />
    <Text name="_btnEnd" lan="5_contiCharge3" size={font.small} tint={color.soft} {...button} height={28} />
    <Text name="_unlocked" lan="8_dailySavings_2" size={font.small} tint={color.soft} {...button} height={28} />
    <Bar name="_pro" width={120} height={8} x={402} y={30}>
      <Text name="_num" size={font.tiny} y={15} width={120} />
    </Bar>
  </>
);

/**
 * Centre and width of each column; the order gives the names `_scrollview1` and `_scrollview2`.
 * The second ends at 170 + 170 = 340, just where the buttons start, so it cannot grow wider.
 */
const ONE = [
  [-190, 360],
  [170, 340],
] as const;
/**
 * The third column ends at 160 + 136 = 296, clear of the buttons. Gifts have a space of 90, so 272
 * holds three and 96 holds one.
 */
const TWO = [
  [-322, 96],
  [-130, 272],
  [160, 272],
] as const;

const Head = ({ x, lan }: { x: number; lan: string }): Piece => (
  <Text lan={lan} size={font.small} bold tint={color.gold} x={x} y={236} width={190} />
);

/**
 * The list reaches up to y 208, below the heads at 236. The space is 132 + 8 = 140 for both
 * layouts, although `ChargePage` takes its row height from `CLAIM_ROW`; rows taller than 140 would
 * overlap.
 */
const list = { width: ROW.width, height: 460, y: -22, space: ROW.height + 8 };

/** Days with two gifts for those who pay; the labels say how much each takes. */
export const TwoTiers = ({ name, needs }: { name: string; needs: readonly [string, string] }): Piece => (
  <>
    <Head x={TWO[0][0]} lan="5_contiCharge1" />
    <Text name={needs[0]} lan="" size={font.small} bold tint={color.gold} x={TWO[1][0]} y={236} width={200} />
    <Text name={needs[1]} lan="" size={font.small} bold tint={color.gold} x={TWO[2][0]} y={236} width={220} />
    <List
      name={name}
      {...list}
      cell={
        <Frame name="lbContiChargeItemPrefab" look="row" {...ROW} is={lbContiChargeItemPrefab}>
          {day(TWO)}
        </Frame>
      }
    />
  </>
);

/** The look of `contiCharge`, which festivals show before pictures of their own. */
export const ChargePage = ({ picture }: { picture?: string }): Piece => (
  <ActivityPage
    title="contiCharge_title"
    text="contiCharge_text"
    time="_timeCoutdown"
    picture={picture}
    is={contiCharge}
  >
    <node name="_layer" {...BODY}>
      <Head x={ONE[0][0]} lan="5_contiCharge1" />
      <Head x={ONE[1][0] - 20} lan="5_contiCharge2" />
      <Text name="_payNum" size={font.small} bold tint={color.gold} align="left" x={206} y={236} width={80} />
      <List
        name="_scrollview"
        {...list}
        cell={
          <Frame name="contiChargeItem" look="row" {...ROW} height={CLAIM_ROW.height + 20} is={contiChargeItem}>
            {day(ONE)}
          </Frame>
        }
      />
    </node>
    <node name="_contiChargeOtherLayer" {...BODY} is={contiChargeOtherLayer}>
      <TwoTiers name="_scrollviewOther" needs={['_otherPayNum2', '_otherPayNum3']} />
      <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={474} y={308} width={280} />
    </node>
  </ActivityPage>
);
