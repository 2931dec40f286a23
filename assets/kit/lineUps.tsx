/*
 * Lays out a saved line-up as a grid of hero slots at the left and two rows of three equipment
 * buttons at the right, with the halo strip below them. The tree holds only names, sizes and
 * components; `formationHero` and `embattleHalo` are attached to the nodes they belong to. The
 * list takes one slot as its template cell, which a caller can replace.
 */
import { type NodeProps, type Piece, part, Sprite } from '@/engine';
import { embattleHalo } from '@/formation/embattle/embattleHalo';
import { formationHero } from '@/formation/saved/formationHero';
import { Reminder } from '@/player/Reminder';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { Row } from './layout';
import { List } from './list';
import { Text } from './text';
import { color } from './theme';
import { Tag } from './widgets';

/**
 * Both the slot size and the list's step, so three columns fill 3 × 58 = 174 exactly; a
 * replacement cell must keep to it.
 */
const CELL = 58;
/**
 * Three of these with two gaps of 6 make a row 198 wide, from -3 to 195 around x 96, clear of the
 * grid's right edge at -41.
 */
const PART = 62;

/** The races of a team, which make its halos; fill it with `$embattleHalo.setRaceList`. */
export const Halo = ({ name = '_embattleHalo', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={170} height={32} is={embattleHalo}>
    {[0, 1, 2, 3, 4].map((i) => (
      <node name={`_race${i}`} width={28} height={28} x={-64 + i * 32} active={false}>
        <Sprite />
      </node>
    ))}
  </node>
);

/**
 * Each layer is inset from `CELL`, which leaves a gap between neighbours; the icon at 52 is scaled
 * by 0.52.
 */
const Slot = (
  <node name="formationHero" width={CELL} height={CELL} is={formationHero}>
    <Image path="kit/slotBack" tint={{ ...color.line, a: 90 }} width={CELL - 4} height={CELL - 4} />
    <Image name="_imgFrame" path="kit/slot" tint={color.accent} width={CELL - 2} height={CELL - 2} />
    <ItemIcon size={CELL - 6} />
    <Tag name="_imgTry" lan="embattle_try" tint={color.gold} width={40} height={16} y={-18} />
    <node name="_nodeRed" width={CELL - 8} height={CELL - 8}>
      {part(Reminder)}
    </node>
  </node>
);

/**
 * `name` goes on the button and `icon` on the node inside it that holds the sprite, after the
 * label.
 */
const Part = ({ name, icon, lan }: NodeProps & { icon: string; lan: string }): Piece => (
  <Frame name={name} look="plateDark" border={8} tint={{ ...color.white, a: 205 }} width={PART} height={PART}>
    {part(Reminder)}
    <Text name="label" lan={lan} size={14} tint={color.soft} width={PART - 4} />
    <node name={icon} width={PART - 8} height={PART - 8}>
      <Sprite />
    </node>
  </Frame>
);

/**
 * A queue of a saved line-up: its slots, and what else it takes into battle. For rows made of `SavedQueueRow`; others
 * bring a cell of their own, 58 wide.
 */
export const SavedQueue = ({ slot = Slot, ...props }: NodeProps & { slot?: Piece }): Piece => (
  <node width={430} height={CELL * 3} {...props}>
    <List name="_scrollviewHero" width={CELL * 3} height={CELL * 3} x={-128} space={CELL} columns={3} cell={slot} />
    <Row gap={6} x={96} y={54}>
      <Part name="_btnCfgShip" icon="_iconTech" lan="embattle_ship" />
      <Part name="_btnCfgExSkill0" icon="_iconExSkill0" lan="embattle_exSkill" />
      <Part name="_btnCfgSupport0" icon="_iconSupport0" lan="embattle_support" />
    </Row>
    <Row gap={6} x={96} y={-14}>
      <Part name="_btnCfgTactics" icon="_iconTactics" lan="embattle_tactics" />
      <Part name="_btnCfgExSkill1" icon="_iconExSkill1" lan="embattle_exSkill" />
      <Part name="_btnCfgSupport1" icon="_iconSupport1" lan="embattle_support" />
    </Row>
    <node name="_imgHalo" width={176} height={36} x={96} y={-68}>
      <Halo />
    </node>
  </node>
);
