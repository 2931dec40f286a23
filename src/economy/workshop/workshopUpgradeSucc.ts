/*
 * Shows the old and new level with a row of speeds for each item of the new level. The old level
 * is taken to be one less than the new.
 */
import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import { workshopHelper } from './workshopHelper';
import './workshopSpeedToItem';

/** The workshop has risen by a level, and produces more. */
@component('workshopUpgradeSucc')
export class workshopUpgradeSucc extends ResultView<number> {
  start(): void {
    // workshopUpgrade opens this screen without a level, so it must be filled in before the base
    // class starts.
    this.data ??= workshopHelper.getWorkShopInfo().level;
    super.start();
  }

  protected show(level: number): void {
    const { _labLastLeve, _labLeve, _scrollview } = this.$ui;
    _labLastLeve.$Label.string = `${level - 1}`;
    _labLeve.$Label.string = `${level}`;
    const resList = workshopHelper.getResBaseSpeedListByLv(level).map(({ id, num }) => ({
      id,
      num,
      lastNum: workshopHelper.getResBaseSpeedByLvAndId(level - 1, id),
    }));
    _scrollview.$ScrollViewE.initScrollview(resList, 'workshopSpeedToItem');
  }
}
