/*
 * Lays out a dialog with four skills in a row and, below them, a list of what the upgrades of a
 * skill do. `_img_skillSel` is one frame shared by the four skills, so it has to be moved to the
 * chosen one.
 */
import { color, Dialog, Frame, font, Image, List, Rich, Tag, Text } from '@kit';
import { Button, type Piece, part, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonReformSkillUpDesPreItem } from '@/units/reform/varkonReformSkillUpDesPreItem';
import { varkonReformSkillUpPreItem } from '@/units/reform/varkonReformSkillUpPreItem';
import { varkonReformSkillUpPrePrefab } from '@/units/reform/varkonReformSkillUpPrePrefab';

/**
 * Subtracting 1.5, the middle of 0 to 3, centres the row: the x values are -225, -75, 75 and 225.
 * A different number of skills needs another offset. The active and passive tags take the same
 * place, so one of them should show at a time.
 */
const Skill = ({ index }: { index: number }): Piece => (
  <node
    name={`_skill${index}`}
    width={130}
    height={130}
    x={(index - 1.5) * 150}
    y={134}
    is={varkonReformSkillUpPreItem}
  >
    {[part(Button), part(ButtonScaler)]}
    <Image path="kit/slotBack" tint={color.line} width={88} height={88} y={14} />
    <node name="_icon" width={80} height={80} y={14}>
      <Sprite />
    </node>
    <Tag name="_img_skill_active" lan="2_10048" tint={color.accent} width={110} height={22} y={54} />
    <Tag name="_img_skill_passive" lan="2_10049" tint={color.soft} width={110} height={22} y={54} />
    <Text name="_txt_name" lan="" size={font.small} y={-46} width={128} />
  </node>
);

/**
 * At 74 high with a list step of 82, entries stand 8 apart.
 */
const Effect = (): Piece => (
  <Frame name="varkonReformSkillUpDesPreItem" look="row" width={640} height={74} is={varkonReformSkillUpDesPreItem}>
    <Text name="_txt_title" lan="" size={font.small} bold tint={color.gold} align="left" x={-304} y={18} width={600} />
    <Rich name="_txt_des" size={font.small} tint={color.soft} align="left" x={-304} y={-14} width={600} />
  </Frame>
);

/**
 * The selection frame comes before the skills, so it lies behind them, and starts at x 0, between
 * the second and the third.
 */
export default (
  <Dialog title="varkonReform_ups" width={740} height={560} is={varkonReformSkillUpPrePrefab}>
    <Frame name="_img_skillSel" look="select" tint={color.gold} width={142} height={142} y={134} />
    {[0, 1, 2, 3].map((index) => (
      <Skill index={index} />
    ))}
    <List name="_scrollview" width={640} height={300} y={-106} space={82} cell={<Effect />} />
  </Dialog>
);
