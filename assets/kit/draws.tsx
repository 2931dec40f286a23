import { buildTimesRewards } from '@/economy/draws/rewards/buildTimesRewards';
import { buildTimesRewardsItem } from '@/economy/draws/rewards/buildTimesRewardsItem';
import { type NodeProps, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { IconButton, TextButton } from './buttons';
import { Frame, Image } from './frames';
import { Claimed, ItemIcon } from './items';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';
import { Bar } from './widgets';

interface DrawButtonProps extends NodeProps {
  lan: string;
  /** The names of the price and of its picture. */
  money: string;
  icon: string;
  isMain?: boolean;
}

/** Draws at the price above it; the price is filled with `showPrice`. */
export const DrawButton = ({ lan, money, icon, isMain = false, children, ...props }: DrawButtonProps): Piece => (
  <TextButton lan={lan} kind={isMain ? 'main' : 'plain'} size={font.head} width={204} height={62} {...props}>
    <node name={icon} width={34} height={34} x={-30} y={50}>
      <Sprite />
    </node>
    <Text name={money} size={font.body} bold outline={color.deep} align="left" x={-8} y={50} />
    {children}
  </TextButton>
);

const STEP = { width: 96, height: 98, space: 112 };
const STRIP = 680;

const step = (
  <node name="buildTimesRewardsItem" {...STEP} is={buildTimesRewardsItem}>
    <ItemIcon size={60} y={14} />
    <Claimed name="_imgMask" scaleX={0.62} scaleY={0.62} y={14} />
    <node name="_btnGet" width={66} height={66} y={14}>
      <Frame look="select" tint={color.accent} width={66} height={66} />
    </node>
    <Image name="_img_red" path="kit/dot" width={20} height={20} x={30} y={38} />
    <Text name="_labTimes" lan="" size={font.tiny} bold outline={color.deep} y={-28} width={100} />
  </node>
);

/** The rewards for numbers of draws on the page of their pool; fill it with `$buildTimesRewards.setData`. */
export const TimesRewards = ({ name = '_buildTimesRewards', ...props }: NodeProps): Piece => (
  <Frame name={name} look="row" {...props} width={STRIP + 120} height={104} is={buildTimesRewards}>
    <Text name="_labTimes" lan="" size={font.small} bold tint={color.gold} x={-STRIP / 2 - 2} width={100} />
    <List name="_steps" horizontal width={STRIP} height={STEP.height} x={50} space={STEP.space} cell={step} />
    <Bar name="_bar" width={STRIP} height={6} anchorX={0} x={50 - STRIP / 2} y={-44} />
  </Frame>
);

/** The buttons of an `ActivityPoolPage`: one draw, that for nothing, and ten. */
export const PoolButtons = (props: NodeProps): Piece => (
  <node {...props} width={440} height={110}>
    <DrawButton name="_wishOne" lan="4_wish61" money="_oneMoney" icon="_oneSp" x={-116}>
      {part(Reminder)}
    </DrawButton>
    <TextButton name="_wishFree" lan="draws_freeToday" kind="main" size={font.head} width={204} height={62} x={-116}>
      {part(Reminder)}
    </TextButton>
    <DrawButton name="_wishTen" lan="4_wish60" money="_tenMoney" icon="_tenSp" isMain x={116}>
      {part(Reminder)}
    </DrawButton>
  </node>
);

/** How many diamond draws are left today; for an `ActivityPoolPage`. */
export const DiamondDraws = ({ width = 300, ...props }: NodeProps): Piece => (
  <node name="_imgDiamondTimes" {...props} width={width} height={30}>
    <Text name="_labDiamondTimes" lan="" size={font.small} tint={color.accent} width={width} />
  </node>
);

const Guaranteed = <Text lan="draws_guarantee" size={font.small} tint={color.soft} y={50} />;

/** How many draws are left until a wish comes true; for `showDrawsLeft`. A child takes the place of its title. */
export const DrawsLeft = ({ children = Guaranteed, ...props }: NodeProps): Piece => (
  <Frame name="_informationBg" look="row" {...props} width={330} height={150}>
    {children}
    <Text name="_drawcardNum" lan="" size={font.body} bold width={300} y={20} />
    <Text
      name="_labMust2"
      lan="draws_second"
      size={font.tiny}
      tint={color.soft}
      align="left"
      x={-155}
      y={-12}
      width={90}
    />
    <Text name="_labMust1" lan="" size={font.tiny} align="right" x={155} y={-12} width={216} />
    <DiamondDraws y={-48} />
  </Frame>
);

/** What the pools among the activities have beside their draws: the best prizes, rewards, packs and rules. */
export const PoolExtras = (): Piece => (
  <>
    <Frame name="_rewardsLayer" look="row" width={420} height={110} x={-268} y={-194}>
      <Text lan="draws_best" size={font.tiny} tint={color.soft} align="left" x={-200} y={40} width={200} />
      <List
        name="_scrollview"
        horizontal
        width={400}
        height={74}
        x={0}
        y={-12}
        space={78}
        cell={<ItemIcon name="itemIconPrefab" size={70} />}
      />
    </Frame>
    <TextButton
      name="_btnTask"
      lan="draws_times"
      size={font.small}
      width={120}
      height={42}
      x={-420}
      y={-104}
      is={Reminder}
    />
    <TextButton
      name="_btnGift"
      lan="draws_packs"
      size={font.small}
      width={120}
      height={42}
      x={-290}
      y={-104}
      is={Reminder}
    />
    <IconButton name="_helpLayer" icon="iconHelp" width={42} height={42} x={-200} y={-104} />
  </>
);
