/*
 * Shows a chip's details: its head, lock and two links on the left, its skills on the right and
 * the actions along the bottom. The right column stacks two headed lists, whose cells are the two
 * row elements built above the dialog. Several nodes share a place or compete for room, so what is
 * visible has to be chosen to suit the chip and how it is used.
 */
import { ChipHead, ChipSkill, color, Dialog, Frame, font, Image, List, Tag, Text, TextButton } from '@kit';
import { Layout, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { cardChipDetailsDevelopListItem } from '@/units/chips/cardChipDetailsDevelopListItem';
import { cardChipDetailsPrefab } from '@/units/chips/cardChipDetailsPrefab';
import { cardChipDetailsSkillListItem } from '@/units/chips/cardChipDetailsSkillListItem';

/**
 * Width of the right column, shared by its headings, lists and rows.
 */
const WIDTH = 400;
/**
 * Pitches of the two lists; rows are 6 lower, which leaves the gap.
 */
const [SKILL, LINE] = [74, 58];

/**
 * The name ends at x 90 and the tag starts at 110, so a full-width name stays clear of it.
 */
const skill = (
  <Frame
    name="cardChipDetailsSkillListItem"
    look="row"
    width={WIDTH}
    height={SKILL - 6}
    is={cardChipDetailsSkillListItem}
  >
    <ChipSkill width={58} height={58} x={-160} />
    <Text name="_labName" lan="" size={font.body} bold align="left" x={-120} width={210} />
    <Tag name="_combined" lan="5_chip_21" tint={color.accent} width={76} height={24} x={148} active={false} />
  </Frame>
);

const line = (
  <Frame
    name="cardChipDetailsDevelopListItem"
    look="row"
    width={WIDTH}
    height={LINE - 6}
    is={cardChipDetailsDevelopListItem}
  >
    <node name="_kind" width={36} height={36} x={-172}>
      <Sprite />
    </node>
    <Text name="_labDesc" lan="" size={font.small} align="left" x={-144} width={330} height={44} />
  </Frame>
);

/**
 * Anchored in the middle despite the left alignment, so that at x 0 its box covers the same 400 as
 * the lists below it.
 */
const Heading = ({ name, lan }: { name: string; lan: string }): Piece => (
  <Text name={name} lan={lan} size={font.small} tint={color.accent} align="left" anchorX={0.5} width={WIDTH} />
);

/**
 * isOn only picks the tint. Which of the two locks shows is not decided here, and they lie on the
 * same spot in _btn_lock.
 */
const Lock = ({ name, lan, isOn = false }: { name: string; lan: string; isOn?: boolean }): Piece => (
  <node name={name} width={120} height={40}>
    <Image path="kit/iconLock" tint={isOn ? color.gold : color.soft} width={24} height={24} x={-40} />
    <Text lan={lan} size={font.small} tint={isOn ? color.gold : color.soft} align="left" x={-22} width={80} />
  </node>
);

const button = { width: 138, height: 50 };

/**
 * The column is anchored at its top, so its blocks stack downwards from y 206. The lists size
 * themselves up to a limit, 148 for two skills and 139.2 for 2.4 lines, which with three gaps of 8
 * leaves 38.8 of 350 for the headings. The no-skill text lies over this column, outside its
 * Layout. In the bottom row five buttons take 738 of 880, but six would need 888, so the seven are
 * not meant to show together.
 */
export default (
  <Dialog is={cardChipDetailsPrefab} width={920} height={470} mask="_btn_close" closable={false} stays>
    <ChipHead x={-218} y={86} />
    <node name="_btn_lock" width={120} height={40} x={-66} y={180}>
      <Lock name="_locked" lan="chip_locked" isOn />
      <Lock name="_unlocked" lan="chip_unlocked" />
    </node>
    <TextButton name="_btn_preview" lan="chip_allSkills" width={200} height={46} x={-330} y={-80} size={font.small} />
    <TextButton name="_btnJumpPaths" lan="itemInfo_ways" width={200} height={46} x={-110} y={-80} size={font.small} />

    <node width={WIDTH} height={350} anchorY={1} x={226} y={206}>
      <Layout type="vertical" spacingY={8} />
      <Heading name="_skillAttr" lan="chip_skills" />
      <List
        name="_skills"
        width={WIDTH}
        height={SKILL}
        space={SKILL}
        settings={{ autoSize: true, autoMaxSize: SKILL * 2 }}
        cell={skill}
      />
      <Heading name="_developAttr" lan="chip_developSkills" />
      <List
        name="_developSkills"
        width={WIDTH}
        height={LINE}
        space={LINE}
        settings={{ autoSize: true, autoMaxSize: LINE * 2.4 }}
        cell={line}
      />
    </node>
    <Text name="_labNoSkill" lan="chip_noSkill" size={font.small} tint={color.soft} x={226} y={60} width={WIDTH} />

    <node name="_buttons" width={880} height={60} y={-182}>
      <Layout type="horizontal" spacingX={12} />
      <TextButton name="_btn_unload" lan="chip_takeOff" {...button} />
      <TextButton name="_btn_changeChip" lan="chip_replace" {...button}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btn_unwear" lan="chip_resolve" {...button} />
      <TextButton name="_btn_wear" lan="chip_toUnits" {...button} />
      <TextButton name="_btn_up" lan="1_cardChipCompound_10036" {...button} />
      <TextButton name="_btn_compoound" lan="bag_chipCompound" kind="main" {...button} />
      <TextButton name="_btnDevelop" lan="chip_develop" kind="main" {...button}>
        {part(Reminder)}
      </TextButton>
    </node>
  </Dialog>
);
