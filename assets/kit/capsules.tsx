/*
 * Lays out capsule machines and the dialogs and cells around them: exchanges, prizes with their
 * chances, and purchases by count. CapsuleToysPage sets a CapsuleMachine into an activity page and
 * adds its own counters and buttons, while ExchangeDialog takes its rows as `cell` and spaces them
 * by the measures that ExchangeRow uses too. Nothing here counts or draws; that is left to the
 * components given through `is`. The machine's `_mask` starts inactive and is its last child, so
 * switching it on lays a tappable area over the draw buttons and the check box.
 */
import { HalloweenRewardsItemPrefab } from '@/activities/capsules/HalloweenDayPrefab';
import { Button, type NodeProps, type Parts, type Piece, part, Skeleton, Sprite } from '@/engine';
import { pveAbyssRewardsItemsPrefab } from '@/modes/pve/abyss/pveAbyssRewardsItemsPrefab';
import { Reminder } from '@/player/Reminder';
import { ActivityPage } from './activities';
import { CheckBox, TextButton } from './buttons';
import { DrawButton } from './draws';
import { Dialog, Frame, Image } from './frames';
import { CountPicker } from './input';
import { Claimed, ItemIcon } from './items';
import { List } from './list';
import { Price } from './shared';
import { Text } from './text';
import { color, font } from './theme';
import { Bar } from './widgets';

/** The machine of a `CapsulePage` with its buttons; children count from the machine. */
export const CapsuleMachine = ({ children, ...props }: NodeProps): Piece => (
  <node {...props}>
    <node name="_action" y={-80}>
      <Skeleton path="spine/uiSpine/capsuleMachine" animation="stand" loop />
    </node>
    {children}
    <Text name="_leftNum" lan="" size={font.small} tint={color.accent} y={-108} width={360} />
    <DrawButton name="_wishOne" lan="turntable_one" money="_oneMoney" icon="_oneSp" x={-116} y={-196} />
    <DrawButton name="_wishTen" lan="turntable_ten" money="_tenMoney" icon="_tenSp" isMain x={116} y={-196} />
    <CheckBox name="_toggle" lan="draws_skip" x={-70} y={-266} />
    <node name="_mask" width={1760} height={960} active={false}>
      {part(Button)}
    </node>
  </node>
);

/**
 * Shared by ExchangeRow and the list in ExchangeDialog, so that both change together. Rows 110
 * high at a distance of 120 leave 10 between them, and the dialog's list of 490 shows about four.
 * The parts inside a row have fixed places: its button reaches to 410 of the 420 right of the
 * middle, so a narrower row would no longer hold it.
 */
export const EXCHANGE_ROW = { width: 840, height: 110, space: 120 } as const;

/** An exchange that can be made several times; the look of a `CountExchange`. */
export const ExchangeRow = (props: NodeProps): Piece => (
  <Frame look="row" {...props} width={EXCHANGE_ROW.width} height={EXCHANGE_ROW.height}>
    <ItemIcon size={88} x={-366} />
    <Price x={-226} y={14} />
    <Text name="_labLimitBuy" lan="" size={font.tiny} tint={color.soft} x={-218} y={-30} width={170} />
    <CountPicker x={92} scaleX={0.86} scaleY={0.86} />
    <TextButton name="_btn" lan="draws_exchange" kind="main" size={font.small} width={96} height={48} x={362} />
    <Text name="_btn1" lan="capsules_soldOut" size={font.small} tint={color.soft} width={96} x={362} />
  </Frame>
);

/** A dialog that is a list of `ExchangeRow`s, `_scrollview`. */
export const ExchangeDialog = ({ title, cell, is }: { title: string; cell: Piece; is: Parts }): Piece => (
  <Dialog title={title} width={920} height={600} stays is={is}>
    <List name="_scrollview" width={EXCHANGE_ROW.width} height={490} space={EXCHANGE_ROW.space} y={-30} cell={cell} />
  </Dialog>
);

/** A prize and how likely it is. */
export const PrizeCell = (props: NodeProps): Piece => (
  <node name="pveAbyssRewardsItemsPrefab" {...props} width={104} height={124} is={pveAbyssRewardsItemsPrefab}>
    <ItemIcon size={92} y={14} />
    <Text name="_labChance" size={font.tiny} tint={color.soft} y={-46} width={100} />
  </node>
);

/** A picture of an item without its frame. */
export const Prize = ({ name, size }: { name: string; size: number }): Piece => (
  <node name={name} width={size} height={size}>
    <Sprite />
  </node>
);

/** Asks how many of a good the player wants; the look of `activityBuyPrefab`. */
export const CountPurchase = ({ is }: { is: Parts }): Piece => (
  <Dialog title="activityBuy_title" width={640} height={460} is={is}>
    <ItemIcon size={100} y={84} />
    <Text name="_labName" lan="" size={font.body} bold y={10} width={400} />
    <CountPicker y={-54} />
    <TextButton name="_btnBuy" label="_labCost" lan="" kind="main" width={230} height={60} y={-148}>
      <node name="_imgCost" width={40} height={40} x={-76}>
        <Sprite />
      </node>
    </TextButton>
  </Dialog>
);

/**
 * The cell of the strip that CapsuleToysPage shows when it gets no children. Two columns in a list
 * 220 wide leave 110 for each cell of 96, and a distance of 124 leaves 4 between rows of 120.
 * Order matters inside: `_btnGet` comes after the icon and the claimed mark, so its frame of 80
 * lies over both, and the dot comes after the frame to stay visible on its corner.
 */
const step = (
  <node name="HalloweenRewardsItemPrefab" width={96} height={120} is={HalloweenRewardsItemPrefab}>
    <ItemIcon size={74} y={14} />
    <Claimed name="_imgMask" scaleX={0.76} scaleY={0.76} y={14} />
    <node name="_btnGet" width={80} height={80} y={14}>
      <Frame look="select" tint={color.accent} width={80} height={80} />
    </node>
    <Image name="_img_red" path="kit/dot" width={20} height={20} x={36} y={48} />
    <Text name="_times" lan="" size={font.tiny} bold y={-42} width={96} />
  </node>
);

/**
 * These are not NodeProps: a caller can't move, resize or rename the page, since just these three
 * reach it.
 */
interface CapsuleToysProps {
  title: string;
  /**
   * Goes to the ActivityPage, not to the machine inside it. The node names are fixed, so a
   * component given here finds the same `_drawcardNum`, `_labTimes` and `_btnPool` on each such
   * page, whatever the children are.
   */
  is: Parts;
  /**
   * Takes the place of the whole strip, including its `_scrollview` and `_progressBar`, so a
   * component that uses those needs children that bring them along. The strip appears for null or
   * undefined alone: a condition that yields `false` counts as given and leaves the place empty.
   */
  children?: Piece;
}

/** The capsule machine of a festival; without children it has a strip of rewards for all draws together. */
export const CapsuleToysPage = ({ title, is, children }: CapsuleToysProps): Piece => (
  <ActivityPage title={title} time="_timeCoutdown" is={is}>
    <CapsuleMachine x={110} y={40} />
    <Text name="_drawLabel" lan="" size={font.small} tint={color.soft} align="left" x={-470} y={226} width={300} />
    <Text name="_drawcardNum" size={font.title} bold tint={color.gold} align="left" x={-470} y={190} width={120} />
    <Text lan="capsules_drawn" size={font.small} tint={color.soft} align="left" x={-470} y={150} width={64} />
    <Text name="_labTimes" lan="" size={font.small} align="left" x={-402} y={150} width={132} />
    <TextButton name="_btnPool" lan="capsules_pool" size={font.small} width={130} height={44} x={410} y={216} />
    <TextButton name="_btnShop" lan="draws_exchange" size={font.small} width={130} height={44} x={410} y={164} />
    <TextButton
      name="_btnGift"
      lan="draws_packs"
      size={font.small}
      width={130}
      height={44}
      x={410}
      y={112}
      is={Reminder}
    />
    {children ?? (
      <Frame name="steps" look="row" width={250} height={380} x={-348} y={-66}>
        <List name="_scrollview" width={220} height={340} columns={2} space={124} y={8} cell={step} />
        <Bar name="_progressBar" width={220} height={8} y={-178} />
      </Frame>
    )}
  </ActivityPage>
);
