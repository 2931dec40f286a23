/*
 * Lays out the card of one skill, which stands alone as the default export and is repeated in the
 * floor dialogs under other names. Every state of the card is in the tree at once, so several
 * nodes share a place: three hint lines at y -118 with the cost just below, and three buttons at
 * -174 around the in-use label. The component carrierDetailScienceItem has to leave visible just
 * those that fit the skill.
 */
import { color, Frame, font, Image, OwnedCost, Rich, ScienceIcon, Text, TextButton } from '@kit';
import { type NodeProps, type Piece, part } from '@/engine';
import { carrierDetailScienceItem } from '@/fleet/carrier/science/carrierDetailScienceItem';
import { Reminder } from '@/player/Reminder';

/**
 * ScienceCard spreads this size after the caller's props, so a width or height passed in has no
 * effect.
 */
export const CARD = { width: 300, height: 440 };
/**
 * Shared style of the small lines. A tint written after the spread replaces this one, as on the
 * two lock lines.
 */
const line = { size: font.small, tint: color.soft, width: 250 };

/** A skill of a floor, with what can be done about it. */
export const ScienceCard = ({ name = 'carrierDetailScienceItem', children, ...props }: NodeProps): Piece => (
  <node name={name} {...props} {...CARD} is={carrierDetailScienceItem}>
    {children}
    <Frame name="_science_bg_wsy" {...CARD} />
    <Frame name="_science_bg_syz" {...CARD} tint={color.accent} active={false} />
    <ScienceIcon size={92} y={150} />
    <Frame
      name="_img_carrierSkill_select"
      look="select"
      tint={color.accent}
      width={104}
      height={104}
      y={150}
      active={false}
    />
    <Text name="_science_name_lb" lan="" size={font.body} bold y={84} width={270} />
    <Text name="_science_mainSkill_lb" lan="" {...line} tint={color.accent} y={58} />
    <Frame name="_science_bg_cool" look="row" width={264} height={34} y={28}>
      <Text name="_science_cool_lb" lan="" size={font.tiny} align="left" x={-122} width={116} />
      <Image name="_carrierPower" path="kit/iconPower" width={18} height={18} x={8} />
      <Text name="_science_cost_lb" lan="" size={font.tiny} align="left" x={22} width={104} />
    </Frame>
    <Rich name="_science_exptail_lb" size={font.small} width={256} y={-46} />
    <Text name="_txt_lock_tip" lan="" {...line} tint={color.bad} y={-118} />
    <Text name="_txt_use_unlock" lan="carrier_techLocked" {...line} tint={color.bad} y={-118} />
    <Text name="_txt_use_exp" lan="carrier_useHint" {...line} y={-118} />
    <Text name="_science_use_lb" lan="carrier_inUse" size={font.body} bold tint={color.accent} y={-172} />
    <OwnedCost icon="_img_cost_icon" count="_txt_cost_num" y={-124} />
    <TextButton name="_btn_active" lan="carrier_learn" kind="main" width={190} y={-174}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btn_use" lan="1_carrier_10020" width={190} y={-174} />
    <TextButton name="_btn_goto" label="_txt_goto" lan="" width={190} y={-174} />
  </node>
);

/**
 * Keeps the default node name, through which the sample reaches the component.
 */
export default <ScienceCard />;
