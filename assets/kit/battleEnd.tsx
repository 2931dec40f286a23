import { i18nSprite } from '@/core/i18nSprite';
import { BlockInput, Button, type NodeProps, type Piece, part, Skeleton, Sprite, UIOpacity, Widget } from '@/engine';
import { TextButton } from './buttons';
import { Backdrop, Fill, Frame, Image } from './frames';
import { ItemIcon } from './items';
import { List } from './list';
import { Head } from './shared';
import { Text } from './text';
import { color, font } from './theme';
import { Bar, Tag } from './widgets';

const RIGHT = 250;

interface BattleEndProps extends NodeProps {
  isWon: boolean;
  /** The names of the glowing title and of the badge of the best unit. */
  spine: string;
  badge: string;
  /** What stands along the lower edge beside the OK button. */
  foot?: Piece;
}

const Word = ({ path, ...props }: NodeProps & { path: string }): Piece => (
  <node {...props}>
    <Sprite sizeMode="picture" />
    {part(i18nSprite, { string: path })}
    <UIOpacity />
  </node>
);

/**
 * What follows a battle: its best unit at the left, the title over the content at the right. Children count from the
 * middle of the content.
 */
export const BattleEnd = ({ isWon, spine, badge, foot, children, ...props }: BattleEndProps): Piece => (
  <node width={1280} height={720} {...props}>
    <Fill />
    <BlockInput />
    <Backdrop name="bg" />
    <Image path="kit/shade" tint={{ ...(isWon ? color.gold : color.line), a: 40 }} width={1280} height={360} y={180}>
      <Widget left={0} right={0} top={0} />
    </Image>
    <node name="_heroPicture" x={-350} y={-20} scaleX={1.1} scaleY={1.1}>
      <Sprite sizeMode="picture" />
      <UIOpacity />
    </node>
    <Word name={badge} path={isWon ? 'battle/mvp' : 'battle/svp'} x={-440} y={-220} />
    <node name={spine} x={RIGHT} y={268}>
      <Skeleton path="spine/uiSpine/UI_battleEnd" />
    </node>
    <Word name="_imgWin" path={isWon ? 'battle/win' : 'battle/lose'} x={RIGHT} y={268} />
    <Text name="_labName" lan="" size={font.head} bold outline={color.deep} x={RIGHT} y={192} />
    <node name="_content" x={RIGHT} y={-30}>
      <UIOpacity />
      {children}
    </node>
    <node name="_B2T" x={RIGHT} y={-296}>
      <UIOpacity />
      <Text name="_labTimeOut" lan="" size={font.small} tint={color.soft} y={46} />
      {foot}
      <TextButton name="_btnOk" lan="battle_ok" kind="main" width={200} />
    </node>
  </node>
);

/** The rewards of a battle in one line. Six are in sight, which is what stages bring at most; more scroll. */
export const BattleRewards = (props: NodeProps): Piece => (
  <List
    name="_rewards"
    width={576}
    height={96}
    {...props}
    horizontal
    space={96}
    settings={{ singleLineCenterSpace: 0 }}
    cell={<ItemIcon name="itemIconPrefab" size={84} />}
  />
);

/** One of the two players; `points` adds what a battle has changed. */
export const Player = ({ side, points = false, ...props }: NodeProps & { side: 1 | 2; points?: boolean }): Piece => (
  <node {...props} width={230} height={92}>
    <Head name={`_headPrefab${side}`} x={-72} scaleX={0.8} scaleY={0.8} />
    <Text name={`_labNick_${side}`} size={font.body} bold align="left" width={140} x={-22} y={points ? 22 : 0} />
    {points && (
      <>
        <Text name={`_labPoints_${side}`} size={font.small} align="left" x={-22} y={-8} />
        <Text name={`_labPointsAdd_${side}`} size={font.small} bold tint={color.gold} align="left" x={60} y={-8} />
      </>
    )}
  </node>
);

/** The points of both players, and what a battle has changed; fill it with `showPoints`. */
export const PointsBlock = (props: NodeProps): Piece => (
  <node name="_points" width={560} height={92} {...props}>
    <Player side={1} points x={-140} />
    <Player side={2} points x={140} />
  </node>
);

/** One thing that a mode adds to the results of its battles; `value` names the node with the number. */
export const BattleFact = ({ lan, value, children, ...props }: NodeProps & { lan: string; value: string }): Piece => (
  <Frame look="panel" width={420} height={96} {...props}>
    <Text lan={lan} size={font.body} tint={color.soft} y={22} />
    <Text name={value} size={font.title} bold tint={color.gold} outline={color.deep} y={-16} />
    {children}
  </Frame>
);

/** Bar, rounds and grade of a battle; `showScore` fills it. */
export const Score = (props: NodeProps): Piece => (
  <node {...props}>
    <Text name="_labRound" lan="" size={font.body} bold y={26} />
    <Bar name="_ProgressBar" width={320} height={16} tint={color.gold} />
    <node name="_imgScore" width={150} height={72} x={240}>
      <Sprite />
      <UIOpacity />
    </node>
  </node>
);

/** A card with its back up; `FlipCard` turns it. */
export const RewardCard = ({ children, ...props }: NodeProps): Piece => (
  <node width={120} height={168} {...props}>
    <Frame look="panel" width={120} height={168} />
    <ItemIcon size={84} y={16} />
    <Text name="_labItemName" lan="" size={font.tiny} bold width={110} height={44} y={-56} />
    <Tag name="_imgOtherReward" lan="battle_notWon" tint={color.soft} width={80} y={70} />
    <node name="_imgCardBack" width={120} height={168}>
      <Sprite />
      <node name="_btnClick" width={120} height={168}>
        {part(Button)}
      </node>
    </node>
    {children}
  </node>
);
