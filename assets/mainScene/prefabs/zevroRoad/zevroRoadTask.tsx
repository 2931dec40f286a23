/*
 * Draws one task row: icon and count, texts with a progress bar, and a button or mark at the right
 * end.
 */
import { Bar, color, Frame, font, Image, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { zevroRoadTask } from '@/tasks/road/zevroRoadTask';

/**
 * The road screen sizes its list by this too, but the x offsets inside the row are fixed numbers
 * and don't follow a new width.
 */
export const ROW = { width: 780, height: 94 };

const left = { align: 'left', x: -280, width: 360 } as const;
/**
 * Shared by both buttons, so they lie on the same spot and only one should show.
 */
const button = { width: 130, height: 48, x: 310 };

/**
 * Later children draw on top: the mask dims the backgrounds, texts and buttons, while the tick
 * comes after it and stays bright.
 */
export default (
  <node name="zevroRoadTask" {...ROW} is={zevroRoadTask}>
    <Frame name="_imgBg0" look="row" {...ROW} />
    <Frame name="_imgBg1" look="row" tint={color.soft} {...ROW} />
    <node name="_imgItemIcon" width={70} height={70} x={-334}>
      <Sprite />
    </node>
    <Text name="_labCount" size={font.small} bold outline={color.deep} align="right" x={-300} y={-30} />
    <Text name="_labName" lan="" bold {...left} y={26} />
    <Text name="_labDesc" lan="" size={font.small} tint={color.soft} {...left} y={0} />
    <Bar name="_progressBar" width={280} height={10} x={-140} y={-26} />
    <Text name="_labProgress" size={font.small} align="left" x={14} y={-26} width={100} />
    <Text name="_imgComplete" lan="zevroRoad_done" size={font.small} tint={color.gold} x={180} width={110} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" size={font.small} {...button} is={Reminder} />
    <TextButton name="_btnGo" lan="activity_go" size={font.small} {...button} />
    <Frame name="_imgBg1Mask" look="row" tint={{ ...color.deep, a: 120 }} {...ROW} />
    <Image name="_imgReceived" path="kit/iconCheck" tint={color.good} width={44} height={44} x={310} />
  </node>
);
