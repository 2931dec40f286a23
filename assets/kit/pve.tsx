import { Button, type NodeProps, type Piece, part, Skeleton, Sprite } from '@/engine';
import { pveSkillPrefab } from '@/modes/pve/hub/bossSkills';
import { pveThunderSpaceFormationItemPrefab } from '@/modes/pve/hub/formationCell';
import { starConditions } from '@/modes/pve/hub/starConditions';
import { teamUnit } from '@/modes/pve/hub/teamUnits';
import { Reminder } from '@/player/Reminder';
import { Unlock } from '@/player/Unlock';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { TextButton } from './buttons';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { List } from './list';
import { EmptyStar } from './stars';
import { Text } from './text';
import { color, font, qualityColors } from './theme';

const CONDITION = { width: 420, height: 34 } as const;

/** A condition of a level with its star; for `showCondition`. */
export const StarCondition = ({ width = CONDITION.width, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={CONDITION.height}>
    <EmptyStar width={24} height={24} x={16 - width / 2} />
    <Image name="star" path="kit/iconStar" width={26} height={26} x={16 - width / 2} active={false} />
    <Text name="descrip" lan="" size={font.small} align="left" x={38 - width / 2} width={width - 40} />
  </node>
);

/** The conditions of a level, one below the other; fill it with `$starConditions.setData`. */
export const StarConditions = ({ name = '_conditions', width = CONDITION.width, ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={width} height={3 * CONDITION.height} is={starConditions}>
    {[1, 0, -1].map((line, i) => (
      <StarCondition name={`${i}`} width={width} y={line * CONDITION.height} active={false} />
    ))}
  </node>
);

interface ModeCardProps extends NodeProps {
  width: number;
  height: number;
  /** The names of the nodes, as the card's component knows them. */
  names: Readonly<Record<'button' | 'lock' | 'title' | 'tip', string>>;
}

/** An entrance to a mode: title and reward, its red dot, and the lock that keeps touches off; the children are behind. */
export const ModeCard = ({ width, height, names, children, ...props }: ModeCardProps): Piece => (
  <node {...props} width={width} height={height}>
    <Frame name={names.button} look="window" width={width} height={height}>
      {part(Button)}
      {part(ButtonScaler)}
      {children}
      <Image path="kit/white" tint={{ ...color.deep, a: 175 }} width={width - 16} height={92} y={54 - height / 2} />
      <Text name={names.title} lan="" size={font.head} bold y={74 - height / 2} width={width - 30} />
      <node name="_itemIcon" width={38} height={38} x={30 - width / 2} y={32 - height / 2} active={false}>
        <Sprite />
      </node>
      <Text
        name="_labItem"
        lan=""
        size={font.tiny}
        tint={color.gold}
        align="left"
        x={54 - width / 2}
        y={32 - height / 2}
        width={width - 70}
      />
    </Frame>
    <node name="_nodeRed" width={20} height={20} x={width / 2 - 16} y={height / 2 - 16} is={Reminder} />
    <node name={names.lock} width={width} height={height} is={Unlock} />
    <Text name={names.tip} lan="" size={font.small} tint={color.gold} y={46} width={width - 30} />
  </node>
);

/** The state of a reward: `_btnReceive` to claim it, or that it was claimed or isn't reached yet. */
export const ClaimState = (props: NodeProps): Piece => (
  <node {...props} width={170} height={56}>
    <TextButton name="_btnReceive" lan="rift_claim" kind="main" width={160} active={false} />
    <Frame name="_imgReceive" look="plate" border={8} tint={color.deep} width={160} height={40} active={false} />
    <Text name="_labReceive" lan="rift_claimed" size={font.small} tint={color.good} width={150} active={false} />
    <Text name="_labNotComplete" lan="rift_unreached" size={font.small} tint={color.soft} width={150} active={false} />
  </node>
);

const SKILL = { width: 104, height: 124 } as const;

/** A skill of a boss with its name, for lists; fill them with `skillsOf`. */
export const BossSkill = (props: NodeProps): Piece => (
  <node name="pveSkillPrefab" {...props} {...SKILL} is={pveSkillPrefab}>
    <SkillPicture name="_btn" y={14}>
      {part(Button)}
    </SkillPicture>
    <Text name="_skillName" lan="" size={font.tiny} y={-48} width={SKILL.width} />
  </node>
);

/** The picture of a skill in its frame, `_img`. */
export const SkillPicture = ({ children, ...props }: NodeProps): Piece => (
  <node {...props} width={84} height={84}>
    {children}
    <Image path="kit/slotBack" tint={qualityColors[3]} width={84} height={84} />
    <node name="_img" width={74} height={74}>
      <Sprite />
    </node>
    <Image path="kit/slot" tint={color.line} width={84} height={84} />
  </node>
);

/** The skills of a boss side by side; `$ScrollViewE.initScrollview(skillsOf(skills, bossId), 'pveSkillPrefab')`. */
export const BossSkills = ({ name = '_skills', width = 440, ...props }: NodeProps): Piece => (
  <List name={name} {...props} horizontal width={width} height={SKILL.height} space={112} cell={<BossSkill />} />
);

const Formation = (
  <Frame
    name="pveThunderSpaceFormationItemPrefab"
    look="row"
    width={64}
    height={64}
    is={pveThunderSpaceFormationItemPrefab}
  >
    <node name="_imgFormation" width={52} height={52}>
      <Sprite />
    </node>
  </Frame>
);

/** Recommended formations; `$ScrollViewE.initScrollview(ids, 'pveThunderSpaceFormationItemPrefab')`. */
export const Formations = ({ name = '_formations', width = 300, ...props }: NodeProps): Piece => (
  <List name={name} {...props} horizontal width={width} height={64} space={72} cell={Formation} />
);

const UNIT = 76;

/** The units of a team side by side; `showQueue` and `showNpcGroup` fill it. */
export const TeamUnits = ({ width = 560, ...props }: NodeProps): Piece => (
  <List
    {...props}
    horizontal
    width={width}
    height={UNIT + 4}
    space={UNIT + 10}
    cell={
      <node name="teamUnit" width={UNIT} height={UNIT} is={teamUnit}>
        <ItemIcon size={UNIT} />
        <node name="_touch" width={UNIT} height={UNIT} />
      </node>
    }
  />
);

/** How a boss stands, with its name and level; for `showBossFigure` on `_sp`. */
export const BossName = (props: NodeProps): Piece => (
  <node {...props} width={560} height={400}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={540} height={160} y={-170} />
    <node name="_sp" width={10} height={10} y={-160} scaleX={1.3} scaleY={1.3}>
      <Skeleton />
    </node>
    <Text name="_bossNmae" lan="" size={font.title} bold outline={color.deep} y={210} width={400} />
    <Text name="_bossLev" size={font.body} bold tint={color.gold} outline={color.deep} y={176} width={200} />
  </node>
);
