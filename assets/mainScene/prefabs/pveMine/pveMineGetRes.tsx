/*
 * Lays out the dialog for collecting mine income, with three facts, the item gained and two
 * buttons. pveMineGetRes fills the values, which Fact names after the name it is given.
 */
import { Dialog, ItemList, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pveMineGetRes } from '@/modes/pve/mine/pveMineGetRes';
import { Fact } from './parts';

/**
 * The facts start at -170, leaving 8 after the icon, which ends at -178.
 */
export default (
  <Dialog title="mine_collect" width={560} height={460} is={pveMineGetRes}>
    <node name="_iconRes" width={36} height={36} x={-196} y={124}>
      <Sprite />
    </node>
    <Fact name="_labSpeed" lan="mine_floorIncome" width={340} x={0} y={124} />
    <Fact name="_labTime" lan="mine_hangTime" width={340} x={0} y={88} />
    <Fact name="_labPoint" lan="mine_ofPoint" width={340} x={0} y={52} />
    <ItemList name="_items" columns={1} lines={1} size={96} y={-26} />
    <TextButton name="_btnL" lan="3_common1" x={-110} y={-164} />
    <TextButton name="_btnR" lan="mine_take" kind="main" x={110} y={-164} />
  </Dialog>
);
