import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { DimensionWarHelper, type DimensionWarRecord } from './DimensionWarHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.DimensionWarMove]: [name: string];
  }
}

export const PICTURES = 'mainScene/img/pveDimensionWar/';
export const START = '1_0';
export const END = '10_0';

const LAST_COLUMN = 9;

interface Look {
  icon: string;
  label: string;
  star?: number;
}

/** A node of the map with what it holds, and the mark of the player who stands there. */
@component('DimensionWarMovePoint')
export class DimensionWarMovePoint extends Diza {
  /** The node that marks the player's place. */
  protected readonly mark: string = '_qizi';
  protected record: DimensionWarRecord = {};
  protected nodeName = '';
  protected column = 0;
  protected row = 0;

  /** The name of a node is its column and its row: "3_1". */
  setData(record: DimensionWarRecord, nodeName: string): void {
    [this.record, this.nodeName] = [record, nodeName];
    [this.column, this.row] = nodeName.split('_').map(Number) as [number, number];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  /** The player has won here, and not yet chosen what that brings. */
  protected get isPending(): boolean {
    const { floorId, selectIndex, randomBuff = [] } = this.record;
    return randomBuff.length > 0 && this.column === floorId && this.row === selectIndex;
  }

  /** The way ends here, and its reward was taken. */
  protected get isPassed(): boolean {
    const { floorId, bigRewards = [], difficulty = 1 } = this.record;
    return this.nodeName === END && floorId === LAST_COLUMN && bigRewards.includes(difficulty);
  }

  protected updateUI(): void {
    if (!this.nodeName) return;
    const { icon, label, star = 0 } = this.look();
    const { _icon, _labName, _starArry } = this.$ui;
    Invoke.Loader.loadSpriteFrame(PICTURES + icon, _icon.$Sprite);
    _labName.$i18nLabel.init(label);
    _starArry.active = star > 0;
    _starArry.children.forEach((one, place) => {
      one.active = place < star;
    });
    this.$ui[this.mark].active = this.isPlayerHere();
  }

  private look(): Look {
    if (this.isPending) return { icon: 'pass_11', label: '2_10212' };
    if (this.nodeName === START) return { icon: 'pass_0', label: '2_10213' };
    if (this.nodeName === END) {
      return this.isPassed ? { icon: 'pass_12', label: '2_10218' } : { icon: 'pass_10', label: '2_10235' };
    }
    const { name: label = '', icon = '', star = 0 } = DimensionWarHelper.getNode(this.column, this.row) ?? {};
    return { icon, label, star };
  }

  /** Who has yet to choose a buff still stands at the node before. */
  private isPlayerHere(): boolean {
    const { floorId = 1, selectIndex = 0, randomBuff = [], recode = [] } = this.record;
    if (randomBuff.length === 0) return this.column === floorId && this.row === selectIndex;
    const last = recode.reduce((a, b) => (b.floorId > a.floorId ? b : a), { floorId: 1, index: 0 });
    return this.column === last.floorId && this.row === last.index;
  }

  _onBtnTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.DimensionWarMove, this.nodeName);
  }
}
