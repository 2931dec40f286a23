import {
  AmbientLight,
  Camera,
  DirectionalLight,
  hex,
  type NodeProps,
  type Piece,
  part,
  Skeleton,
  Sprite,
  World,
} from '@/engine';
import { Reminder } from '@/player/Reminder';
import { heroItem } from '@/units/cells/heroItem';
import { heroItemPrefab } from '@/units/cells/heroItemPrefab';
import { heroRaceAndName } from '@/units/cells/heroRaceAndName';
import { heroTitleItem } from '@/units/cells/heroTitleItem';
import { skillPrefab } from '@/units/skills/skillPrefab';
import { Frame, Image } from './frames';
import { Stars } from './stars';
import { Text } from './text';
import { color, font, qualityColors, readable } from './theme';
import { Line, Tag } from './widgets';

/** The size of a unit's card. */
export const UNIT_CARD = { width: 160, height: 208 };

/** What all cards show of a unit; on cards that are shown small, its level and team stand below each other. */
export const UnitArt = ({ scale = 1 }: { scale?: number }): Piece => {
  const size = readable(font.tiny, scale);
  const level = { width: size * 4.15, height: size * 1.45 };
  const team = { width: size * 4.4, height: size * 1.45 };
  const fits = level.width + team.width < 136;
  return (
    <>
      <node name="_img_hero" width={152} height={200}>
        <Sprite />
      </node>
      <Image path="kit/shade" tint={{ ...color.deep, a: 230 }} width={152} height={84} y={-58} scaleY={-1} />
      <node name="_img_heroColor" {...UNIT_CARD}>
        <Sprite />
      </node>
      <node name="_img_race" width={32} height={32} x={-58} y={80}>
        <Sprite />
      </node>
      <node name="_img_grade" width={48} height={30} x={28} y={82}>
        <Sprite />
      </node>
      <Text name="_txt_heroName" lan="" size={font.small} bold outline={color.deep} width={146} y={-62} />
      <Stars size={17} y={-88} />
      <Frame
        name="_Img_lv"
        look="plateDark"
        border={8}
        tint={{ ...color.white, a: 215 }}
        {...level}
        x={level.width / 2 - 73}
        y={50}
      >
        <Text name="_labLv" size={size} bold width={level.width - 4} height={level.height} />
      </Frame>
      <Tag
        name="_img_queue"
        lan="hero_inTeam"
        tint={color.accent}
        size={size}
        {...team}
        x={73 - team.width / 2}
        y={fits ? 50 : 46 - team.height}
        active={false}
      />
      <Tag name="_img_heroNew" lan="hero_new" tint={color.gold} width={52} height={22} x={-14} y={94} active={false} />
    </>
  );
};

/** A unit in a list of units, with what there is to do for it; fill it with `$heroItem`, or let the list do so. */
export const HeroItem = ({ name = 'heroItem', ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...UNIT_CARD} is={heroItem}>
    <node name="_spine_node" scaleX={1.1} scaleY={1.4} active={false}>
      <Skeleton path="$bundleRes/public/spine/heroCard_star" />
    </node>
    <UnitArt />
    <Image name="_img_card_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={152} height={200} />
    <node name="_btn" {...UNIT_CARD}>
      {part(Reminder)}
    </node>
  </node>
);

/** A unit's card with what its screen wants on it; fill it with `$heroItemPrefab`. Others give it a scale. */
export const HeroIcon = ({ name = '_heroItemPrefab', children, ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...UNIT_CARD} is={heroItemPrefab}>
    <UnitArt scale={props.scaleX} />
    {children}
  </node>
);

/** A unit's name, nickname and race over a line in the colour of its rarity; fill it with `$heroRaceAndName`. */
export const RaceAndName = ({ name = '_heroRaceAndName', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={320} height={72} is={heroRaceAndName}>
    <node name="_img_race" width={48} height={48} x={-134} y={6}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.head} bold align="left" width={250} x={-102} y={16} />
    <Text name="_labNickName" lan="" size={font.small} tint={color.soft} align="left" width={250} x={-102} y={-12} />
    <node name="_img_line" width={320} height={5} y={-32}>
      <Sprite />
    </node>
  </node>
);

/** Heads the units of a rarity. */
export const RarityTitle = ({ name = 'heroTitleItem', width = 600, ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={width} height={44} is={heroTitleItem}>
    <Text name="_txtTitle" lan="" size={font.body} bold tint={color.gold} align="left" x={-width / 2 + 10} />
    <Line width={width - 20} y={-18} />
  </node>
);

const SKILL = { width: 100, height: 100 };

interface SkillIconProps extends NodeProps {
  size?: number;
  /** How wide the name below it may be. */
  room?: number;
}

/** A skill with its level; fill it with `$skillPrefab`. It is 100 wide: others give a size. */
export const SkillIcon = ({ name = 'skillPrefab', size = 100, room = size, ...props }: SkillIconProps): Piece => {
  const scale = size / 100;
  const level = readable(font.small, scale);
  const label = readable(font.tiny, scale);
  const plate = { look: 'plateDark', border: 8, tint: { ...color.white, a: 225 } };
  return (
    <node name={name} {...props} {...SKILL} scaleX={scale} scaleY={scale} is={skillPrefab}>
      <Image path="kit/slotBack" tint={qualityColors[3]} {...SKILL} />
      <node name="_icon" width={86} height={86}>
        <Sprite />
      </node>
      <Image path="kit/slot" tint={color.line} {...SKILL} />
      <Frame
        name="_imgLv"
        {...plate}
        width={level * 2.1}
        height={level * 1.4}
        x={50 - level * 1.05}
        y={level * 0.7 - 48}
      >
        <Text name="_labLv" size={level} bold tint={color.gold} width={level * 2} height={level * 1.4} />
      </Frame>
      <Frame name="_imgName" {...plate} width={room / scale - 2} height={label * 1.6} y={-50 - label * 0.8}>
        <Text name="_labName" lan="" size={label} width={room / scale - 4} height={label * 1.6} />
      </Frame>
    </node>
  );
};

interface ChipSkillProps extends NodeProps {
  /** The names of the picture and of the mark of rare skills. */
  icon?: string;
  rare?: string;
}

/** A skill of a chip; fill it with `showChipSkill`. */
export const ChipSkill = ({ icon = '_icon', rare = '_rare', ...props }: ChipSkillProps): Piece => {
  const { width = 84, height = 84 } = props;
  return (
    <Image path="kit/slotBack" tint={color.line} {...props} width={width} height={height}>
      <node name={icon} width={width * 0.88} height={height * 0.88}>
        <Sprite />
      </node>
      <Tag name={rare} lan="chip_rare" tint={color.gold} width={44} height={20} x={width / 2 - 18} y={height / 2 - 6} />
    </Image>
  );
};

/** The world of a single unit: a camera at the given place, and the light that falls on the unit. */
export const UnitStudio = (place: NodeProps): Piece => (
  <>
    <World />
    <space name="_camera" {...place}>
      <Camera fov={40} near={0.5} far={20} />
    </space>
    <AmbientLight color={hex('#7fa8d0')} intensity={0.4} />
    <space rotationX={-38} rotationY={46}>
      <DirectionalLight color={hex('#ffffff')} intensity={1.9} />
    </space>
    <space rotationX={-12} rotationY={-150}>
      <DirectionalLight color={hex('#59dcff')} intensity={2.2} />
    </space>
  </>
);
