/*
 * Lays out the recast dialog, which compares a chip before and after recasting. The left column
 * shows the hero's chip, its power and two worn chips to switch between; two equal panels show the
 * skills and attributes, and the costs, luck and action buttons run along the bottom. The dialog's
 * script drives the whole, while each panel has a `chipSkillPanel` of its own.
 */
import {
  ChipAttrs,
  ChipIcon,
  ChipSkill,
  color,
  Dialog,
  Frame,
  font,
  Image,
  OwnedCost,
  Row,
  Text,
  TextButton,
} from '@kit';
import type { Piece } from '@/engine';
import { cardChipRecasePrefab } from '@/units/chips/recast/cardChipRecasePrefab';
import { chipSkillPanel } from '@/units/chips/recast/chipSkillPanel';

/**
 * The panels' centres are 462 apart, so a width of 410 leaves 52 between them for the arrow.
 */
const PANEL = { width: 410, height: 400 };

/**
 * One side of the comparison. Both panels use the same child names, such as `_icon0`, so lookups
 * must start from the panel's own node. The two skill rows sit at y 96 and -18, 8 apart at a
 * height of 106. In each row `_txt_noSkill` shares its left edge with the skill's name and
 * description, since it stands in for them when there is no skill.
 */
const Panel = ({ name, lan, x }: { name: string; lan: string; x: number }): Piece => (
  <Frame name={name} {...PANEL} x={x} y={46} is={chipSkillPanel}>
    <Text lan={lan} size={font.body} bold tint={color.accent} y={174} width={360} />
    {[0, 1].map((i) => (
      <node y={96 - i * 114}>
        <Frame look="row" width={386} height={106} />
        <ChipSkill icon={`_icon${i}`} rare={`_rare${i}`} width={76} height={76} x={-142} />
        <Text name={`_labSkill${i}`} lan="" size={font.small} bold align="left" x={-94} y={28} width={270} />
        <Text name={`_labDesc${i}`} lan="" size={font.small} align="left" x={-94} y={-14} width={270} height={56} />
        <Text name={`_txt_noSkill${i}`} lan="chip_noResult" size={font.small} tint={color.soft} align="left" x={-94} />
      </node>
    ))}
    <ChipAttrs width={386} y={-136} />
  </Frame>
);

/**
 * A worn chip with its selection outline as a child, so the outline moves with the icon; at 112
 * around an icon of 84 it leaves 14 on each side.
 */
const WornChip = ({ name, y }: { name: string; y: number }): Piece => (
  <ChipIcon name={name} size={84} x={0} y={y}>
    <Frame name="_selected" look="select" tint={color.accent} width={112} height={112} />
  </ChipIcon>
);

/**
 * The arrow and the button row are at x 105, midway between the panels at -126 and 336. `_labLuck`
 * takes the x of the `_after` panel and so stays centred beneath it.
 */
export default (
  <Dialog title="1_cardChipCompound_10036" width={1160} height={640} stays is={cardChipRecasePrefab}>
    <node x={-462}>
      <ChipIcon size={120} y={174} />
      <Text name="_labName" lan="" size={font.body} bold y={94} width={210} />
      <Text lan="3_embattle4" size={font.small} tint={color.soft} y={62} width={200} />
      <Text name="_labPower" size={font.head} bold tint={color.gold} y={36} width={200} />
      <WornChip name="_chip0" y={-40} />
      <WornChip name="_chip1" y={-140} />
      <TextButton
        name="_btnPreview"
        lan="1_cardChipCompound_10042"
        width={200}
        height={48}
        size={font.small}
        y={-264}
      />
    </node>
    <Panel name="_before" lan="1_cardChipCompound_10034" x={-126} />
    <Panel name="_after" lan="1_cardChipCompound_10035" x={336} />
    <Image path="kit/iconNext" tint={color.accent} width={34} height={34} x={105} y={46} />
    <Row gap={14} x={-60} y={-196}>
      <Text lan="1_cardChipCompound_10037" size={font.small} tint={color.soft} width={90} />
      {[0, 1].map((i) => (
        <OwnedCost name={`_cost${i}`} icon={`_costIcon${i}`} count={`_labCost${i}`} />
      ))}
    </Row>
    <Text name="_labLuck" lan="" size={font.small} tint={color.gold} x={336} y={-196} width={380} />
    <Row gap={24} x={105} y={-264}>
      <TextButton name="_btnLucky" lan="chip_luckyRecast" width={220} />
      <TextButton name="_btnRecast" lan="1_cardChipCompound_10036" width={220} />
      <TextButton name="_btnSave" lan="5_chipSetSkill_1" kind="main" width={220} />
    </Row>
  </Dialog>
);
