/*
 * Lays out the dialog for raising stars in one go, as a list of plans with one button to carry
 * them out. `PlanRow` is exported because the row also exists as a separate prefab; both uses draw
 * from this one definition.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, ItemList, List, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { assemblingOneUpItemPrefab } from '@/units/star/assemblingOneUpItemPrefab';
import { assemblingOneUpPrefab } from '@/units/star/assemblingOneUpPrefab';

const ROW = { width: 740, height: 112 };

/**
 * Reads from left to right: the unit before, the unit after, what the step takes and a tick box.
 * `_gou` and `_gouSel` are the same box at the same place, without and with the check, so showing
 * one over the other flips the tick.
 */
export const PlanRow = (): Piece => (
  <Frame name="assemblingOneUpItemPrefab" look="row" {...ROW} is={assemblingOneUpItemPrefab}>
    <ItemIcon name="_itemIconPrefab1" size={84} x={-310} />
    <Image path="kit/iconNext" tint={color.good} width={26} height={26} x={-250} />
    <ItemIcon name="_itemIconPrefab2" size={84} x={-190} />
    <Text lan="varkon_takes" size={font.small} tint={color.soft} x={-106} width={64} />
    <ItemList name="_scrollview" columns={4} lines={1} size={76} x={96} />
    <node name="_btn" width={60} height={60} x={326}>
      <Image name="_gou" path="kit/box" width={40} height={40} />
      <Image name="_gouSel" path="kit/box" width={40} height={40}>
        <Image path="kit/iconCheck" tint={color.good} width={30} height={30} />
      </Image>
    </node>
  </Frame>
);

/**
 * The list steps by 122 for rows of 112, which leaves 10 between them; its height of 376 shows
 * three rows at a time.
 */
export default (
  <Dialog title="varkon_oneKeyStars" width={820} height={580} mask="_bg" is={assemblingOneUpPrefab}>
    <List name="_scrollview" width={740} height={376} y={14} space={122} cell={<PlanRow />} />
    <Text name="_labEmpty" lan="varkon_noPlans" size={font.head} tint={color.soft} width={640} />
    <TextButton name="_qure" lan="6_varkon_10033" kind="main" width={220} y={-226} />
  </Dialog>
);
