/*
 * Lays out the editor for camera cues in battle. An open button and two skill labels stay at the
 * left and top; the panel at the right holds the speed settings, a set of controls for the unit's
 * table and one for the ship's, and a single list for the frames. The cfgSkillCameraEvent
 * component finds the controls by name, while each row has its own component for its fields and
 * buttons.
 */
import { CheckBox, color, Fill, Frame, font, Image, Input, List, Text, TextButton } from '@kit';
import { cfgSkillCameraEvent } from '@/devtools/camera/cfgSkillCameraEvent';
import { cfgSkillCameraEventItem } from '@/devtools/camera/cfgSkillCameraEventItem';
import { type Piece, ref, Slider } from '@/engine';

/**
 * Width of both the list and its rows. It leaves 20 at either side of the panel, which is 600
 * wide.
 */
const WIDTH = 560;
/**
 * Spread into the small inputs and buttons so that they line up; each sets its own width.
 */
const SMALL = { height: 38, size: font.tiny } as const;

/**
 * The row template that the list copies. Its first line holds the frame number and the event name,
 * its second the parameters and the row's buttons. It is 84 high and the list steps by 90, which
 * leaves a gap of 6.
 */
const row = (
  <Frame name="cfgSkillCameraEventItem" look="row" width={WIDTH} height={84} is={cfgSkillCameraEventItem}>
    <Text name="_label001" text="第几帧：" size={font.tiny} align="left" x={-270} y={22} />
    <Input name="_EditBox001" {...SMALL} width={80} x={-60} y={22} />
    <Text name="_label002" text="事件名称：" size={font.tiny} align="left" x={0} y={22} />
    <Input name="_EditBox002" {...SMALL} width={130} x={205} y={22} />
    <Input name="_EditBox003" {...SMALL} width={290} x={-125} y={-20} />
    <TextButton name="_easing" text="缓动" {...SMALL} width={72} x={62} y={-20} />
    <TextButton name="_editStr" text="编辑" {...SMALL} width={72} x={140} y={-20} />
    <TextButton name="_copy" text="复制" {...SMALL} width={72} x={218} y={-20} />
  </Frame>
);

/** What can be done with one of the two tables; `of` ends the names of its controls. */
const Controls = ({ title, of = '', y }: { title: string; of?: string; y: number }): Piece => (
  <node y={y}>
    <CheckBox name={`_ToggleFrameCfg${of}`} text={title} x={-250} y={44} />
    <TextButton name={`_btnImportFrameSpine${of}`} text="导入骨骼" {...SMALL} width={120} x={60} y={44} />
    <TextButton name={`_btnCopyFrameCfg${of}`} text="复制" {...SMALL} width={90} x={180} y={44} />
    <Input name={`_EditBoxImportFrameCfg${of}`} {...SMALL} width={360} x={-90} y={0} />
    <TextButton name={`_btnImportFrameCfg${of}`} text="导入" {...SMALL} width={90} x={180} y={0} />
    <Input name={`_EditBox${of}1`} {...SMALL} width={70} x={-235} y={-44} />
    <Input name={`_EditBox${of}2`} {...SMALL} width={110} x={-140} y={-44} />
    <Input name={`_EditBox${of}3`} {...SMALL} width={170} x={5} y={-44} />
    <TextButton name={`_btnAddFrameCfg${of}`} text="添加" {...SMALL} width={80} x={138} y={-44} />
    <TextButton name={`_btnDelFrameCfg${of}`} text="删除" {...SMALL} width={80} x={224} y={-44} />
  </node>
);

/**
 * The slider starts at its full end, and its knob is found by the name knobSpeed. The two buttons
 * beside it offer fixed speeds.
 */
const Speed = (
  <node y={236}>
    <Text name="_labBattleSpeed" text="" size={font.small} align="left" x={-270} y={22} />
    <Frame name="_SliderBattleSpeed" look="field" width={240} height={24} x={-150} y={-14}>
      <Slider handle={ref('knobSpeed')} progress={1} />
      <Image name="knobSpeed" path="kit/knob" width={28} height={28} />
    </Frame>
    <TextButton name="_btnBattleSpeed1" text="1.2" {...SMALL} width={60} x={16} y={-14} />
    <TextButton name="_btnBattleSpeed2" text="2" {...SMALL} width={60} x={82} y={-14} />
    <Input name="_editMissileFlySpeed" hint="导弹速度" {...SMALL} width={150} x={196} y={-14} />
  </node>
);

/**
 * Without a suffix the controls are named like _btnAddFrameCfg and _EditBox1, with "Ship" like
 * _btnAddFrameCfgShip and _EditBoxShip1, so one component can tell the sets apart. The ship's set
 * has a node of its own and can be hidden as a whole. The panel covers x = 30 to 630 and the
 * instructions -620 to -20, so both can be open together.
 */
export default (
  <node width={1280} height={720} is={cfgSkillCameraEvent}>
    <Fill />
    <Text name="_labSkillFrame" text="" bold outline={color.deep} y={330} />
    <Text name="_labSkillFrameShip" text="" bold outline={color.deep} y={300} />
    <TextButton name="_btnOpen" text="镜头配置" width={140} x={-560} y={230} />
    <Frame name="_nodeCfg" width={600} height={700} x={330}>
      <TextButton name="_btnHide" text="隐藏" {...SMALL} width={90} x={240} y={318} />
      <TextButton name="_btnInstructions" text="说明" {...SMALL} width={90} x={140} y={318} />
      {Speed}
      <Controls title="机体镜头" y={130} />
      <node name="_NodeShip">
        <Controls title="母舰镜头" of="Ship" y={-20} />
      </node>
      <List name="_ScrollViewFrameCfg" width={WIDTH} height={240} y={-220} space={90} cell={row} />
    </Frame>
    <Frame name="_imgInstructions" width={600} height={300} x={-320}>
      <Text
        text="camera：镜头移动；shake：震动。参数前的 <e:N> 是缓动编号。改动在下一次播放时生效。"
        size={font.small}
        width={540}
      />
      <TextButton name="_btnHideInstructions" text="隐藏" {...SMALL} width={90} x={240} y={120} />
    </Frame>
  </node>
);
