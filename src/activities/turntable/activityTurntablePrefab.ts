import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { activityTurntableHelper, type BigPool, COMMON_POOL } from './activityTurntableHelper';
import './activityTurntableItemPrefab';
import { placeOfPrize } from '@/ui/widgets/wheelRing';
import type { activityHelpPrefab } from './activityHelpPrefab';
import { activityTurntableItemPrefab, type WheelSlot } from './activityTurntableItemPrefab';
import { TurntablePage } from './TurntablePage';

const SKINS = 'mainScene/img/activity/turntable/';
const HELP = 'mainScene/prefabs/ActivityPrefab/activityHelpPrefab';
/** Where in the ring the big rewards stand. */
const BIG: Record<number, BigPool> = { 0: 2, 3: 1, 8: 3 };

/** The wheel among the limited activities: a ring around its best reward. */
@component('activityTurntablePrefab')
export class activityTurntablePrefab extends TurntablePage {
  protected readonly pools: readonly BigPool[] = [1, 2, 3];
  protected readonly scoreText = '7_activity71';

  refresh(): void {
    super.refresh();
    const { desc } = activityTurntableHelper.getConfig(this.activityId) ?? {};
    this.$ui._desc.$i18nLabel.init(desc ?? '');
  }

  /** Announces a grand prize that can still be won. */
  private showBest(): void {
    const { _bestName, _skin } = this.$ui;
    const best = activityTurntableHelper.getPool(this.activityId, 1).find(({ isShown, left }) => isShown && left > 0);
    _bestName.active = _skin.active = best !== undefined;
    if (!best) return;
    const { id } = best.item;
    _bestName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    Invoke.Loader.loadSpriteFrame(SKINS + id, _skin.$Sprite);
  }

  /** The usual rewards fill the places between the big ones, and begin anew if they are too few. */
  private getSlots(count: number): WheelSlot[] {
    const common = activityTurntableHelper.getPool(this.activityId, COMMON_POOL);
    let next = 0;
    return Array.from({ length: count }, (_, i) => {
      const pool = BIG[i];
      return pool
        ? { pool, item: activityTurntableHelper.getChosen(this.activityId, pool)?.item }
        : { item: common[next++ % common.length]?.item };
    });
  }

  protected showRewards(): void {
    this.showBest();
    const cells = this.$ui._ring.children;
    const choose = (pool: BigPool): void => this.choose(pool);
    for (const [i, slot] of this.getSlots(cells.length).entries())
      cells[i].getComponent(activityTurntableItemPrefab)!.setData(slot, i, [], choose);
  }

  protected reveal(_num: number, [first]: readonly ItemAmount[], done: () => void): void {
    const { _ring } = this.$ui;
    const prizes = _ring.children.map((cell) => cell.getComponent(activityTurntableItemPrefab)!.data?.item);
    _ring.$wheelRing.spin(placeOfPrize(prizes, first), done);
  }

  _onBtnHelpTouchEnd(): void {
    openScreen<activityHelpPrefab>(HELP, 'Canvas', this.activityId);
  }
}
