import { color, Frame, font, HeroIcon, ItemIcon, List, Text, TextButton, UNIT_CARD } from '@kit';
import { Button, part } from '@/engine';
import { pibroUpPartner } from '@/fleet/pibro/pibroUpPartner';
import { pibroUpPartnerItem } from '@/fleet/pibro/pibroUpPartnerItem';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { PANEL } from './pibroUpLv';

const SCALE = 0.66;
const CELL = { width: UNIT_CARD.width * SCALE, height: UNIT_CARD.height * SCALE };

const unit = (
  <node name="pibroUpPartnerItem" {...CELL} is={pibroUpPartnerItem}>
    {[part(Button), part(ButtonScaler)]}
    <HeroIcon scaleX={SCALE} scaleY={SCALE} />
    <ItemIcon size={40} x={28} y={-33} />
    <Frame name="_selected" look="select" tint={color.accent} width={112} height={144} />
  </node>
);

export default (
  <Frame look="panel" {...PANEL} is={pibroUpPartner}>
    <Text lan="pibro_partnerText" size={font.small} tint={color.soft} y={264} width={460} />
    <List name="_scrollview" width={480} height={450} y={14} space={CELL.height + 12} columns={4} cell={unit} />
    <TextButton name="_btnUp" lan="pibro_wear" kind="main" width={220} height={58} y={-250} />
  </Frame>
);
