/*
 * Looks the boss up once at the start and fills a scroll list with its buffs, then fills it anew
 * whenever the buffs change.
 */
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { bossOf } from '@/battle/views/unitTables';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { listedBuffs } from '../hud/BuffView';
import '../hud/battle3dStatusItem1';
import { onBuffsChanged } from '../hud/onBuffsChanged';

/** The buffs that lie on the boss; it stands on a list. */
@component('battleBossBuff')
export class battleBossBuff extends Diza {
  /**
   * 0 stands for no boss, be it that no battle runs or that it has none; the list is then empty.
   */
  private bossId = 0;

  start(): void {
    const fight = BattleInfoMgr.getCurBattleData();
    this.bossId = (fight && bossOf(fight)?.id) ?? 0;
    onBuffsChanged(this, 0.2, () => this.updateScrollView());
    this.updateScrollView();
  }

  private updateScrollView(): void {
    const buffs = this.bossId ? listedBuffs(this.bossId) : [];
    this.node.$ScrollViewE.initScrollview(buffs, 'battle3dStatusItem1');
  }
}
