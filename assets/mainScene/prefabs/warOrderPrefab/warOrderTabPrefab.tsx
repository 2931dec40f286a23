/*
 * Horizontal row of small tabs for the members of a pass family, each with a reminder and a
 * selection frame. The default export is an element, so `warOrderPrefab` can place it directly.
 */
import { Frame, font, List, Text } from '@kit';
import { warOrderBtnItemPrefab, warOrderTabPrefab } from '@/economy/battle_pass/warOrderTabPrefab';
import { Button, part } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * At a pitch of 110, six members fit whole in 744 units (5 * 110 + 104 = 654).
 */
const MEMBER = { width: 104, height: 38 };

const member = (
  <Frame name="warOrderBtnItemPrefab" look="buttonPlain" {...MEMBER} is={[warOrderBtnItemPrefab, Reminder]}>
    {part(Button)}
    <Frame name="_select" look="select" {...MEMBER} />
    <Text name="_label" lan="" size={font.small} width={90} />
  </Frame>
);

export default (
  <node name="_tagNode" width={744} height={44} x={-4} y={222} is={warOrderTabPrefab}>
    <List name="_scrollview" horizontal width={744} height={44} space={MEMBER.width + 6} cell={member} />
  </node>
);
