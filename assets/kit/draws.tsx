import { buildTimesRewards } from '@/economy/draws/buildTimesRewards';
import { buildTimesRewardsItem } from '@/economy/draws/buildTimesRewardsItem';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { TextButton } from './buttons';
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

const STEP = { width: 96, height: 128, space: 112 };
const STRIP = 680;

const step = (
  <node name="buildTimesRewardsItem" {...STEP} is={buildTimesRewardsItem}>
    <ItemIcon size={70} y={20} />
    <Claimed name="_imgMask" scaleX={0.72} scaleY={0.72} y={20} />
    <node name="_btnGet" width={76} height={76} y={20}>
      <Frame look="select" border={14} tint={color.accent} width={76} height={76} />
    </node>
    <Image name="_img_red" path="kit/dot" width={20} height={20} x={34} y={52} />
    <Text name="_labTimes" lan="" size={font.tiny} bold outline={color.deep} y={-32} width={100} />
  </node>
);

/** The rewards for numbers of draws on the page of their pool; fill it with `$buildTimesRewards.setData`. */
export const TimesRewards = ({ name = '_buildTimesRewards', ...props }: NodeProps): Piece => (
  <Frame name={name} look="row" {...props} width={STRIP + 120} height={134} is={buildTimesRewards}>
    <Text name="_labTimes" lan="" size={font.small} bold tint={color.gold} x={-STRIP / 2 - 2} width={100} />
    <List name="_steps" horizontal width={STRIP} height={STEP.height} x={50} space={STEP.space} cell={step} />
    <Bar name="_bar" width={STRIP - STEP.space / 2} height={6} x={50 - STEP.space / 4} y={-54} />
  </Frame>
);
