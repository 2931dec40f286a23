/*
 * Lays out the job upgrade dialog: six job buttons in a grid on the left, and on the right the
 * chosen job with its level, attributes, cost and upgrade button. Buttons, level labels and
 * reminders are numbered 0 to 5, and buttons and reminders take their position from the same place
 * function, so they stay aligned.
 */
import { color, Dialog, Frame, font, IconButton, Image, List, Rich, Text, TextButton } from '@kit';
import { part, Sprite } from '@/engine';
import { remainsUpJob } from '@/fleet/relic/remainsUpJob';
import { Reminder } from '@/player/Reminder';
import { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';

/**
 * Jobs fill two columns row by row: job 0 lands at (-330, 120), job 1 at (-170, 120) and job 5 at
 * (-170, -64). The steps of 160 and 92 leave gaps of 10 and 20.
 */
const JOB = { width: 150, height: 72 };
/** The level of all jobs stands above those of the single ones. */
const place = (job: number) => ({ x: -330 + 160 * (job % 2), y: 120 - 92 * Math.floor(job / 2) });

/**
 * Reads from left to right as name, present value, arrow and next value. Rows 42 high at a step of
 * 48 let three fill the attribute list of 144.
 */
const Attribute = (
  <Frame name="remainsUpJobAttr" look="row" width={440} height={42} is={ScrollViewEItem}>
    <node name="_sprAttr" width={26} height={26} x={-196}>
      <Sprite />
    </node>
    <Text name="_labAttrName" lan="" size={font.small} tint={color.soft} align="left" x={-174} width={180} />
    <Text name="_labAttrValue" size={font.small} bold align="right" x={88} width={80} />
    <Image name="_addIcon" path="kit/iconNext" tint={color.good} width={18} height={18} x={110} />
    <Text name="_labAttrNextValue" size={font.small} bold tint={color.good} align="right" x={210} width={80} />
  </Frame>
);

/**
 * The selection frame has no position here and would stay at the centre until it is moved onto a
 * job; it is 4 larger than a button on each side. The reminders come in a second loop after it, so
 * that it can't cover them. The cost block and _labMax both sit at y -70 and would overlap if
 * shown together.
 */
export default (
  <Dialog title="1_remains_3" width={920} height={560} stays is={remainsUpJob}>
    <IconButton name="_btn_help" icon="iconHelp" width={44} height={44} x={-410} y={238} />
    {[0, 1, 2, 3, 4, 5].map((job) => (
      <Frame name={`_job${job}`} look="buttonPlain" border={16} {...JOB} {...place(job)}>
        <Text lan={`1_remainsJob_${job}`} size={font.small} y={14} width={130} />
        <Text name={`_labLv${job}`} size={font.small} bold tint={color.gold} y={-14} />
      </Frame>
    ))}
    <Frame name="_jobSelect" look="select" tint={color.accent} width={158} height={80} />
    {[0, 1, 2, 3, 4, 5].map((job) => (
      <node name={`_nodeRed${job}`} {...JOB} {...place(job)}>
        {part(Reminder)}
      </node>
    ))}
    <Frame look="panel" width={500} height={430} x={180} y={-30}>
      <Text name="_labJobName" lan="" size={font.head} bold y={180} width={300} />
      <Text name="_labTotalLv0" bold align="right" x={-30} y={144} />
      <Image name="_imgNext" path="kit/iconNext" tint={color.good} width={24} height={24} y={144} />
      <Text name="_labTotalLv1" bold tint={color.good} align="left" x={30} y={144} />
      <List name="_scrollviewAttr0" width={440} height={144} y={46} space={48} cell={Attribute} />
      <node name="_nodeCost" y={-70}>
        <Text name="_labJob0UpLimit" lan="" size={font.small} tint={color.soft} y={18} width={460} />
        <Rich name="_richCost" size={font.small} width={460} y={-16} />
      </node>
      <Text name="_labMax" lan="1_remains_7" tint={color.gold} y={-70} />
      <TextButton name="_btnUp" lan="1_remains_4" kind="main" width={240} height={58} y={-160}>
        {part(Reminder)}
      </TextButton>
    </Frame>
  </Dialog>
);
