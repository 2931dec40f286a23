import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { listedBuffs } from './BuffView';
import { type ExplainedBuff, SPACE } from './battle3dBuffListItem';
import { closeWithFight } from './closeWithBattle';
import { onBuffsChanged } from './onBuffsChanged';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dBuffList: battle3dBuffList;
  }
}

/** Explains the buffs of one unit. */
@component('battle3dBuffList')
export class battle3dBuffList extends Diza {
  private id = 0;
  private dataList: ExplainedBuff[] = [];

  setId(id: number): void {
    this.id = id;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    closeWithFight(this);
    Invoke.Event.on(EventKeyEnum.battle3dBuffList_heightChange, this.layOut, this);
    onBuffsChanged(this, 1, () => this.updateUI());
    const space = (index: number) => this.dataList[index]?.space ?? SPACE;
    this.$ui._list.$ScrollViewE.initScrollview([], 'battle3dBuffListItem', space);
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.id) return;
    this.dataList = listedBuffs(this.id).map(({ buffId, buffNum, turn }) => ({ buffId, buffNum, turn, space: SPACE }));
    this.layOut();
  }

  private layOut(): void {
    const { $ScrollViewE: list } = this.$ui._list;
    list.setScrollviewDatas(this.dataList);
    list.refresh();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
