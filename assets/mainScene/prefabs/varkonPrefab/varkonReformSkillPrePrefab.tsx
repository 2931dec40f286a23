/*
 * Lays out a dialog that previews reform skills in two boxes, one for equipment and one for chips.
 * `Group` builds a box with its title, sideways list and empty text, and `Skill` builds the cell.
 * The two lists look alike but use different cell components.
 */
import { color, Dialog, Frame, font, Image, List, Text } from '@kit';
import { Button, type Parts, type Piece, part, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonReformSkillPreChipItem } from '@/units/reform/varkonReformSkillPreChipItem';
import { varkonReformSkillPreEquipItem } from '@/units/reform/varkonReformSkillPreEquipItem';
import { varkonReformSkillPrePrefab } from '@/units/reform/varkonReformSkillPrePrefab';

/**
 * `is` is passed in so that one look serves both components. The width of 110 goes with the list
 * step of 118.
 */
const Skill = ({ name, is }: { name: string; is: Parts }): Piece => (
  <node name={name} width={110} height={124} is={is}>
    {[part(Button), part(ButtonScaler)]}
    <Image path="kit/slotBack" tint={color.line} width={84} height={84} y={14} />
    <node name="_icon" width={76} height={76} y={14}>
      <Sprite />
    </node>
    <Text name="_txt_name" lan="" size={font.tiny} y={-44} width={108} />
  </node>
);

interface GroupProps {
  /**
   * A language key, not the text to show.
   */
  title: string;
  /**
   * Goes to the list inside, not to the box around it.
   */
  name: string;
  /**
   * Names the empty text, which has the same centre as the list.
   */
  none: string;
  /**
   * The box's centre; 84 and -124 leave 18 between two boxes 190 high.
   */
  y: number;
  cell: Piece;
}

const Group = ({ title, name, none, y, cell }: GroupProps): Piece => (
  <Frame look="row" width={680} height={190} y={y}>
    <Text lan={title} size={font.small} bold tint={color.gold} y={74} />
    <List name={name} width={650} height={130} y={-18} space={118} horizontal cell={cell} />
    <Text name={none} lan="equipPromote_noSkill" size={font.small} tint={color.soft} y={-18} />
  </Frame>
);

export default (
  <Dialog title="6_reform_10004" width={760} height={520} is={varkonReformSkillPrePrefab}>
    <Group
      title="6_reform_10023"
      name="_scrollviewEquip"
      none="_noEquipSkill"
      y={84}
      cell={<Skill name="varkonReformSkillPreEquipItem" is={varkonReformSkillPreEquipItem} />}
    />
    <Group
      title="6_reform_10024"
      name="_scrollviewChip"
      none="_noChipSkill"
      y={-124}
      cell={<Skill name="varkonReformSkillPreChipItem" is={varkonReformSkillPreChipItem} />}
    />
  </Dialog>
);
