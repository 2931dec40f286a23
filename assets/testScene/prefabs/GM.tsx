/*
 * Lays out the GM dialog: a command line with its send button, four boxes for test values, and two
 * shortcuts below.
 */
import { Dialog, Input, TextButton } from '@kit';
import { GM } from '@/devtools/gm/GM';

/**
 * Node name and hint of each box. They stand 210 apart from x = -315, so the fourth is at 315.
 */
const BOXES = [
  ['_editEx', 'EX skill'],
  ['_editBattleShip', '母舰类型 1-5'],
  ['_editBattleShipSkill', '母舰技能动画'],
  ['_editBattleMapId', '测试背景'],
] as const;

export default (
  <Dialog title="GM" width={900} height={420} is={GM}>
    <Input name="_editbox" width={620} x={-110} y={70} />
    <TextButton name="_send" text="发送" kind="main" width={180} x={320} y={70} />
    {BOXES.map(([name, hint], i) => (
      <Input name={name} hint={hint} width={200} size={17} x={-315 + i * 210} y={-20} />
    ))}
    <TextButton name="_3d" text="3D战斗" width={200} x={-110} y={-120} />
    <TextButton name="_btnToTestScene" text="测试场景" width={200} x={110} y={-120} />
  </Dialog>
);
