/*
 * Supplies the shared layouts for the star gift pages and their unit dialogs. A caller builds a
 * StarStep with its own components and hands it to StarPage, which uses it as the cell of its
 * list. StarStep in turn uses Reward twice, once for the free gift and once as the cell of the
 * paid list. UnitDialog stands apart and takes a pair of components, the first for the dialog and
 * the second for a unit cell, so their order matters.
 */
import {
  ActivityPage,
  Claimed,
  color,
  Dialog,
  Frame,
  font,
  Image,
  ItemIcon,
  List,
  RaceChoices,
  Row,
  Stars,
  Text,
  TextButton,
} from '@kit';
import { upStarGiftItem1 } from '@/economy/gifts/starUp/upStarGiftItem1';
import { type NodeProps, type Parts, type Piece, Sprite } from '@/engine';

/**
 * StarStep spreads this after its props, so a width or height given by a caller has no effect.
 * StarPage sizes its list from it as well: steps repeat every 158, and about three of them fit in
 * the height of 500.
 */
const STEP = { width: 640, height: 150 };
/**
 * The paid list repeats every 88, so four icons need 3 * 88 + 82 = 346 of its 350. A larger icon
 * would push the fourth one past the edge.
 */
const ICON = 82;

/** A reward for a star, or what stands for it until there is a unit; the look of a `StarReward`. */
const Reward = ({ name, is, ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={ICON} height={ICON} is={is}>
    <ItemIcon size={ICON} />
    <Claimed name="_gou" width={76} height={76} />
    <Image name="_red" path="kit/dot" width={22} height={22} x={36} y={36} />
    <node name="_placeholder" width={ICON} height={ICON} is={upStarGiftItem1}>
      <Frame look="slot" tint={color.line} width={ICON} height={ICON} />
      <Text name="_item1" lan="upStarGift_race" size={font.tiny} tint={color.soft} width={ICON - 12} />
      <Text name="_item2" lan="upStarGift_unit" size={font.tiny} tint={color.soft} width={ICON - 12} />
    </node>
  </node>
);

/**
 * The name and is found among the inherited props go to the step's frame, while the two members
 * here concern the rewards inside it.
 */
interface StepProps extends NodeProps {
  /** The component of the rewards, and its name. */
  reward: Parts;
  /**
   * Names the cell of the paid list alone; the free reward is always named _free, though both
   * carry the same component.
   */
  rewardName: string;
}

/** What a star brings; the look of a `StarStep`. */
export const StarStep = ({ reward, rewardName, ...props }: StepProps): Piece => (
  <Frame look="row" {...props} {...STEP}>
    <Text name="_title" lan="" size={font.body} bold align="left" x={-304} y={54} width={360} />
    <Text lan="8_upStarGift_4" size={font.tiny} tint={color.good} x={-256} y={28} width={96} />
    <Reward name="_free" x={-256} y={-26} is={reward} />
    <Text lan="8_upStarGift_5" size={font.tiny} tint={color.gold} x={-10} y={28} width={300} />
    <List
      name="_paid"
      horizontal
      width={350}
      height={90}
      x={-14}
      y={-26}
      space={88}
      cell={<Reward name={rewardName} is={reward} />}
    />
    <TextButton name="_btnBuy" label="_labPrice" lan="" kind="main" width={122} height={50} x={244} y={-26} />
    <Text name="_unlocked" lan="halfMonth_bought" size={font.small} tint={color.good} x={244} y={-26} width={122} />
  </Frame>
);

/**
 * The remaining props are spread after the page's title, text and time, so a caller can replace
 * those as well as set is.
 */
interface StarPageProps extends NodeProps {
  /** The text keys of the prompt to choose a unit, and of the button for it. */
  prompt?: string;
  /**
   * Falls back to the prompt, even one given by the caller, so passing prompt alone changes the
   * label and the button together.
   */
  add?: string;
  /**
   * Cell of the page's list, normally a StarStep, since the list takes its width and spacing from
   * STEP.
   */
  step: Piece;
}

/** A unit at the left, and what its stars bring; `showStarUnit` fills it. */
export const StarPage = ({
  prompt = '11_activity133',
  add = prompt,
  step,
  children,
  ...props
}: StarPageProps): Piece => (
  <ActivityPage title="activity_upStarGift" text="upStarGift_text" time="_timeCoutdown" {...props}>
    <Frame name="_herobg" look="row" width={300} height={380} x={-330} y={54}>
      <Image path="kit/iconPlus" tint={color.line} width={80} height={80} />
    </Frame>
    <Frame name="_herobg1" look="row" width={300} height={380} x={-330} y={54}>
      <node name="_hero" width={290} height={330}>
        <Sprite />
      </node>
    </Frame>
    <Text name="_Label1" lan={prompt} size={font.small} tint={color.soft} x={-330} y={-112} width={270} />
    <Text name="_Label2" lan="" size={font.small} bold outline={color.deep} x={-330} y={-112} width={280} />
    <Stars size={26} x={-330} y={-82} />
    <TextButton name="_btnAdd" lan={add} size={font.small} width={142} height={50} x={-406} y={-180} />
    <TextButton
      name="_btnGo"
      lan="4_activity4"
      kind="main"
      size={font.small}
      width={142}
      height={50}
      x={-254}
      y={-180}
    />
    <List name="_scrollview" width={STEP.width} height={500} x={160} space={STEP.height + 8} cell={step} />
    {children}
  </ActivityPage>
);

/** A choice among units, by race; the look of a `UnitChooser`. */
export const UnitDialog = ({ cell, is }: { cell: string; is: readonly [screen: Parts, unit: Parts] }): Piece => (
  <Dialog title="11_activity133" width={760} height={600} is={is[0]}>
    <RaceChoices name="races" toggle="_toggle_" room={50} y={200} />
    <List
      name="_scrollview"
      width={672}
      height={330}
      y={-4}
      space={112}
      columns={6}
      cell={
        <node name={cell} width={104} height={104} is={is[1]}>
          <ItemIcon size={96} />
          <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={90} height={90} />
          <Frame name="_img_select" look="select" tint={color.accent} width={104} height={104} />
        </node>
      }
    />
    <Row gap={24} y={-236}>
      <TextButton name="_btnCancel" lan="3_common1" width={200} />
      <TextButton name="_btnOk" lan="3_common2" kind="main" width={200} />
    </Row>
  </Dialog>
);
