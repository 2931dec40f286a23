import { activityTurntableHelper, type BigPool, COMMON_POOL } from '@/activities/turntable/activityTurntableHelper';
import { TurntablePage } from '@/activities/turntable/TurntablePage';
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { playOnce } from '@/ui/motion/playOnce';

const ANIMATIONS = 'spine/uiSpine/';

/** The wheel of the spring outings, with three big rewards. */
@component('soActivityTurntablePrefab')
export class soActivityTurntablePrefab extends TurntablePage {
  protected readonly pools: readonly BigPool[] = [1, 2, 3];

  protected showRewards(): void {
    const common = activityTurntableHelper.getPool(this.activityId, COMMON_POOL);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(
      common.map(({ item }) => ({ ...item, isClickShowInfo: true })),
    );
    for (const pool of this.pools) {
      const chosen = activityTurntableHelper.getChosen(this.activityId, pool);
      const icon = this.$ui[`_reward${pool}`]!;
      icon.active = chosen !== undefined;
      if (chosen) icon.$itemIconPrefab.setData(chosen.item);
    }
  }

  /** A big reward has an effect of its own. */
  protected reveal(num: number, rewards: readonly ItemAmount[], done: () => void): void {
    const { _spineAni, _spineAniBig } = this.$ui;
    const best = activityTurntableHelper.getPool(this.activityId, 1).map(({ item }) => item.id);
    if (rewards.some(({ id }) => best.includes(id))) playOnce(_spineAniBig, `${ANIMATIONS}UI_0123_dj`, 'skill0');
    playOnce(_spineAni, `${ANIMATIONS}${num === 1 ? 'UI_0121_dc' : 'UI_0122_sl'}`, 'Skill0', done);
  }

  _onSlot1TouchEnd(): void {
    this.choose(1);
  }

  _onSlot2TouchEnd(): void {
    this.choose(2);
  }

  _onSlot3TouchEnd(): void {
    this.choose(3);
  }
}

/** That of the spring festival has one. */
@component('sfActivityTurntablePrefab')
export class sfActivityTurntablePrefab extends soActivityTurntablePrefab {
  protected readonly pools: readonly BigPool[] = [1];
}
