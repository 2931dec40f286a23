/*
 * Builds one unit's cell as three separate nodes of equal size, each with its own component, so
 * that a list can stack them in layers. The card lies lowest, the head with its coloured frame
 * comes next, and the state with level, marks and covers goes on top. The layers line up only if
 * they stand at the same position, since each counts from the middle of the same `HERO_CELL`. They
 * take nothing but `name` from their props: a position or children passed to them are dropped.
 */
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { embattleHero } from '@/formation/embattle/embattleHero';
import { embattleHero_0 } from '@/formation/embattle/embattleHero_0';
import { embattleHero_1 } from '@/formation/embattle/embattleHero_1';
import { Fill, Frame, Image } from './frames';
import { Stars } from './stars';
import { Text } from './text';
import { color, font } from './theme';
import { Bar, Tag } from './widgets';

/** The size of a unit's cell. */
export const HERO_CELL = { width: 100, height: 118 };
/**
 * The same node name occurs once in each layer, so a lookup has to start from the layer it means.
 */
const NORMAL = { name: '_nodeNormal', ...HERO_CELL };
/**
 * Three marks share this spot and start hidden. If two were active, the later one would cover the
 * other.
 */
const tag = { width: 46, height: 18, x: -25, y: -6, active: false };

/** The number of the queue in which a unit stands. */
export const QueueBadge = (props: NodeProps): Piece => (
  <node name="_imgQueue" width={64} height={22} active={false} {...props}>
    <Sprite />
    <Text name="_labQueue" size={font.tiny} bold outline={color.deep} width={60} height={22} />
  </node>
);

/** A unit in three layers: lists draw all cards first, then all heads, then what stands over them. */
export const HeroCard = ({ name = 'embattleHero_0' }: NodeProps): Piece => (
  <node name={name} {...HERO_CELL} is={embattleHero_0}>
    <node {...NORMAL}>
      <Frame look="plateDark" border={8} tint={{ ...color.white, a: 210 }} width={96} height={114} />
    </node>
  </node>
);

/**
 * The head is 84 wide and the frame 92 around the same centre, so the frame reaches 4 beyond the
 * head on each side.
 */
export const HeroHead = ({ name = 'embattleHero_1' }: NodeProps): Piece => (
  <node name={name} {...HERO_CELL} is={embattleHero_1}>
    <node {...NORMAL}>
      <node name="_imgHead" width={84} height={84} y={10}>
        <Sprite />
      </node>
      <node name="_imgColor" width={92} height={92} y={10}>
        <Sprite />
      </node>
    </node>
  </node>
);

/**
 * What stands outside `_nodeNormal`, the bar and the touch area, stays when that node is switched
 * off. Inside it the lock comes last, so its shade darkens everything before it, the queue badge
 * included.
 */
export const HeroState = ({ name = 'embattleHero' }: NodeProps): Piece => (
  <node name={name} {...HERO_CELL} is={embattleHero}>
    <node {...NORMAL}>
      <node name="_imgRace" width={24} height={24} x={-34} y={42}>
        <Sprite />
      </node>
      <node name="_imgGrade" width={36} height={22} x={28} y={44}>
        <Sprite />
      </node>
      <Stars size={15} y={-26} />
      <Text name="_labLv" size={font.tiny} bold outline={color.deep} width={92} y={-46} />
      <Tag name="_imgFriendhelp" lan="embattle_friend" tint={color.good} {...tag} />
      <Tag name="_imgTry" lan="embattle_try" tint={color.gold} {...tag} />
      <Tag name="_imgMemoryTry" lan="embattle_try" tint={color.accent} {...tag} />
      <Frame name="_imgSelect" look="select" tint={color.accent} {...HERO_CELL} active={false}>
        <Image path="kit/iconCheck" tint={color.accent} width={26} height={26} x={32} y={-8} />
      </Frame>
      <Image
        name="_imgSelectOther"
        path="kit/white"
        tint={{ ...color.deep, a: 150 }}
        width={92}
        height={110}
        active={false}
      />
      <QueueBadge y={10} />
      <Image name="_imgLock" path="kit/white" tint={{ ...color.deep, a: 170 }} width={92} height={110} active={false}>
        <Image path="kit/iconLock" width={40} height={40} y={10} />
      </Image>
    </node>
    <Bar name="_progressBarRift" width={92} height={12} y={-60} tint={color.good}>
      <Text name="_labHprateRift" size={14} bold outline={color.deep} width={88} height={14} />
    </Bar>
    <node name="_imgTouch" {...HERO_CELL}>
      <Fill />
    </node>
  </node>
);
