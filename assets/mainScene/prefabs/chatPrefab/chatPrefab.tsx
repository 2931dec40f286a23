/*
 * Lays out the chat: a panel at the left edge with channel tabs, messages and an input row, and a
 * side window with the private chat partners. Line and Partner are the cells of the two lists, and
 * the sizes at the top are shared between cells, lists and tabs so that they stay in step. A
 * message cell holds both a talk layout and a system layout, with invitations and help requests
 * nested in the talk.
 */
import { Backdrop, color, Fill, Frame, font, Head, IconButton, Input, List, Tab, Text, TextButton } from '@kit';
import { BlockInput, type Piece, part, ToggleGroup, Widget } from '@/engine';
import { chatInviteItem } from '@/modes/pve/abyss/chatInviteItem';
import { Reminder } from '@/player/Reminder';
import { chatItem } from '@/social/chat/chatItem';
import { chatPchatListItem } from '@/social/chat/chatPchatListItem';
import { chatPrefab } from '@/social/chat/chatPrefab';
import { chatSysItem } from '@/social/chat/chatSysItem';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import HelpRequest from '../pveFantasy/pveFantasyChatHelp';

const PANEL = { width: 760, height: 720 };
const TAB = { width: 130, height: 58 };
const LINE = { width: 590, height: 104 };
const PARTNER = { width: 230, height: 76 };
/**
 * Left edge of a line counted from its centre, -295; negated, it gives the right edge, as for
 * _time at 295 - 8 = 287.
 */
const LEFT = -LINE.width / 2;

/** By their places from above. */
const TABS: readonly [name: string, lan: string][] = [
  ['_toggle1', '6_chatBase_10007'],
  ['_toggle2', '6_chatBase_10006'],
  ['_toggle3', '1_chat_100003'],
  ['_toggle5', '1_chat_100004'],
  ['_toggle4', '7_notice3'],
  ['_toggle6', '5_colstar_77'],
  ['_toggle7', '5_colstar_78'],
];

/**
 * Takes the same place and size as _words in a line and starts inactive, since the two would cover
 * each other. Both text rows end at x 120, short of the button that begins at 127. _btnComplete is
 * a plain text at the button's position, for use in its stead.
 */
const Invitation = (
  <Frame
    name="_chatInviteItem"
    look="row"
    tint={color.accent}
    width={LINE.width - 100}
    height={66}
    x={46}
    y={-14}
    is={chatInviteItem}
    active={false}
  >
    <Text name="_difficulty" lan="" size={font.small} bold align="left" x={-232} y={16} width={120} />
    <Text name="_power" lan="" size={font.tiny} tint={color.gold} align="left" x={-104} y={16} width={140} />
    <Text name="_people" lan="" size={font.tiny} align="left" x={44} y={16} width={76} />
    <Text name="_condition0" lan="" size={font.tiny} tint={color.soft} align="left" x={-232} y={-14} width={160} />
    <Text name="_condition1" lan="" size={font.tiny} tint={color.soft} align="left" x={-64} y={-14} width={184} />
    <TextButton name="_btnJoin" lan="7_abyss14" kind="main" size={font.small} width={106} height={46} x={180} />
    <Text name="_btnComplete" lan="7_abyss42" size={font.small} tint={color.soft} x={180} width={106} />
  </Frame>
);

/**
 * _talk and _chatSysItem lie on top of each other in one cell, so a line should show one of them.
 * The cell is 104 high and the list's spacing is 110, which leaves 6 between lines.
 */
const Line = (
  <node {...LINE} is={chatItem}>
    <node name="_talk" {...LINE}>
      <Head x={LEFT + 44} scaleX={0.76} scaleY={0.76} />
      <Text name="_name" size={font.small} tint={color.gold} align="left" x={LEFT + 96} y={36} width={250} />
      <Text name="_time" size={font.tiny} tint={color.soft} align="right" x={-LEFT - 8} y={36} width={190} />
      <TextButton name="_btnReport" lan="chat_report" size={font.tiny} width={84} height={26} x={50} y={36} />
      <Frame name="_words" look="row" width={LINE.width - 100} height={66} x={46} y={-14}>
        <Text name="_text" size={font.small} align="left" x={-232} width={464} height={56} />
      </Frame>
      {Invitation}
      {HelpRequest}
    </node>
    <Frame name="_chatSysItem" look="row" width={LINE.width - 8} height={84} is={chatSysItem}>
      <Text name="_sysTime" size={font.tiny} tint={color.soft} align="left" x={LEFT + 20} y={24} width={300} />
      <Text
        name="_sysText"
        size={font.small}
        tint={color.accent}
        align="left"
        x={LEFT + 20}
        y={-12}
        width={550}
        height={48}
      />
    </Frame>
  </node>
);

/**
 * The node with the Reminder is 16 narrower and 12 lower than the cell, which draws its bounds in
 * by 8 at the sides and 6 above and below.
 */
const Partner = (
  <node {...PARTNER} is={chatPchatListItem}>
    <Frame name="_bg" look="row" {...PARTNER} />
    <Frame name="_selected" look="select" {...PARTNER} />
    <Head x={-78} scaleX={0.62} scaleY={0.62} />
    <Text name="_name" size={font.small} align="left" x={-40} width={104} />
    <IconButton name="_btnClose" icon="iconClose" width={34} height={34} x={88} />
    <node name="_red" width={PARTNER.width - 16} height={PARTNER.height - 12} is={Reminder} />
  </node>
);

/**
 * The position comes from the place in TABS and not from the number in the name: _toggle5 has
 * index 3 and so stands at y = 238 - 198 = 40, above _toggle4 at -26. Reordering TABS therefore
 * moves tabs without renaming them. The Reminder hangs on the name _toggle5 and would be lost if
 * that entry were renamed alone.
 */
const Tabs = (): Piece => (
  <node name="_tabs" {...PANEL}>
    <ToggleGroup />
    {TABS.map(([name, lan], i) => (
      <Tab
        name={name}
        lan={lan}
        side
        {...TAB}
        x={-306}
        y={238 - i * 66}
        is={name === '_toggle5' ? Reminder : undefined}
      />
    ))}
  </node>
);

/**
 * At x -260 the panel spans -640 to 120 and touches the left edge of the 1280 design width; Widget
 * holds it there on other widths. _side begins at 380, where the panel ends, so the panel's
 * BlockInput doesn't reach it and it needs its own, or touches would fall through to the mask.
 * _speak has the panel's size, so its children use the panel's coordinates and the input and send
 * button can be hidden together.
 */
export default (
  <node width={1280} height={720} is={chatPrefab}>
    <Fill />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <Frame name="_panel" look="window" {...PANEL} x={-260}>
      <Widget left={0} />
      {part(ClearOfNotch)}
      <BlockInput />
      <Text lan="system_open_61" size={font.title} bold align="left" x={-350} y={318} />
      <IconButton name="_btnClose" icon="iconClose" x={336} y={318} />
      <Frame width={610} height={560} x={66} y={0} />
      <Tabs />
      <List name="_messages" width={LINE.width} height={546} space={110} x={66} cell={Line} />
      <Text name="_labEmpty" lan="chat_empty" tint={color.soft} x={66} />
      <node name="_speak" {...PANEL}>
        <Input name="_edit" hint="1_chat_100005" width={460} x={-9} y={-318} />
        <TextButton name="_btnSend" lan="1_chat_100006" kind="main" width={138} height={52} x={302} y={-318} />
      </node>
      <Frame name="_side" look="window" width={260} height={600} x={510}>
        <BlockInput />
        <List name="_partners" width={PARTNER.width} height={570} space={82} cell={Partner} />
      </Frame>
    </Frame>
  </node>
);
