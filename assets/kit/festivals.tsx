/*
 * Lays out the festival screen with its tabs and the pages it can show: point tasks, diamond
 * spending, sign-in, custom packs, week card, wheel and chip set. Most pages take their title and
 * component as `is` from the caller, so one look can serve several festivals. Rows and slots are
 * passed to the lists as cells that carry their own components. Alternative states often lie on
 * the same spot, as `_noLayer` and `_haveLayer` do, or the three tab contents of the chip page.
 * Most of these start active here, so the components must choose which one is seen.
 */
import {
  christmasChipAttributeLayerPrefab,
  christmasChipCharacteristicPrefab,
} from '@/activities/festival/panels/chipSet/ChipLayer';
import {
  christmasChipItem1Prefab,
  christmasChipSkillItem1Prefab,
} from '@/activities/festival/panels/chipSet/chipSlots';
import { newYearsSetItemPrefab } from '@/activities/festival/panels/customPacks/newYearsSetItemPrefab';
import { BlackFiveDiaConsumeItemPrefab } from '@/activities/festival/panels/diamonds/BlackFiveDiaConsumeItemPrefab';
import { BlackFiveDiaConsumePrefab } from '@/activities/festival/panels/diamonds/BlackFiveDiaConsumePrefab';
import { newYearsSignItemPrefab } from '@/activities/festival/panels/sign/newYearsSignItemPrefab';
import { lanternFestivalTaskItemPrefab } from '@/activities/festival/panels/tasks/lanternFestivalTaskItemPrefab';
import { qingmingTaskTextPrefab } from '@/activities/festival/panels/tasks/qingmingTaskTextPrefab';
import { soOpenWeekGiftItemPrefab } from '@/activities/festival/panels/weekGift/soOpenWeekGiftItemPrefab';
import { i18nSprite } from '@/core/i18nSprite';
import {
  Button,
  Layout,
  type NodeProps,
  type Parts,
  type Piece,
  part,
  picture,
  Skeleton,
  Sprite,
  ToggleGroup,
} from '@/engine';
import { Reminder } from '@/player/Reminder';
import {
  ActivityHubScreen,
  ActivityPage,
  CLAIM_ROW,
  ClaimRow,
  DayCard,
  DayCards,
  ListPage,
  TAB_WIDTH,
} from './activities';
import { CheckBox, IconButton, Tab, TextButton } from './buttons';
import { ChipAttrs, ChipIcon } from './chips';
import { DrawButton } from './draws';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { Row } from './layout';
import { List } from './list';
import { AttrLine } from './results';
import { Text } from './text';
import { color, font } from './theme';
import { ChipSkill } from './units';
import { Bar, Tag } from './widgets';

/**
 * One box for the tab, its button node, both states and their pictures, so that switching from
 * `_tab0` to `_tab1` moves nothing. State 1 alone has the `chosen` picture on top. The titles
 * start 18 inside the left edge.
 */
const TAB = { width: TAB_WIDTH, height: 84 };

/**
 * `tab` and `hasWords` are taken out to build the tab cell, while `is` and `title` go on to the
 * hub screen through the spread. On the tab, `is` may be one component or a list of them, so it is
 * flattened together with `Reminder`. `hasWords` adds `i18nSprite` to the pictures of both states.
 */
interface FestivalScreenProps {
  is: Parts;
  /** The component of the tabs. */
  tab: Parts;
  title: string;
  /** The tabs' pictures differ by language. */
  hasWords?: boolean;
}

/** The screen of a festival; the look of a `FestivalHub`. */
export const FestivalScreen = ({ tab, hasWords = false, ...props }: FestivalScreenProps): Piece => (
  <ActivityHubScreen space={92} tab={<FestivalTab is={tab} hasWords={hasWords} />} {...props} />
);

/** A tab with a picture for each of its two states; the look of a `FestivalTab`. */
const FestivalTab = ({ is, hasWords }: { is: Parts; hasWords: boolean }): Piece => (
  <node name="tab" {...TAB} is={[is, Reminder].flat()}>
    <node name="_btn" {...TAB} />
    {[0, 1].map((state) => (
      <node name={`_tab${state}`} {...TAB}>
        <node name={`_img${state}`} {...TAB}>
          <Sprite />
          {hasWords && part(i18nSprite)}
        </node>
        {state === 1 && (
          <node name="chosen" {...TAB}>
            <Sprite spriteFrame={picture('kit/tabSide')} type="sliced" border={[6, 0, 0, 0]} />
          </node>
        )}
        <Text
          name={`_labTitle${state}`}
          lan=""
          size={font.body}
          bold
          outline={color.deep}
          align="left"
          x={-TAB_WIDTH / 2 + 18}
          width={130}
          height={64}
        />
      </node>
    ))}
  </node>
);

/**
 * The width is also the spacing of the list, so steps stand edge to edge and six of them fill its
 * 780. The progress bar below has the same 780 and is anchored on the left at 88 - 390 = -302, the
 * left edge of that list. Change the two together, or the bar no longer runs under the steps.
 */
const STEP = { width: 130, height: 112 };

/**
 * A reward step, made once and handed to the list as its cell. The glow comes before the box so
 * that it lies behind it, and the tick and the red dot come after so that they lie in front. None
 * of them starts inactive, so `lanternFestivalTaskItemPrefab` has to settle what each step shows.
 */
const pointStep = (
  <node name="lanternFestivalTaskItemPrefab" {...STEP} is={lanternFestivalTaskItemPrefab}>
    {part(Button)}
    <Image name="_ready" path="kit/glow" tint={{ ...color.gold, a: 160 }} width={110} height={100} y={12} />
    <Image path="$bundleRes/public/itemIcon/box_festival" width={70} height={70} y={12} />
    <Image name="_img_tick" path="kit/iconCheck" tint={color.good} width={38} height={38} x={20} y={-2} />
    <Image name="_red" path="kit/dot" width={20} height={20} x={32} y={42} />
    <Text name="_labActive_0" lan="" size={font.small} bold y={-38} width={STEP.width} />
  </node>
);

/**
 * The width is a parameter because two pages use this row: 468 in the two columns of
 * `PointTasksPage` and 300 in the single column of `ChipSetPage`. Title and score share the upper
 * line, with widths of 150 and 120 that don't shrink. At 300 they leave 10 between them, and at
 * 290 they would touch.
 */
const PointTask = ({ width }: { width: number }): Piece => {
  // The texts keep 10 from either side: a width of 300 gives 140, so the title starts at -140 and
  // the score ends at 140. The tick is 24 wide and centred 12 further in, so it ends on the same
  // edge and shares the corner with the score.
  const edge = width / 2 - 10;
  return (
    <Frame name="qingmingTaskTextPrefab" look="row" width={width} height={60} is={qingmingTaskTextPrefab}>
      <Text name="_title" lan="" size={font.tiny} tint={color.accent} align="left" x={-edge} y={16} width={150} />
      <Text name="_desc" lan="" size={font.small} align="left" x={-edge} y={-10} width={width - 24} />
      <Text name="_score" lan="" size={font.tiny} bold tint={color.gold} align="right" x={edge} y={16} width={120} />
      <Image name="_done" path="kit/iconCheck" tint={color.good} width={24} height={24} x={edge - 12} y={14} />
    </Frame>
  );
};

/**
 * `children` and `taken` belong together. The children place themselves under the bar at 132, and
 * the page does not measure them, so a `taken` smaller than their height lets the task list run
 * under them.
 */
interface PointTasksProps {
  is: Parts;
  title: string;
  /** Stands between the steps and the tasks, and takes so much of their room. */
  children?: Piece;
  /**
   * Height cut from the top of the task list, whose bottom stays at -252. With 0 the list is 364
   * high and starts at 112; with 100 it is 264 high, its centre moves from -70 to -120, and it
   * starts at 12.
   */
  taken?: number;
}

/** The tasks of a festival and what their points bring; the look of a `qingmingTaskPrefab`. */
export const PointTasksPage = ({ is, title, children, taken = 0 }: PointTasksProps): Piece => (
  <ActivityPage title={title} text="festival_tasks_text" time="_timeCoutdown" is={is}>
    <Text
      name="_currenScore"
      lan=""
      size={font.body}
      bold
      tint={color.gold}
      align="left"
      x={-472}
      y={214}
      width={190}
    />
    <TextButton name="_btnBuy" lan="festival_buyPoints" size={font.small} width={150} height={44} x={-396} y={168} />
    <List
      name="_steps"
      horizontal
      width={780}
      height={STEP.height}
      x={88}
      y={196}
      space={STEP.width}
      cell={pointStep}
    />
    <Bar name="_progressBar" width={780} height={8} anchorX={0} x={88 - 780 / 2} y={132} />
    {children}
    <List
      name="_tasks"
      width={952}
      height={364 - taken}
      y={-70 - taken / 2}
      space={68}
      columns={2}
      cell={<PointTask width={468} />}
    />
  </ActivityPage>
);

/** What festivals give to those who spend diamonds. */
export const DiamondSpendingPage: Piece = (
  <ListPage
    title="diaConsume_title"
    text="diaConsume_text"
    space={CLAIM_ROW.space}
    cell={
      <ClaimRow
        name="BlackFiveDiaConsumeItemPrefab"
        title="_textTitle"
        received="_txtReceived"
        ahead="_txtNoNum"
        is={BlackFiveDiaConsumeItemPrefab}
      >
        <Tag name="_everyDay" lan="7_activity189" tint={color.gold} width={64} height={22} x={-138} y={40} />
      </ClaimRow>
    }
    is={BlackFiveDiaConsumePrefab}
  />
);

/**
 * Shared by the day cards and the `DayCards` that hold them, on the sign-in page and on the week
 * card page. `FestivalDay` sets it before its spread, so a `width` passed to a card would win
 * there and no longer fit the row.
 */
const DAY_WIDTH = 220;

/** The days of festivals are wide enough to say when they come. */
const FestivalDay = (props: NodeProps): Piece => (
  <DayCard width={DAY_WIDTH} claimed="_getBg" claim="_btnGet" {...props} />
);

/**
 * `_desc` and `_tomorrow` have the same place and width, so they are alternatives: shown together
 * they would be printed over each other.
 */
const signDay = (
  <FestivalDay name="newYearsSignItemPrefab" is={newYearsSignItemPrefab}>
    <Text name="_desc" lan="" size={font.small} tint={color.soft} y={-76} width={200} />
    <Text name="_tomorrow" lan="" size={font.body} bold tint={color.gold} y={-76} width={200} />
  </FestivalDay>
);

/** The sign-in of a festival; the look of a `newYearsSignPrefab`. */
export const FestivalSignPage = ({ is }: { is: Parts }): Piece => (
  <ActivityPage title="" text="sevenActivity_text" time="_timeCoutdown" is={is}>
    <DayCards name="_scrollView" width={DAY_WIDTH} cell={signDay} />
  </ActivityPage>
);

/**
 * Edge of a choice slot and of the item in it, also used for the fixed item of a custom pack.
 * Three slots with gaps of 12 take 276, so in the pack's row they run from -86 to 190, clear of
 * the buy button that starts at 279. A fourth would reach 286 and run into it.
 */
const SLOT = 84;

/**
 * The choice decides which nodes exist, not just which are seen: with `hasMarks` a slot has
 * `_mark0` but neither `_red0` nor `_change0`, and without it the reverse. Code that fills the
 * slots must know which kind it has. In both kinds the chosen item comes after the plus and covers
 * it, and the mark stands 4 out on each side of the slot.
 */
interface PackSlotsProps extends NodeProps {
  /** Marks the one that is being filled, instead of those that call for a choice, or can be changed. */
  hasMarks?: boolean;
}

/** The places of a pack for which the player chooses items, as many as it has; `showSlots` fills them. */
export const PackSlots = ({ hasMarks = false, ...props }: PackSlotsProps): Piece => (
  <node {...props} height={SLOT}>
    <Layout type="horizontal" spacingX={12} />
    {[0, 1, 2].map((slot) => (
      <node name={`_slot${slot}`} width={SLOT} height={SLOT}>
        {part(Button)}
        <Frame look="row" tint={color.accent} width={SLOT} height={SLOT} />
        <Image name={`_plus${slot}`} path="kit/iconPlus" tint={color.accent} width={40} height={40} />
        <ItemIcon name={`_chosen${slot}`} size={SLOT} />
        {hasMarks ? (
          <Frame name={`_mark${slot}`} look="select" tint={color.gold} width={92} height={92} />
        ) : (
          <>
            <Image name={`_red${slot}`} path="kit/dot" width={22} height={22} x={38} y={38} />
            <Frame name={`_change${slot}`} look="plateDark" border={8} width={30} height={30} x={27} y={27}>
              <Image path="kit/iconReset" tint={color.accent} width={24} height={24} />
            </Frame>
          </>
        )}
      </node>
    ))}
  </node>
);

/**
 * The row reads from left to right: title, the item that is always part of it, a plus sign, the
 * slots to choose for, and the purchase. `_btnBuy` and `_btnComplete` are both centred at 364, so
 * the text takes the place of the button and one of them has to be hidden. `PackSlots` is anchored
 * on its left, so a row with fewer slots still starts at -86.
 */
const customPack = (
  <Frame name="newYearsSetItemPrefab" look="row" width={940} height={112} is={newYearsSetItemPrefab}>
    <Text name="_labTitle" lan="" size={font.body} bold align="left" x={-446} y={16} width={190} />
    <Text name="_labName" lan="" size={font.small} tint={color.soft} align="left" x={-446} y={-16} width={190} />
    <ItemIcon size={SLOT} x={-206} />
    <Text name="_jia" lan="+" size={font.title} bold x={-138} width={40} />
    <PackSlots anchorX={0} x={-86} />
    <TextButton name="_btnBuy" label="_btnLabel" lan="" kind="main" width={170} height={54} x={364}>
      <node name="_costSp" width={34} height={34} x={-54}>
        <Sprite />
      </node>
      <Image name="_redBuy" path="kit/dot" width={22} height={22} x={82} y={24} />
    </TextButton>
    <Text name="_btnComplete" lan="1_activity_100006" size={font.body} tint={color.soft} x={364} width={170} />
  </Frame>
);

/** Packs in which players choose the items; the look of a `newYearsSetPrefab`. */
export const CustomPacksPage = ({ title, is }: { title: string; is: Parts }): Piece => (
  <ListPage title={title} text="customPack_text" space={CLAIM_ROW.space} cell={customPack} is={is} />
);

/** A card that brings something on each day of a festival; the look of a `soOpenWeekGiftPrefab`. */
export const WeekCardPage = ({ title, is }: { title: string; is: Parts }): Piece => (
  <ActivityPage title={title} text="weekCard_text" time="_timeCoutdown" is={is}>
    <DayCards width={DAY_WIDTH} cell={<FestivalDay name="soOpenWeekGiftItemPrefab" is={soOpenWeekGiftItemPrefab} />} />
    <TextButton name="_btn_buy" label="_buy_text" lan="" kind="main" width={210} height={64} x={348} y={-134} />
    <Text name="_btn_buy1" lan="weekCard_bought" size={font.body} bold tint={color.good} x={348} y={-134} width={210} />
  </ActivityPage>
);

/**
 * `pool` becomes part of the names, so pool 2 gives `_slot2` and `_reward2`. A wheel with one pool
 * has just the middle slot, and the nodes for 2 and 3 don't exist there. The middle one spans -62
 * to 62 and the others start 120 from the centre, which leaves 58 between them. The glow grows
 * with `size`: at 124 it is about 236 by 186. The item comes last, so it covers the plus of an
 * empty slot.
 */
const bigSlot = (pool: number, x: number, size: number): Piece => (
  <node name={`_slot${pool}`} width={size} height={size} x={x} y={140}>
    {part(Button)}
    <Image path="kit/glow" tint={{ ...color.gold, a: 130 }} width={size * 1.9} height={size * 1.5} />
    <Frame look="row" tint={color.gold} width={size} height={size} />
    <Image path="kit/iconPlus" tint={color.gold} width={48} height={48} />
    <ItemIcon name={`_reward${pool}`} size={size} />
  </node>
);

/** A wheel with one or three big rewards; the look of a `soActivityTurntablePrefab`. */
export const WheelPage = ({ title, is, pools }: { title: string; is: Parts; pools: 1 | 3 }): Piece => (
  <ActivityPage title={title} text="turntable_text" time="_timeCoutdown" is={is}>
    {bigSlot(1, 0, 124)}
    {pools === 3 && [bigSlot(2, -170, 100), bigSlot(3, 170, 100)]}
    <Text name="_drawLabel" lan="" size={font.small} tint={color.gold} y={58} width={420} />
    <Frame look="row" width={720} height={108} y={-14}>
      <List
        name="_scrollview"
        horizontal
        width={700}
        height={96}
        space={92}
        settings={{ center: true }}
        cell={<ItemIcon name="itemIconPrefab" size={84} />}
      />
    </Frame>
    <Text name="_scoreLabel" lan="" size={font.body} bold tint={color.gold} align="left" x={-470} y={216} width={220} />
    <TextButton name="_btnScore" lan="turntable_shop" size={font.small} width={150} height={44} x={-394} y={170}>
      <Image name="_img_red" path="kit/dot" width={22} height={22} x={70} y={18} />
    </TextButton>
    <Text name="_leftNum" lan="" size={font.small} tint={color.accent} y={-82} width={360} />
    <DrawButton name="_wishOne" lan="turntable_one" money="_oneMoney" icon="_oneSp" x={-124} y={-168} />
    <DrawButton name="_wishTen" lan="turntable_ten" money="_tenMoney" icon="_tenSp" isMain x={124} y={-168}>
      <Image name="_red10" path="kit/dot" width={22} height={22} x={96} y={26} />
    </DrawButton>
    <CheckBox name="_toggle" lan="draws_skip" x={-70} y={-236} />
    {['_spineAni', '_spineAniBig'].map((name) => (
      <node name={name} active={false}>
        <Skeleton />
      </node>
    ))}
  </ActivityPage>
);

/**
 * Size of both `ChipLayer` sides, spread after their props so that a caller can't change it. The
 * slots' list is 226 high, which shows about four attribute rows at a spacing of 56 or two skill
 * rows at 112. Its lower edge at -75 stays above the buttons, whose tops are at -90.
 */
const LAYER = { width: 620, height: 300 };

/**
 * Two buttons with the same icon on the same spot, one for each direction; the gold frame around
 * `_btnUnLock` is what tells them apart. It comes second, so it covers `_btnLock` while both are
 * active, and the slot's component has to hide one of them. A fragment keeps both as direct
 * children of the slot.
 */
const LockButtons = ({ x }: { x: number }): Piece => (
  <>
    <IconButton name="_btnLock" icon="iconLock" width={40} height={40} x={x} />
    <IconButton name="_btnUnLock" icon="iconLock" width={40} height={40} x={x}>
      <Frame look="select" tint={color.gold} width={46} height={46} />
    </IconButton>
  </>
);

/**
 * Shows the present attribute beside the one that may replace it. The 620 are nearly used up: the
 * present line spans -304 to -48, the arrow -38 to -14, the next line -4 to 252 and the lock 264
 * to 304. Widening a line means moving what stands to its right.
 */
const attributeSlot = (
  <node name="christmasChipItem1Prefab" width={LAYER.width} height={52} is={christmasChipItem1Prefab}>
    <AttrLine name="_current" width={256} height={44} x={-176} />
    <Image name="_arrow" path="kit/iconNext" tint={color.good} width={24} height={24} x={-26} />
    <AttrLine name="_next" width={256} height={44} x={124} />
    <LockButtons x={284} />
  </node>
);

/**
 * The texts end at 174, and the space to their right is used twice. The preview and lock buttons
 * span 202 to 296, while `_old`, with the former skill's icon and caption, spans 216 to 296. The
 * component must not show the old skill together with the buttons, or they overlap.
 */
const skillSlot = (
  <Frame
    name="christmasChipSkillItem1Prefab"
    look="row"
    width={LAYER.width}
    height={104}
    is={christmasChipSkillItem1Prefab}
  >
    <ChipSkill icon="_icon" rare="_rare" width={78} height={78} x={-258} />
    <Text name="_txt_name" lan="" size={font.small} bold align="left" x={-206} y={34} width={380} />
    <Text
      name="_txt_skillDes"
      lan=""
      size={font.small}
      tint={color.soft}
      align="left"
      x={-206}
      width={380}
      height={44}
    />
    <Text name="_txt_desc" lan="" size={font.tiny} tint={color.accent} align="left" x={-206} y={-36} width={380} />
    <IconButton name="_btnPreview" icon="iconHelp" width={40} height={40} x={222} />
    <node name="_old" x={256}>
      <ChipSkill icon="_oldIcon" rare="_oldRare" width={60} height={60} y={10} />
      <Text lan="chipSet_old" size={font.tiny} tint={color.soft} y={-34} width={80} />
    </node>
    <LockButtons x={276} />
  </Frame>
);

/**
 * Both sides of the chip share the frame and the buttons and differ in these two values and in the
 * component passed as `is`. `_btnRecast` spans -35 to 155, `_btnOld` -201 to -11 and `_btnNew` 11
 * to 201, so the recast button and the pair are alternatives. The cost lies left of the recast
 * button and would be covered by `_btnOld`. Both layers use the same inner names, so nodes such as
 * `_slots` must be looked up within their own layer.
 */
interface ChipLayerProps extends NodeProps {
  /**
   * `attributeSlot` or `skillSlot`; each brings the component that fills it.
   */
  cell: Piece;
  /**
   * Distance from one row to the next, not the gap between them: 56 for cells of 52 leaves 4, and
   * 112 for cells of 104 leaves 8. It must not fall below the cell's height, or rows overlap.
   */
  space: number;
}

/** One side of the chip; the look of a `ChipLayer`. */
const ChipLayer = ({ cell, space, ...props }: ChipLayerProps): Piece => (
  <node {...props} {...LAYER}>
    <List name="_slots" width={LAYER.width} height={226} y={38} space={space} cell={cell} />
    <Text name="_cost" lan="" size={font.small} tint={color.gold} align="right" x={-60} y={-116} width={200} />
    <TextButton name="_btnRecast" lan="7_activity84" width={190} height={52} x={60} y={-116} />
    <TextButton name="_btnOld" lan="7_activity79" width={190} height={52} x={-106} y={-116} />
    <TextButton name="_btnNew" lan="7_activity80" kind="main" width={190} height={52} x={106} y={-116} />
  </node>
);

/** A chip that is made to measure; the look of a `christmasSetPrefab`. */
export const ChipSetPage = ({ title, is }: { title: string; is: Parts }): Piece => (
  <ActivityPage title={title} text="chipSet_text" time="_timeCoutdown" is={is}>
    <Text
      name="_currenScore"
      lan=""
      size={font.body}
      bold
      tint={color.gold}
      align="left"
      x={-476}
      y={236}
      width={300}
    />
    <List name="_scrollview" width={300} height={440} x={-326} y={-10} space={68} cell={<PointTask width={300} />} />
    <Text name="_currenTime" lan="7_activity88" size={font.head} bold tint={color.good} x={166} width={560} />
    <node name="_noLayer" x={166}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={460} height={340} y={50} />
      <ChipIcon name="_newChip" size={150} y={70} />
      <Text name="_newName" lan="" size={font.head} bold y={-34} width={400} />
      <Text name="_money" lan="" size={font.body} tint={color.gold} y={-80} width={300} />
      <TextButton name="_btnSet" lan="chipSet_make" kind="main" width={230} height={60} y={-146}>
        <Image name="_redNode" path="kit/dot" width={22} height={22} x={108} y={26} />
      </TextButton>
    </node>
    <node name="_haveLayer" x={166}>
      <ChipIcon size={88} x={-264} y={204} />
      <Text name="_chipName" lan="" size={font.body} bold align="left" x={-204} y={222} width={200} />
      <Text name="_chipAttr" lan="" size={font.small} tint={color.soft} align="left" x={-204} y={184} width={320} />
      <ChipSkill icon="_chipSkill0" rare="_chipRare0" width={44} height={44} x={44} y={222} />
      <ChipSkill icon="_chipSkill1" rare="_chipRare1" width={44} height={44} x={94} y={222} />
      <TextButton name="_getRewardBtn" lan="chipSet_claim" kind="main" width={180} height={52} x={220} y={204} />
      <Row name="_tabs" gap={10} y={126}>
        <ToggleGroup />
        <Tab name="_attribute" lan="chipSet_attributes" width={190} />
        <Tab name="_characteristic" lan="chipSet_skills" width={190} />
        <Tab name="_advanced" lan="chipSet_advance" width={190} />
      </Row>
      <ChipLayer name="_attributes" cell={attributeSlot} space={56} y={-66} is={christmasChipAttributeLayerPrefab} />
      <ChipLayer name="_skills" cell={skillSlot} space={112} y={-66} is={christmasChipCharacteristicPrefab} />
      <node name="_advance" y={-66}>
        <ChipIcon name="_nextChip" size={92} x={-172} y={96} />
        <Text name="_nextName" lan="" size={font.body} bold align="left" x={-112} y={112} width={330} />
        <Text lan="chipSet_atLeast" size={font.small} tint={color.soft} align="left" x={-112} y={80} width={330} />
        <ChipAttrs y={0} />
        <Text name="_recastMoney" lan="" size={font.small} tint={color.gold} y={-68} width={300} />
        <TextButton name="_btnAdvance" lan="chipSet_advance" kind="main" width={210} height={52} y={-116}>
          <Image name="_advanceRed" path="kit/dot" width={22} height={22} x={98} y={22} />
        </TextButton>
      </node>
    </node>
  </ActivityPage>
);
