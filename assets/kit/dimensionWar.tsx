/*
 * Lays out three pieces of the dimension war: a place on the map, a unit's card and a buff to
 * pick. The first two put the button on an inner `_btn` node and take children, so a screen can
 * add its own marks. The buff takes a fixed size and carries its own component, which finds the
 * texts and pictures by their names.
 */
import { Button, Layout, type NodeProps, type Piece, part, Skeleton, Sprite } from '@/engine';
import { DimensionWarItem } from '@/modes/pve/dimension_war/DimensionWarItem';
import { Frame, Image } from './frames';
import { Rich, Text } from './text';
import { color, font } from './theme';
import { HeroIcon } from './units';

/**
 * Counts from 1, as the names `star1` to `star3` do. Taking 2 away centres the row: the stars
 * stand at -26, 0 and 26.
 */
const STARS = [1, 2, 3];

/** What a node of the map shows, whoever marks the player's place on it. */
export const WarNode = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} width={150} height={150}>
    <node name="_node" width={150} height={150}>
      <node name="_btn" width={130} height={130}>
        {part(Button)}
        <node name="_icon" width={104} height={104} y={8}>
          <Sprite />
        </node>
      </node>
      <Frame look="plateDark" border={8} tint={{ ...color.white, a: 215 }} width={140} height={28} y={-56}>
        <Text name="_labName" lan="" size={font.tiny} width={130} />
      </Frame>
      <node name="_starArry" width={90} height={26} y={62}>
        {STARS.map((place) => (
          <Image name={`star${place}`} path="kit/iconStar" width={24} height={24} x={26 * (place - 2)} />
        ))}
      </node>
      {children}
    </node>
  </node>
);

/** A unit in the dimension war; for `showUnitCard`. */
export const WarUnit = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} width={160} height={236}>
    <node name="_btn" width={160} height={208} y={14}>
      {part(Button)}
      <node name="_spine_node" scaleX={1.1} scaleY={1.4} active={false}>
        <Skeleton path="$bundleRes/public/spine/heroCard_star" />
      </node>
      <HeroIcon />
    </node>
    {children}
  </node>
);

/**
 * Counts from 0, unlike the stars, and gives the names `icon0` to `icon5`.
 */
const ICONS = [0, 1, 2, 3, 4, 5];
/**
 * Spread after the props in `WarBuff`, so a caller can't resize the frame and pull it away from
 * the fixed offsets inside.
 */
const WAR_BUFF = { width: 236, height: 330 } as const;
export const WAR_BUFF_SIZE = WAR_BUFF;

/**
 * A row of six icon places that start inactive, so unused ones stay hidden. Six icons of 28 with
 * gaps of 4 take 188 of the 220. `WarBuff` stacks two rows 34 apart, which leaves 4 between them.
 */
const Served = ({ name, y }: { name: string; y: number }): Piece => (
  <node name={name} width={220} height={30} y={y}>
    <Layout type="horizontal" spacingX={4} />
    {ICONS.map((place) => (
      <node name={`icon${place}`} width={28} height={28} active={false}>
        <Sprite />
      </node>
    ))}
  </node>
);

/** A buff for a run through the dimension war; fill it with the component's `setData`. */
export const WarBuff = ({ name = 'DimensionWarItem', ...props }: NodeProps): Piece => (
  <Frame name={name} {...props} {...WAR_BUFF} is={DimensionWarItem}>
    <node name="_color" width={110} height={110} y={90}>
      <Sprite />
    </node>
    <Text name="_itemname" lan="" bold y={18} width={210} />
    <Rich name="_itemtext" size={font.small} tint={color.soft} y={-44} width={206} />
    <Served name="_layout1" y={-104} />
    <Served name="_layout2" y={-138} />
  </Frame>
);
