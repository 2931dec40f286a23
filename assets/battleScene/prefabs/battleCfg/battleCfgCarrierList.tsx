/*
 * The carrier page of the battle settings. A list of carriers stands at the left; the right side
 * has two panels in the same place, one for choosing skills by floor and one for their order and
 * mode. A switch above them stands for the two panels, and the skill panel is the one that is
 * active at the start.
 */
import { color, Frame, font, Image, List, QueueMark, Row, ScienceIcon, Text, TextButton } from '@kit';
import { battleCfgCarrierList } from '@/battle/ui/config/battleCfgCarrierList';
import { battleCfgCarrierSkill, CHOICES, ICON_SCALE } from '@/battle/ui/config/battleCfgCarrierSkill';
import { battleCfgCarrierTab } from '@/battle/ui/config/battleCfgCarrierTab';
import { battleCfgCarrierTech, SLOTS } from '@/battle/ui/config/battleCfgCarrierTech';
import { battleCfgCarrierTechSkill } from '@/battle/ui/config/battleCfgCarrierTechSkill';
import { type Piece, part, ref, Sprite, Toggle } from '@/engine';
import { FLOORS } from '@/fleet/carrier/core/carrierTables';
import { GuideNodeAdd } from '@/guidance/guide/GuideNodeAdd';
import { Reminder } from '@/player/Reminder';
import { ScienceCard } from '../../../mainScene/prefabs/carrierPrefab/carrierPage/carrierDetailScienceItem';

/**
 * The list steps by 118, so cards of 110 keep a gap of 8.
 */
const CELL = { width: 250, height: 110 };
/**
 * Spans -340 to 610. The list ends at -356, so 16 stay free between them. Both panels and the
 * switch use it, which keeps them aligned.
 */
const RIGHT = { width: 950, height: 620, x: 135 };
/**
 * One place for both buttons of a card, to use a carrier and to show it in use. The size here is
 * the font's, not the button's.
 */
const order = { width: 92, height: 40, size: font.small, x: 68, y: -28 };

/**
 * A carrier in the list. The three _btnTech_ backs have one size and lie on one another, so the
 * look of the card depends on which is active; the second adds a frame of selection. The lock
 * stands in the same column as the queue mark and the buttons.
 */
const Tech = (
  <node name="battleCfgCarrierTab" {...CELL} is={battleCfgCarrierTab}>
    <Frame name="_btnTech_0" look="panel" {...CELL} />
    <Frame name="_btnTech_1" look="panel" {...CELL}>
      <Frame look="select" tint={color.accent} {...CELL} />
    </Frame>
    <Frame name="_btnTech_2" look="row" {...CELL} />
    <node name="_iconTech" width={124} height={70} x={-50} y={14}>
      <Sprite />
    </node>
    <Text
      name="_labName"
      lan=""
      size={font.small}
      bold
      outline={color.deep}
      align="left"
      x={-112}
      y={-36}
      width={128}
    />
    <QueueMark x={68} y={28} />
    <TextButton name="_btnTechAttack_0" lan="battleCfg_use" kind="main" {...order} />
    <TextButton name="_btnTechAttack_1" lan="carrier_inUse" {...order} />
    <Image name="_imgNotActivated" path="kit/iconLock" tint={color.soft} width={34} height={34} x={68} />
  </node>
);

/**
 * Common to both words of the switch, which stand at -112 and 112 around the toggle.
 */
const word = { size: font.small, bold: true, width: 120, height: 40 };

/**
 * Two words with a toggle between them. The toggle refers to its knobs by the names left and
 * right, so a knob renamed below must be renamed in the refs too. Unchecked shows the left knob,
 * beside the skill set; checked shows the right one, beside the order.
 */
const Switch = (
  <Frame look="row" width={360} height={40} y={286}>
    <Text name="_labTechSkillSet" lan="battleCfg_skillSet" {...word} x={-112} />
    <node name="_Toggle" width={64} height={32}>
      <Toggle uncheckMark={ref('left')} checkMark={ref('right')} />
      <Frame look="plate" border={8} tint={color.line} width={64} height={28} />
      <Image name="left" path="kit/knob" width={30} height={30} x={-16} />
      <Image name="right" path="kit/knob" width={30} height={30} x={16} />
    </node>
    <Text name="_labTechSkillSort" lan="battleCfg_skillSort" {...word} x={112} />
  </Frame>
);

/**
 * Step between floor icons before scaling. Anything outside the floors node must multiply it by
 * ICON_SCALE to meet an icon.
 */
const FLOOR_GAP = 128;

/**
 * The floors in a row above the skills to choose from. Icon i stands at (i - 4) * 128, so the
 * first is at -512 and the fifth in the middle. The selection frame is a sibling of the scaled
 * floors node, not a child, so its start is scaled by hand to land on the first icon. The guide
 * keys and the two buttons are given as pairs in the same order.
 */
const Skills = (
  <node name="_rootSkillSet" {...RIGHT} is={battleCfgCarrierSkill}>
    <node name="floors" width={10} height={10} scaleX={ICON_SCALE} scaleY={ICON_SCALE} y={212}>
      {FLOORS.map((floor, i) => (
        <ScienceIcon name={`_scienceIconPrefab${i}`} x={(i - 4) * FLOOR_GAP}>
          {part(Reminder)}
          <Text text={`F${floor}`} size={font.body} bold outline={color.deep} align="left" x={-44} y={36} />
        </ScienceIcon>
      ))}
    </node>
    <Frame
      name="_img_carrierSkill_sel"
      look="select"
      tint={color.accent}
      width={90}
      height={90}
      x={-4 * FLOOR_GAP * ICON_SCALE}
      y={212}
    />
    <Row gap={14} y={-70}>
      {CHOICES.map((i) => (
        <ScienceCard name={`_carrierDetailScienceItem${i}`}>
          {part(GuideNodeAdd, {
            keys: [`carrierCfgActiveSkill${i}`, `carrierCfgActiveSkill_${i}`],
            nodes: [ref('_btn_active'), ref('_btn_use')],
          })}
        </ScienceCard>
      ))}
    </Row>
  </node>
);

/**
 * One skill in the order, with its energy below the icon. Subtracting 1.5 centres indexes 0 to 3:
 * they stand at -255, -85, 85 and 255. _nodeDrag comes last and has the full size of the slot, so
 * the whole slot can be covered by it.
 */
const Skill = ({ index }: { index: number }): Piece => (
  <node
    name={`_battleCfgCarrierTechSkill${index}`}
    width={120}
    height={140}
    x={(index - 1.5) * 170}
    y={96}
    is={battleCfgCarrierTechSkill}
  >
    <ScienceIcon size={110} y={14} />
    <Frame name="_imgBgEnergy" look="plate" border={8} tint={{ ...color.deep, a: 220 }} width={84} height={28} y={-54}>
      <Image path="kit/iconPower" width={20} height={20} x={-24} />
      <Text name="_labEnergy" size={font.small} bold tint={color.gold} x={10} width={50} />
    </Frame>
    <node name="_nodeDrag" width={120} height={140} />
  </node>
);

/**
 * One of two modes, numbered from 1: (1 - 1.5) * 424 = -212 and (2 - 1.5) * 424 = 212, which
 * leaves 24 between panels of 400. The node names join mode and state, so _imgTechCfg10 is the
 * empty box of mode 1 and _imgTechCfg11 its check. The button and the label of the mode in use
 * share a place.
 */
const Mode = ({ mode }: { mode: number }): Piece => (
  <Frame look="row" width={400} height={110} x={(mode - 1.5) * 424} y={-110}>
    <Image name={`_imgTechCfg${mode}0`} path="kit/box" width={36} height={36} x={-164} y={24} />
    <Image
      name={`_imgTechCfg${mode}1`}
      path="kit/iconCheck"
      tint={color.accent}
      width={36}
      height={36}
      x={-164}
      y={24}
    />
    <Text lan={`battleCfg_mode${mode}`} bold align="left" x={-134} y={24} width={190} />
    <Text
      lan={`battleCfg_mode${mode}_text`}
      size={font.tiny}
      tint={color.soft}
      align="left"
      x={-180}
      y={-22}
      width={360}
    />
    <TextButton
      name={`_btnTechLogic_${mode}`}
      lan="battleCfg_choose"
      size={font.small}
      width={100}
      height={42}
      x={138}
      y={24}
    />
    <Text name={`_labTechLogic_${mode}`} lan="carrier_inUse" size={font.small} tint={color.accent} x={138} y={24} />
  </Frame>
);

/**
 * Starts inactive because it fills the same place as the skill panel.
 */
const Order = (
  <node name="_rootSkillSort" {...RIGHT} active={false} is={battleCfgCarrierTech}>
    <Text lan="battleCfg_dragHint" size={font.small} tint={color.soft} y={210} width={800} />
    {SLOTS.map((index) => (
      <Skill index={index} />
    ))}
    <Mode mode={1} />
    <Mode mode={2} />
    <TextButton name="_btnUseTech" lan="battleCfg_useTech" kind="main" width={220} y={-230} />
  </node>
);

/**
 * The switch has a node of its own beside the two panels, so it stays when either of them is
 * hidden.
 */
export default (
  <node name="battleCfgCarrierList" width={1240} height={620} is={battleCfgCarrierList}>
    <List name="_scrollview" width={264} height={600} x={-488} space={118} cell={Tech} />
    {Skills}
    {Order}
    <node name="switch" {...RIGHT}>
      {Switch}
    </node>
  </node>
);
