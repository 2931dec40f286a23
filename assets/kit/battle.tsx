import type { BossTiers } from '@/battle/ui/effects/BossTiers';
import { battleBossBuff } from '@/battle/ui/effects/battleBossBuff';
import { battle3dStatusItem1 } from '@/battle/ui/hud/battle3dStatusItem1';
import { battleRestraint } from '@/battle/ui/hud/battleRestraint';
import { battleShipSkillIcon } from '@/battle/ui/hud/battleShipSkillIcon';
import {
  BlockInput,
  type ComponentClass,
  Mask,
  type NodeProps,
  nodesOf,
  type Piece,
  part,
  Sprite,
  UIOpacity,
  Widget,
} from '@/engine';
import { IconButton } from './buttons';
import { Frame, Image } from './frames';
import { List } from './list';
import { Text } from './text';
import { color, font, qualityColors } from './theme';

const SIZE = 52;
const BUFF = 40;

/** The rounds until something can act again, over its icon. */
export const Rounds = ({ name }: { name: string }): Piece => (
  <Text name={name} size={font.title} bold outline={color.deep} />
);

/** A skill of a ship in a battle; fill it with `$battleShipSkillIcon.setData`. */
export const ShipSkillIcon = ({ name = 'battleShipSkillIcon', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={SIZE} height={SIZE} is={battleShipSkillIcon}>
    <Image path="kit/slotBack" tint={qualityColors[4]} width={SIZE} height={SIZE} />
    <node name="_icon" width={SIZE - 8} height={SIZE - 8}>
      <Sprite />
    </node>
    <Image name="_imgMask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={SIZE - 8} height={SIZE - 8} />
    <Rounds name="_labCD" />
    <Text name="_labEnergy" size={font.tiny} bold tint={color.accent} outline={color.deep} x={14} y={-18} />
  </node>
);

const RACES = [
  [1, 0, 110],
  [2, 130, 0],
  [3, 0, -110],
  [4, -130, 0],
] as const;

/** Reaches over the window from wherever it stands: a tap on it closes what it surrounds. */
const EVERYWHERE = { width: 4000, height: 3000 } as const;

/** A button that shows which race has the better of which. */
export const RaceChart = (props: NodeProps): Piece => (
  <node {...props} width={48} height={48} is={battleRestraint}>
    <IconButton name="_btnRestraint" icon="iconHelp" width={48} height={48} />
    <node name="_mask" {...EVERYWHERE}>
      <BlockInput />
      <Frame look="panel" width={420} height={380} x={-170} y={-230}>
        <Text lan="battle_restraint" size={font.small} tint={color.soft} y={160} width={380} />
        <node y={-20}>
          {RACES.map(([race, x, y], i) => (
            <>
              <Image path={`$bundleRes/public/preload/race/${race}`} x={x} y={y} width={72} height={72} />
              <node x={(x + RACES[(i + 1) % 4][1]) / 2} y={(y + RACES[(i + 1) % 4][2]) / 2} angle={-45 - 90 * i}>
                <Image path="kit/white" tint={color.gold} width={34} height={4} x={-9} />
                <Image path="kit/iconNext" tint={color.gold} width={26} height={26} />
              </node>
            </>
          ))}
        </node>
      </Frame>
    </node>
  </node>
);

/** One buff with how often it is carried, and whether it can be dispelled; lists take it as their cell. */
export const BuffIcon = ({ name = 'battle3dStatusItem1', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={BUFF} height={BUFF} is={battle3dStatusItem1}>
    <BuffLook />
  </node>
);

/** What all views of a buff share; see `showBuff`. */
export const BuffLook = (props: NodeProps): Piece => (
  <node {...props} width={BUFF} height={BUFF}>
    <node name="_imgBuff" width={BUFF - 4} height={BUFF - 4}>
      <Sprite />
    </node>
    <Image name="_imgClear" path="kit/ring" tint={color.gold} width={BUFF} height={BUFF} />
    <Image name="_imgDisClear" path="kit/iconLock" width={14} height={14} x={13} y={13} />
    <Text name="_labBuffNum" size={font.tiny} bold outline={color.deep} x={12} y={-12} />
  </node>
);

const BOSS_BAR = 224;

/** A bar that slides behind its mask; `next` is the one beneath it. */
const SlidingBar = ({ name, path, next, ...props }: NodeProps & { path: string; next?: Piece }): Piece => (
  <node {...props} width={BOSS_BAR} height={14}>
    <Mask />
    <Image path="kit/white" tint={color.deep} width={BOSS_BAR} height={14} />
    {next}
    <Image name={name} path={path} width={BOSS_BAR} height={14} />
  </node>
);

/** Who a boss is, with its bars; `BossWidget` moves them. */
export const BossBars = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="bar" border={4} width={380} height={66} {...props}>
    <node name="_bossHead" width={54} height={54} x={-156}>
      <Sprite />
    </node>
    <node name="_bossRace" width={22} height={22} x={-114} y={19}>
      <Sprite />
    </node>
    <Text name="_bossName" lan="" size={font.small} bold align="left" width={180} x={-96} y={19} />
    <SlidingBar
      name="_bossHpBar"
      path="kit/bossBar1"
      next={<Image name="_bossHpBarNext" path="kit/bossBar2" width={BOSS_BAR} height={14} active={false} />}
      x={-12}
      y={-2}
    />
    <SlidingBar name="_bossAngerBar" path="kit/bossBar2" x={-12} y={-20} scaleY={0.5} />
    <Text name="_hpCount" size={font.body} bold outline={color.deep} tint={color.gold} x={144} y={-8} />
    {children}
  </Frame>
);

/** The buffs that lie on the boss. */
export const BossBuffs = (props: NodeProps): Piece => (
  <List name="buffs" width={360} height={BUFF} horizontal space={BUFF + 4} cell={<BuffIcon />} {...props}>
    {part(battleBossBuff)}
  </List>
);

const TIERS = 429;
/** The bar moves within the node of its widget, whose middle lies to the right of it. */
const FULL = -214;

const tierBox = (
  <Image name="_hurticon" path="$bundleRes/public/itemIcon/box_damage" width={56} height={56}>
    <UIOpacity />
  </Image>
);

/** The damage done to a boss, on its way to the next reward; the look of components that extend `BossTiers`. */
export const BossTierBar = ({ is }: { is: ComponentClass<BossTiers> }): Piece => (
  <node width={TIERS} height={66} is={part(is, { hurticon: nodesOf(tierBox)[0] })}>
    <UIOpacity />
    <Widget top={100} centerX={0} />
    <Frame look="bar" border={4} width={TIERS + 80} height={54}>
      <node name="_head" width={64} height={64} x={-TIERS / 2 - 40}>
        <Sprite />
      </node>
      <node width={TIERS} height={22}>
        <Mask />
        <node x={TIERS / 2}>
          <Image name="_bar" path="kit/bossBar1" width={TIERS} height={22} x={FULL - TIERS} />
        </node>
      </node>
      <Text name="_hurt" size={font.small} bold outline={color.deep} />
      <Text name="_hurtCount" text="x1" size={font.body} bold outline={color.deep} tint={color.gold} x={230} />
    </Frame>
    <BossBuffs y={-56} />
    <node name="_boxLayer" x={365} />
    <Text name="_boxs" size={font.small} bold outline={color.deep} x={365} y={-28} />
  </node>
);
