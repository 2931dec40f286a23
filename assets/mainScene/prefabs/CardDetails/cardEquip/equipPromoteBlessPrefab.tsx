/*
 * Lays out the blessing panel: slot cards with their tabs on the left, the offered skills and the
 * action buttons on the right. The tree gives names and places, while `equipPromoteBlessPrefab` on
 * the root and `equipPromoteAddBlessItem` on the list cell are the components attached to it.
 * Cards and tabs both come from `BLESS_SLOTS`, so their numbers agree.
 */
import { color, Frame, font, Image, List, Row, Tab, Text, TextButton } from '@kit';
import { type Piece, Sprite, ToggleGroup } from '@/engine';
import { BLESS_SLOTS } from '@/units/gear/promote/blessing';
import { equipPromoteAddBlessItem } from '@/units/gear/promote/equipPromoteAddBlessItem';
import { equipPromoteBlessPrefab } from '@/units/gear/promote/equipPromoteBlessPrefab';
import { BlessSkillRow, PANEL, Panel } from './parts';

/**
 * Shared by the cell and its layers, so they cover one another exactly. Three of the list's steps
 * of 230 make its width of 690, and a step leaves 10 beyond a cell.
 */
const OFFER = { width: 220, height: 236 };

/**
 * Slot 1 goes above and any other number below, so a third slot would land on the second. The
 * number also ends the node names, which keeps the nodes of two cards apart.
 */
const SlotCard = ({ slot }: { slot: number }): Piece => (
  <Frame look="panel" width={340} height={280} x={-370} y={slot === 1 ? 150 : -150}>
    <Text name={`_txt_blessLev${slot}`} lan="" size={font.small} tint={color.accent} y={40} width={300} />
    <BlessSkillRow
      width={308}
      icon={`_skillIcon${slot}`}
      title={`_skillName${slot}`}
      text={`_skillText${slot}`}
      y={-40}
    />
    <Text name={`_txt_noSkill${slot}`} lan="equipPromote_noSkill" size={font.small} tint={color.soft} y={-40} />
  </Frame>
);

/**
 * The lock block, the gold ground and the skill's contents are layers in one place, named
 * separately so that code can switch them independently.
 */
const offer = (
  <node name="equipPromoteAddBlessItem" {...OFFER} is={equipPromoteAddBlessItem}>
    <Frame name="_img_skilBlock" look="row" {...OFFER}>
      <Image path="kit/iconLock" tint={color.line} width={44} height={44} />
    </Frame>
    <Frame name="_img_skillBgActive" look="row" tint={color.gold} {...OFFER} />
    <node name="_img_skillBg" {...OFFER}>
      <node name="_img_skillIco" width={80} height={80} y={56}>
        <Sprite />
      </node>
      <Text name="_txt_lev" lan="" size={font.tiny} bold tint={color.accent} y={4} width={190} />
      <Text name="_txt_skillName" lan="" size={font.body} bold y={-22} width={200} />
      <Text name="_txt_skillAttr" lan="" size={font.tiny} tint={color.soft} y={-72} width={196} height={60} />
    </node>
  </node>
);

/**
 * The tabs share one `ToggleGroup`, so they stand outside the cards. Their heights, 248 and -52,
 * are the card centres 150 and -150 plus 98: move both together.
 */
export default (
  <node {...PANEL} is={equipPromoteBlessPrefab}>
    {BLESS_SLOTS.map((slot) => (
      <SlotCard slot={slot} />
    ))}
    <node x={-370}>
      <ToggleGroup />
      {BLESS_SLOTS.map((slot) => (
        <Tab name={`_slot${slot}`} lan={`equipPromote_slot${slot}`} width={300} y={slot === 1 ? 248 : -52} />
      ))}
    </node>
    <Panel>
      <Text lan="equipPromote_offered" size={font.head} bold y={244} />
      <Text name="_txt_next" lan="" size={font.small} tint={color.soft} y={206} width={560} />
      <List name="_scrollview" width={690} height={OFFER.height} y={46} space={230} horizontal cell={offer} />
      <Row gap={24} y={-206}>
        <TextButton name="_btn_preview" lan="equipPromote_preview" width={190} />
        <TextButton name="_btn_clear" lan="equipPromote_clear" width={190} />
        <TextButton name="_btn_bless" lan="equipPromote_blessNow" kind="main" width={190} />
      </Row>
    </Panel>
  </node>
);
