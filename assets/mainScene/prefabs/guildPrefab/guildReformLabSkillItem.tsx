import { color, Frame, font, Image, Text } from '@kit';
import { hex, type NodeProps, type Parts, type Piece, Sprite } from '@/engine';
import { guildReformLabSkillItem } from '@/guild/reform_lab/guildReformLabSkillItem';
import { Reminder } from '@/player/Reminder';

export const SKILL = { width: 118, height: 142 };

interface SkillProps extends NodeProps {
  is: Parts;
  /** On a light ground. */
  light?: boolean;
}

/** A group of reform skills; `ReformSkillView` is the base of its components. */
export const ReformSkill = ({ is, light = false, ...props }: SkillProps): Piece => (
  <Frame look="row" tint={{ ...color.white, a: light ? 0 : 255 }} {...props} {...SKILL} is={is}>
    <node name="_icon" width={84} height={84} y={20}>
      <Sprite />
    </node>
    <Image name="_mask" path="kit/white" tint={{ ...color.deep, a: 170 }} width={84} height={84} y={20}>
      <Image path="kit/iconLock" width={28} height={28} />
    </Image>
    <Text
      name="_name"
      lan=""
      size={font.tiny}
      bold
      tint={light ? hex('#000000') : color.text}
      outline={light ? color.white : undefined}
      y={-38}
      width={110}
    />
    <Text name="_level" lan="" size={font.tiny} tint={color.gold} y={-58} width={110} />
  </Frame>
);

export const LabSkill = (props: Omit<SkillProps, 'is'>): Piece => (
  <ReformSkill {...props} is={[guildReformLabSkillItem, Reminder]} />
);

export default <LabSkill name="guildReformLabSkillItem" />;
