/*
 * Lays out the dialog for choosing the units to show on a profile, as a grid of unit cards with a
 * counter above and buttons to cancel or save below. The card reuses the size and art of the
 * shared unit cell and adds a selection frame.
 */
import { color, Dialog, Frame, List, Text, TextButton } from '@kit';
import { personalRobotSelItem } from '@/social/profile/personalRobotSelItem';
import { personalRobotSelPrefab } from '@/social/profile/personalRobotSelPrefab';
import { UNIT_CELL, UnitCellArt } from '../varkonPrefab/varkonItem';

/**
 * selectSp starts inactive, so a card looks unchosen until something turns it on.
 */
const card = (
  <node name="personalRobotSelItem" {...UNIT_CELL} is={personalRobotSelItem}>
    <UnitCellArt />
    <Frame name="selectSp" look="select" tint={color.accent} width={102} height={130} active={false} />
  </node>
);

/**
 * The dialog is not closable, which leaves the two buttons as its own ways out.
 */
export default (
  <Dialog title="profile_showcase" width={860} height={600} closable={false} is={personalRobotSelPrefab}>
    <Text name="_count" tint={color.soft} align="right" x={390} y={260} width={120} />
    <List name="_list" width={780} height={420} columns={7} space={138} cell={card} y={12} />
    <TextButton name="_btnCancel" lan="profile_cancel" width={200} x={-120} y={-250} />
    <TextButton name="_btnConfirm" lan="profile_save" kind="main" width={200} x={120} y={-250} />
  </Dialog>
);
