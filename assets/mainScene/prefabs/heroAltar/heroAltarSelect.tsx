/*
 * Lays out the dialog for choosing units, as a six-column grid of reduced unit cards above a
 * confirm button, with a label for an empty list.
 */
import { color, Dialog, Frame, HeroIcon, List, Text, TextButton, UNIT_CARD } from '@kit';
import { Button, part } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { heroAltarSelect } from '@/units/altar/heroAltarSelect';
import { heroAltarSelectItem } from '@/units/altar/heroAltarSelectItem';

/**
 * Scales both the icon and the cell, so the clickable area keeps matching the card that is drawn.
 */
const SCALE = 0.8;
const CELL = { width: UNIT_CARD.width * SCALE, height: UNIT_CARD.height * SCALE };

/**
 * The selection frame is not scaled and is sized from the reduced cell, standing out 5 on each
 * side.
 */
const unit = (
  <node name="heroAltarSelectItem" {...CELL} is={heroAltarSelectItem}>
    {[part(Button), part(ButtonScaler)]}
    <HeroIcon scaleX={SCALE} scaleY={SCALE} />
    <Frame name="_selected" look="select" tint={color.accent} width={CELL.width + 10} height={CELL.height + 10} />
  </node>
);

export default (
  <Dialog title="heroAltar_choose" width={900} height={580} is={heroAltarSelect}>
    <List name="_scrollview" width={840} height={370} y={16} space={182} columns={6} cell={unit} />
    <Text name="_labEmpty" lan="heroAltar_nobody" tint={color.soft} width={600} />
    <TextButton name="_btnOk" kind="main" lan="3_common2" width={220} y={-232} />
  </Dialog>
);
