/*
 * Lays out the dialog of coming features: two tabs with reminders above a list of feature rows. A
 * row holds its header and an empty _tasks node, and gets the Task row as a ready node in taskRow,
 * to fill _tasks with. Rows open to show their tasks, so the parts of a row are pinned to its top
 * edge and not to its middle.
 */
import { Bar, color, Dialog, Frame, font, Image, ItemList, List, Row, Tab, Text, TextButton } from '@kit';
import { Layout, nodesOf, part, Sprite, ToggleGroup, Widget } from '@/engine';
import { gamePreview } from '@/guidance/preview/gamePreview';
import { gamePreviewItem } from '@/guidance/preview/gamePreviewItem';
import { gamePreviewTask } from '@/guidance/preview/gamePreviewTask';
import { Reminder } from '@/player/Reminder';

const WIDTH = 860;
/**
 * Height of a row without its tasks, and also the spacing of the list.
 */
const CLOSED = 172;

/**
 * The button and the done label share x 320, so just one of them can be shown at a time. The bar
 * is centred at -170 with a width of 440, so it starts at -390, flush with the text above it.
 */
const Task = (
  <Frame name="gamePreviewTask" look="row" width={WIDTH - 40} height={82} is={gamePreviewTask}>
    <Text name="_labTask" size={font.small} align="left" x={-390} y={14} width={440} />
    <Bar name="_progress" width={440} height={8} x={-170} y={-16} />
    <Text name="_labProgress" size={font.small} tint={color.soft} x={120} width={120} />
    <TextButton name="_btnGo" lan="gamePreview_go" size={font.small} width={120} height={44} x={320} />
    <Text name="_labDone" lan="gamePreview_done" size={font.small} tint={color.good} x={320} width={120} />
  </Frame>
);

/**
 * When the row grows, the panel stretches with it and the header stays at the top. The tasks begin
 * 166 below the top edge (172 - 6) and, with anchorY 1, extend downwards from there. The receive
 * button and the received label share one place.
 */
const Item = (
  <node name="gamePreviewItem" width={WIDTH} height={CLOSED} is={part(gamePreviewItem, { taskRow: nodesOf(Task)[0] })}>
    <Frame look="panel" width={WIDTH} height={CLOSED - 8}>
      <Widget top={4} bottom={4} />
    </Frame>
    <node name="_btnOpen" width={WIDTH} height={CLOSED}>
      <Widget top={0} />
      <Image path="mainScene/img/city/halo" tint={{ ...color.accent, a: 70 }} width={130} height={130} x={-350} />
      <node name="_icon" width={84} height={84} x={-350}>
        <Sprite />
      </node>
      <Text name="_labName" size={font.head} bold align="left" x={-276} y={36} width={300} />
      <Text name="_labText" size={font.small} tint={color.soft} align="left" x={-276} y={2} width={330} />
      <node anchorX={0} x={-276} y={-36}>
        <Layout type="horizontal" spacingX={10} />
        <Text lan="gamePreview_tasks" size={font.small} tint={color.accent} />
        <Text name="_labTasks" size={font.small} bold tint={color.accent} />
        <Image name="_imgOpen" path="kit/iconDown" tint={color.accent} width={20} height={20} />
      </node>
      <ItemList name="_rewards" columns={3} lines={1} size={72} x={170} />
      <TextButton name="_btnReceive" lan="gamePreview_receive" kind="main" width={120} height={48} x={354} />
      <Text name="_labReceived" lan="gamePreview_received" size={font.small} tint={color.good} x={354} width={120} />
    </node>
    <node name="_tasks" width={WIDTH - 40} anchorY={1}>
      <Widget top={CLOSED - 6} />
      <Layout type="vertical" spacingY={8} />
    </node>
  </node>
);

export default (
  <Dialog title="gamePreview_title" width={940} height={620} mask="_closebg" is={gamePreview}>
    <TextButton name="_btnTips" lan="gamePreview_tips" size={font.small} width={110} height={44} x={-384} y={270} />
    <Row name="tabs" y={212}>
      <ToggleGroup />
      <Tab name="_toggle1" lan="gamePreview_soon" width={220} height={48}>
        {part(Reminder)}
      </Tab>
      <Tab name="_toggle2" lan="gamePreview_later" width={220} height={48}>
        {part(Reminder)}
      </Tab>
    </Row>
    <List name="_scrollview" width={WIDTH} height={460} y={-52} space={CLOSED} cell={Item} />
  </Dialog>
);
