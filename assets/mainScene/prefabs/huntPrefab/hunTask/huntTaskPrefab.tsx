/*
 * Lays out the hunt's task dialog: a side panel with the buff, its texts and a grid of heads, and
 * next to it a list that repeats the Task row. Coordinates count from the centre of the parent, so
 * the row's constants are worked out from half its width. The controls at the right end of a row
 * are alternatives stacked on one spot, and the layout itself hides none of them.
 */
import { Bar, color, Dialog, Frame, font, Head, Image, List, Text, TextButton } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { huntTaskItemPrefab } from '@/modes/challenge/hunt/huntTaskItemPrefab';
import { huntTaskPrefab } from '@/modes/challenge/hunt/huntTaskPrefab';
import { TaskReward } from './taskReward';

const ROW = { width: 860, height: 108 } as const;
const STRIP = 116;
const left = -ROW.width / 2;
/**
 * Comes to -430 + 116 + 22 = -292. The strip ends at -306, so the description and the bar start 14
 * to the right of it.
 */
const descLeft = left + STRIP + 22;
/**
 * Centre 354 and width 132 span 288 to 420, which leaves 10 before the row's edge at 430. There is
 * no y in it, so a control that shares the spot with a small text adds its own.
 */
const buttons = { x: -left - 76, width: 132 } as const;
/**
 * Step and height of the row of heads; its width is twice this, which gives room for two.
 */
const HEAD = 46;

/** Heads side by side, a tap on which opens the player's card. */
const Heads = ({ width, ...props }: NodeProps & { width: number }): Piece => (
  <List
    name="_heads"
    {...props}
    horizontal
    width={width}
    height={HEAD}
    space={HEAD}
    cell={<Head name="headPrefab" scaleX={0.43} scaleY={0.43} />}
  />
);

/**
 * The spans meet without a gap: rewards from -8 to 196, heads from 196 to 288, buttons from 288.
 * Widening one runs it into its neighbour. The boss picture takes the same place as the heads.
 */
const Task = (
  <Frame name="huntTaskItemPrefab" look="row" {...ROW} is={huntTaskItemPrefab}>
    <node name="_strip" width={STRIP} height={ROW.height - 16} x={left + 8 + STRIP / 2}>
      <Sprite />
      <Text name="_labKind" lan="" size={font.small} bold width={STRIP - 12} />
    </node>
    <Text
      name="_labDesc"
      lan=""
      size={font.small}
      align="left"
      overflow="shrink"
      x={descLeft}
      y={18}
      width={270}
      height={52}
    />
    <Bar name="_progressBar" width={190} height={10} x={descLeft + 95} y={-30} />
    <Text name="_labProgress" size={font.small} tint={color.soft} align="left" x={descLeft + 202} y={-30} width={70} />
    <List name="_rewards" horizontal width={204} height={66} x={94} space={68} cell={<TaskReward size={62} />} />
    <Heads width={2 * HEAD} x={242} />
    <node name="_boss" width={64} height={64} x={236}>
      <Sprite />
    </node>
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" height={48} {...buttons} />
    <Text name="_labReceived" lan="activity_claimed" size={font.small} tint={color.good} {...buttons} y={14} />
    <Text name="_labAgain" lan="" size={font.tiny} tint={color.soft} {...buttons} y={-16} />
    <TextButton name="_btnAccept" lan="hunt_taskAccept" kind="main" height={48} {...buttons} />
    <Text name="_labNotYet" lan="hunt_taskNotYet" size={font.small} tint={color.soft} {...buttons} />
    <TextButton name="_btnPublish" lan="hunt_taskPublish" kind="main" height={48} {...buttons} y={8} />
    <Text name="_labPause" lan="" size={font.tiny} tint={color.gold} {...buttons} y={-32} />
    <TextButton name="_btnCancel" lan="hunt_taskCancel" height={48} {...buttons} y={8} />
    <Text name="_labWaiting" lan="" size={font.tiny} tint={color.gold} {...buttons} y={-32} />
  </Frame>
);

const SIDE = { width: 256, height: 520 } as const;

/**
 * The panel spans -572 to -316 and the list -294 to 566, within a dialog that reaches 595 to
 * either side. The list's step of 116 is the row height plus a gap of 8.
 */
export default (
  <Dialog title="hunt_tasks" width={1190} height={640} is={huntTaskPrefab}>
    <Frame look="panel" {...SIDE} x={-444} y={-30}>
      <Image path="mainScene/img/huntPrefab/hunTaskPrefab/img_buff" width={96} height={96} y={196} />
      <Text name="_labFetter" lan="" bold tint={color.gold} y={130} width={230} />
      <Text name="_labToday" lan="" size={font.small} tint={color.soft} y={100} width={230} />
      <Text name="_labBuff" lan="" size={font.small} y={58} width={224} height={50} />
      <Text lan="hunt_companions" size={font.small} tint={color.soft} y={8} width={230} />
      <List
        name="_heads"
        width={3 * 72}
        height={240}
        y={-128}
        space={72}
        columns={3}
        cell={<Head name="headPrefab" scaleX={0.64} scaleY={0.64} />}
      />
    </Frame>
    <List name="_tasks" width={ROW.width} height={524} x={136} y={-30} space={ROW.height + 8} cell={Task} />
  </Dialog>
);
