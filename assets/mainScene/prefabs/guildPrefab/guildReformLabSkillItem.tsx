/*
 * Draws the skill tile shared by the reform panels: icon, lock mask, name and level. `ReformSkill`
 * takes its components from the caller, while `LabSkill` fixes them for the panels that need the
 * common pair. Caller props are spread after the look and tint but before the size, so a caller
 * can restyle or move a tile but not resize it, except by scale.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { type NodeProps, type Parts, type Piece, Sprite } from '@/engine';
import { guildReformLabSkillItem } from '@/guild/reform_lab/guildReformLabSkillItem';
import { Reminder } from '@/player/Reminder';

/**
 * The panels compute their spacing from this size, so changing it shifts their rows and columns
 * too.
 */
export const SKILL = { width: 118, height: 142 };

interface SkillProps extends NodeProps {
  /**
   * Required here, so each tile must be given its components.
   */
  is: Parts;
  /** Stands on a picture instead of a frame of its own. */
  bare?: boolean;
}

/** A group of reform skills; `ReformSkillView` is the base of its components. */
export const ReformSkill = ({ is, bare = false, ...props }: SkillProps): Piece => (
  <Frame look="row" tint={{ ...color.white, a: bare ? 0 : 255 }} {...props} {...SKILL} is={is}>
    <node name="_icon" width={84} height={84} y={20}>
      <Sprite />
    </node>
    <Image name="_mask" path="kit/slotBack" tint={{ ...color.white, a: 170 }} width={84} height={84} y={20}>
      <Image path="kit/iconLock" width={28} height={28} />
    </Image>
    <Text name="_name" lan="" size={font.tiny} bold outline={color.deep} y={-38} width={110} />
    <Text name="_level" lan="" size={font.tiny} tint={color.gold} y={-58} width={110} />
  </Frame>
);

/**
 * `is` is omitted from the props because this wrapper supplies it itself.
 */
export const LabSkill = (props: Omit<SkillProps, 'is'>): Piece => (
  <ReformSkill {...props} is={[guildReformLabSkillItem, Reminder]} />
);

export default <LabSkill name="guildReformLabSkillItem" />;
