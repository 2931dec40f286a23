/*
 * Builds the captain skill dialog: level, two columns of attributes, cost and buttons on the left,
 * and a list of the levels on the right. The list makes its rows from one template, whose
 * component fills them.
 */
import { AmountStrip, AttrLine, Column, color, Dialog, Frame, font, List, Rich, Text, TextButton } from '@kit';
import { type Piece, part } from '@/engine';
import { meritoriousCaptainLevelItemPrefab } from '@/fleet/merit/captain/meritoriousCaptainLevelItemPrefab';
import { meritoriousCaptainSkillPrefab } from '@/fleet/merit/captain/meritoriousCaptainSkillPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * The row, its `_current` frame and the list all take their size from here.
 */
const ROW = { width: 440, height: 74 };

/**
 * `_current` covers the whole row and comes before the texts, so they stay readable on top of it.
 */
const row: Piece = (
  <Frame name="meritoriousCaptainLevelItemPrefab" look="row" {...ROW} is={meritoriousCaptainLevelItemPrefab}>
    <Frame name="_current" look="select" tint={color.accent} {...ROW} />
    <Text name="_level" lan="" bold tint={color.gold} x={-176} width={76} />
    <Rich name="_desc" size={font.small} align="left" x={-128} width={330} />
  </Frame>
);

/**
 * `name` goes to the inner column, not to the outer node, so the four lines are direct children of
 * `_ship` or `_captain`.
 */
const Attrs = ({ name, title, x }: { name: string; title: string; x: number }): Piece => (
  <node x={x} y={62}>
    <Text lan={title} size={font.small} tint={color.soft} y={100} />
    <Column name={name} gap={6} y={-6}>
      {[0, 1, 2, 3].map(() => (
        <AttrLine width={222} />
      ))}
    </Column>
  </node>
);

/**
 * Rows step by 74 + 8 = 82, so the list's height of 440 shows five whole rows and part of a sixth.
 */
export default (
  <Dialog title="merit_captainSkill" width={1020} height={580} stays is={meritoriousCaptainSkillPrefab}>
    <Text name="_level" lan="" size={font.title} bold tint={color.gold} x={-246} y={204} />
    <Attrs name="_ship" title="merit_shipGets" x={-364} />
    <Attrs name="_captain" title="merit_captainGets" x={-130} />
    <AmountStrip name="_cost" width={360} x={-246} y={-100} />
    <Text name="_maxTip" lan="command_complete" tint={color.soft} x={-246} y={-130} />
    <TextButton name="_btnUp" lan="merit_upgrade" kind="main" width={220} x={-246} y={-156}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btnTitle" lan="merit_rename" size={font.small} width={160} height={44} x={-246} y={-224} />
    <List name="_scrollview" width={ROW.width} height={440} space={ROW.height + 8} x={254} y={-26} cell={row} />
  </Dialog>
);
