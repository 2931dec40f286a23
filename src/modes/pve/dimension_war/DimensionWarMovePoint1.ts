import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { openWanted } from '@/ui/screens/openScreen';
import { DimensionWarHelper, NodeKind } from './DimensionWarHelper';
import { DimensionWarMovePoint, END, START } from './DimensionWarMovePoint';

const FIGURES = 'mainScene/img/tradePrefab/people/';
const NOTICE = 'mainScene/prefabs/pveDimensionWar/DimensionWarPass';
/** Battles further ahead than this can't be seen. */
const SIGHT = 2;
/** The last difficulties, after which there is nothing more. */
const HARD = 3;

/** A node of the map that also shows whether the way leads to it, with a figure for the player. */
@component('DimensionWarMovePoint1')
export class DimensionWarMovePoint1 extends DimensionWarMovePoint {
  protected override readonly mark = '_people';
  private isNoticed = false;

  protected override updateUI(): void {
    if (!this.nodeName) return;
    super.updateUI();
    const { _people, _node } = this.$ui;
    Invoke.Loader.loadSpriteFrame(FIGURES + (Invoke.userData.getUserInfo().gender ?? 0), _people.$Sprite);
    _node.active = this.isVisible();
    this.showMask();
    if (this.isPassed && (this.record.difficulty ?? 1) >= HARD) this.showNotice();
  }

  private get isMiddle(): boolean {
    return this.nodeName !== START && this.nodeName !== END;
  }

  /** Nodes that the player has passed, or can't reach any more, are gone. */
  private isVisible(): boolean {
    const { column, row, record } = this;
    const { floorId = 1, selectIndex = 0, recode = [], lock = '', difficulty = 1 } = record;
    if (this.isPending) return true;
    if (recode.some((node) => node.floorId === column && node.index === row)) return false;
    if (!this.isMiddle) return !(this.isPassed && difficulty >= HARD);
    const base = DimensionWarHelper.getBaseColumn(record);
    if (column <= base) return false;
    if (column === base + 1 && !DimensionWarHelper.isMove(base, selectIndex, column, row)) return false;
    const [lockColumn, lockRow] = lock.split('-').map(Number);
    if (lock && column === lockColumn && row !== lockRow) return false;
    const isBattle = DimensionWarHelper.getNode(column, row)?.type === NodeKind.battle;
    return !isBattle || column <= floorId + SIGHT;
  }

  /** What can be entered next bobs, what lies behind it is dark. */
  private showMask(): void {
    const { _mask, _node } = this.$ui;
    const isFar = this.isMiddle && this.column > DimensionWarHelper.getBaseColumn(this.record) + 1;
    _mask.active = isFar;
    stopTweens(_node);
    _node.y = 0;
    if (isFar || !this.isMiddle) return;
    const bob = tween(_node).by(0.5, { y: 4 }).by(1, { y: -8 }).by(0.5, { y: 4 });
    tween(_node).sequence(bob.repeat(Number.POSITIVE_INFINITY)).start();
  }

  private showNotice(): void {
    if (this.isNoticed) return;
    this.isNoticed = true;
    openWanted(NOTICE, 'Canvas');
  }
}
