/*
 * Arranges what a unit wears around it: equipment on the left, chips and companions on the right,
 * and buttons for wearing and forging below. `Place` gives the slots a common look and press
 * behaviour, and `Equipment` and `Chip` add their own contents. `varkonHeroEquipPrefab` runs the
 * screen, but the nodes under `_companions` belong to `unitCompanions`. Most slots hold both an
 * empty picture and an item, and code switches between them.
 */
import { color, Frame, font, IconButton, Image, ItemIcon, qualityColors, Text, TextButton } from '@kit';
import { Button, type NodeProps, type Piece, part, Skeleton, Sprite } from '@/engine';
import { unitCompanions } from '@/fleet/unitCompanions';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonHeroEquipPrefab } from '@/units/gear/worn/varkonHeroEquipPrefab';

/**
 * `Place` spreads this after its props, so a caller can't resize a slot.
 */
const SLOT = { width: 84, height: 84 };
/** Around the unit, which stands left of the middle. */
const [LEFT, RIGHT] = [-566, 86];
/**
 * Heights of the five lines, 112 apart. Slots are 84 high, which leaves 28 for the name below each
 * one.
 */
const LINES = [212, 100, -12, -124, -236] as const;
/**
 * The parts that make a node a button that scales; shared by `Place` and the exclusive slot, which
 * is built without `Place`.
 */
const pressable: Piece = [part(Button), part(ButtonScaler)];
/**
 * `art('equip2')` gives `mainScene/img/varkon/equip2`.
 */
const art = (name: string): string => `mainScene/img/varkon/${name}`;

/** The ground of a place, with its name below. */
const Place = ({ lan, children, ...props }: NodeProps & { lan: string }): Piece => (
  <node {...props} {...SLOT}>
    {pressable}
    <Image path="kit/slotBack" tint={qualityColors[3]} {...SLOT} />
    <Image path="kit/slot" tint={color.line} {...SLOT} />
    {children}
    <Text lan={lan} size={font.tiny} outline={color.deep} y={-54} width={108} height={20} />
  </node>
);

/**
 * A half-transparent white picture for a slot without an item; it also draws the locks.
 */
const Empty = ({ name, icon, active }: { name: string; icon: string; active?: boolean }): Piece => (
  <Image name={name} path={icon} tint={{ ...color.white, a: 150 }} width={48} height={48} active={active} />
);

/**
 * `pos` counts from 1 while `LINES` counts from 0: pos 3 is named `_btn_equip3` and stands at
 * `LINES[2]`, -12. A pos above 4 would run into the exclusive slot on the fifth line. The item
 * starts inactive, so the empty picture shows until something is worn.
 */
const Equipment = ({ pos }: { pos: number }): Piece => (
  <Place name={`_btn_equip${pos}`} lan={`varkon_equip${pos}`} x={LEFT} y={LINES[pos - 1]}>
    {part(Reminder)}
    <Empty name="_img" icon={art(`equip${pos}`)} />
    <ItemIcon size={84} active={false} />
    <Image name="equip_lock" path="kit/iconLock" tint={color.gold} width={22} height={22} x={-32} y={-30} />
  </Place>
);

/**
 * Unlike in the other places, the `Reminder` sits on a child, `_node_chipRed1` or
 * `_node_chipRed2`, so it can be found and switched apart from the button. The plus and the lock
 * are both centred, so one of them should be hidden.
 */
const Chip = ({ slot, x, y }: { slot: number; x: number; y: number }): Piece => (
  <Place name={`_btn_chip${slot}`} lan={`varkon_chip${slot}`} x={x} y={y}>
    <Empty name="add" icon="kit/iconPlus" />
    <Empty name="lock" icon="kit/iconLock" />
    <ItemIcon size={84} active={false} />
    <node name={`_node_chipRed${slot}`} {...SLOT}>
      {part(Reminder)}
    </node>
  </Place>
);

/**
 * Two buttons at x -326 and -146 are 180 apart, 8 more than their width. Wear best and wear
 * nothing share the first spot, so they take turns. `_nodeTry` lies midway at -236 on the same
 * height, over both spots.
 */
const wide = { width: 172, height: 54, y: -318 };

/**
 * The crew button stands 112 left of the right column, at 86 - 112 = -26, on the line of the
 * remains.
 */
export default (
  <node width={1280} height={720} is={varkonHeroEquipPrefab}>
    {[1, 2, 3, 4].map((pos) => (
      <Equipment pos={pos} />
    ))}
    <Chip slot={1} x={RIGHT} y={LINES[0]} />
    <Chip slot={2} x={RIGHT} y={LINES[1]} />
    <node name="_companions" is={unitCompanions}>
      <Place name="_btnPibro" lan="varkon_pibro" x={RIGHT} y={LINES[2]}>
        {part(Reminder)}
        <Empty name="empty" icon={art('pibro')} />
        <ItemIcon name="_itemIconPrefab_pibro" size={84} active={false} />
        <Empty name="_imgPibroLock" icon="kit/iconLock" active={false} />
      </Place>
      <Place name="_pilotPlace" lan="varkon_pilot" x={RIGHT} y={LINES[3]}>
        <node name="_pilotItemPrefab" {...SLOT} />
        <IconButton name="_btn_delPilot" icon="iconClose" width={30} height={30} x={36} y={36} active={false} />
      </Place>

      <Place name="_btnPilot" lan="pilot_crew" x={RIGHT - 112} y={LINES[4]}>
        {part(Reminder)}
        <Empty name="empty" icon="kit/iconPerson" />
        <node name="_imgPilot" width={76} height={76} active={false}>
          <Sprite />
        </node>
        <Empty name="_imgPilotLock" icon="kit/iconLock" active={false} />
      </Place>
      <Place name="_btnRemains" lan="varkon_remains" x={RIGHT} y={LINES[4]}>
        {part(Reminder)}
        <Empty name="empty" icon={art('relic')} />
        <Empty name="_imgRemainsLock" icon="kit/iconLock" />
        <Image name="_imgActiveRemains" path="kit/select" tint={color.gold} {...SLOT} />
      </Place>
    </node>

    <node name="_img_equipQua" {...SLOT} x={LEFT} y={LINES[4]}>
      {pressable}
      <Sprite />
      <Text lan="varkon_exclusive" size={font.tiny} outline={color.deep} y={-54} width={108} />
      <node name="_img_awakeEq" width={66} height={66}>
        <Sprite />
      </node>
      <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={80} height={80}>
        <Image path="kit/iconLock" width={36} height={36} />
      </Image>
    </node>

    <node name="_spine_node" x={-236} y={-10} scaleX={2.4} scaleY={2.4} active={false}>
      <Skeleton />
    </node>
    <Frame
      name="_nodeTry"
      look="plate"
      border={8}
      tint={{ ...color.deep, a: 210 }}
      width={300}
      height={44}
      x={-236}
      y={-318}
    >
      <Text lan="varkon_isTrial" size={font.small} width={280} />
    </Frame>
    <TextButton name="_btn_oneWear" lan="varkon_wearBest" kind="main" {...wide} x={-326}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btn_oneUnWear" lan="varkon_wearNothing" {...wide} x={-326} />
    <TextButton name="_btn_oneForge" lan="varkon_forge" {...wide} x={-146}>
      {part(Reminder)}
    </TextButton>
  </node>
);
