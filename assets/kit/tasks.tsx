import { type NodeProps, type Piece, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { TextButton } from './buttons';
import { Frame, Image } from './frames';
import { ItemIcon } from './items';
import { List } from './list';
import { Text } from './text';
import { color, font } from './theme';
import { Bar } from './widgets';

export const TASK_ITEM = { width: 900, height: 92, space: 100 } as const;

const left = { align: 'left', x: -430 } as const;
const button = { width: 130, height: 48, x: 370 };

interface TaskItemProps extends NodeProps {
  /** The name of a label that says more. */
  text?: string;
}

/** A task with its progress, its rewards and what can be done with it; the look of a `TaskItem`. */
export const TaskItem = ({ text, children, ...props }: TaskItemProps): Piece => (
  <Frame look="row" {...props} width={TASK_ITEM.width} height={TASK_ITEM.height}>
    <Text name="_labName" lan="" bold {...left} y={text ? 26 : 18} width={380} />
    {text !== undefined && <Text name={text} lan="" size={font.tiny} tint={color.soft} {...left} y={2} width={380} />}
    <Bar name="_progressBar" width={240} height={10} x={-310} y={text ? -25 : -20} />
    <Text
      name="_labProgress"
      size={font.small}
      tint={color.soft}
      align="left"
      x={-178}
      y={text ? -25 : -20}
      width={130}
    />
    <List
      name="_rewards"
      horizontal
      width={340}
      height={74}
      x={124}
      space={74}
      cell={<ItemIcon name="itemIconPrefab" size={68} />}
    />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" size={font.small} {...button} is={Reminder} />
    <TextButton name="_btnGo" lan="activity_go" size={font.small} {...button} />
    <Text name="_labComplete" lan="activity_claimed" size={font.small} tint={color.good} {...button} height={28} />
    {children}
  </Frame>
);

/** Says that a task has to wait for others; for a `TaskItem`. */
export const TaskLock = (): Piece => (
  <>
    <Text name="_labUnlock" lan="" size={font.small} tint={color.soft} {...left} y={-20} width={380} />
    <Image name="_imgLock" path="kit/iconLock" tint={color.soft} width={34} height={34} x={button.x} />
  </>
);

export const PASS_TASK = { width: 760, height: 84, space: 94 } as const;

/** A task that brings something else on; the look of a `PassTaskItem`. */
export const PassTaskItem = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} width={PASS_TASK.width} height={PASS_TASK.height}>
    <Text name="_labName" lan="" bold align="left" x={-356} y={16} width={440} />
    <Bar name="_progressBar" width={360} height={12} x={-176} y={-18} />
    <Text name="_labProgress" size={font.small} tint={color.soft} align="left" x={16} y={-18} width={100} />
    <Text name="_labComplete" lan="activity_claimed" bold tint={color.good} x={286} width={130} />
    <Text name="_labNoComplete" lan="activity_ahead" tint={color.soft} x={286} width={130} />
    <TextButton name="_btnGo" lan="activity_go" width={130} height={48} x={286} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" width={130} height={48} x={286} />
    {children}
  </Frame>
);

/** What a task is worth for the pass, and how often it can still be done; for a `PassTaskItem`. */
export const PassTaskWorth = (): Piece => (
  <>
    <node name="worth" width={80} height={40} x={150}>
      <node name="_icon" width={36} height={36} x={-20}>
        <Sprite />
      </node>
      <Text name="_labActive" size={font.body} bold tint={color.gold} align="left" x={4} width={60} />
    </node>
    <Text name="_labUnlock" lan="" size={font.tiny} tint={color.soft} align="right" x={104} y={16} width={110} />
  </>
);
