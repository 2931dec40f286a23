/*
 * Gives the festivals' wheels their rewards, effects and choice of big rewards on top of
 * `TurntablePage`. The shared base draws the common pool and the chosen reward of each pool in
 * `pools`, and plays the effects of a draw. The two wheels differ in how many pools they have, in
 * when animations are skipped and in whether a choice is sent as soon as it is made.
 */
import { activityTurntableHelper, type BigPool, COMMON_POOL } from '@/activities/turntable/activityTurntableHelper';
import { TurntablePage } from '@/activities/turntable/TurntablePage';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { sendMsg } from '@/timed/activityRequests';
import { ActivityType } from '@/timed/activityTypes';
import { playOnce } from '@/ui/motion/playOnce';

const ANIMATIONS = 'spine/uiSpine/';
const CHOOSE = 1;

/** The base of the festivals' wheels; the kit has their look as `WheelPage`. */
abstract class FestivalWheel extends TurntablePage {
  protected showRewards(): void {
    const common = activityTurntableHelper.getPool(this.activityId, COMMON_POOL);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(explained(common.map(({ item }) => item)));
    for (const pool of this.pools) {
      const chosen = activityTurntableHelper.getChosen(this.activityId, pool);
      // The prefab needs a node `_reward1`, `_reward2` and so on for each number in `pools`. It
      // stays hidden until something is chosen there.
      const icon = this.$ui[`_reward${pool}`];
      icon.active = chosen !== undefined;
      if (chosen) icon.$itemIconPrefab.setData(chosen.item);
    }
  }

  /**
   * Only pool 1 counts as best, also on the wheel with three pools, and items are compared by id
   * without their amounts.
   */
  protected holdsBest(rewards: readonly ItemAmount[]): boolean {
    const best = activityTurntableHelper.getPool(this.activityId, 1).map(({ item }) => item.id);
    return rewards.some(({ id }) => best.includes(id));
  }

  /** The best reward has an effect of its own. */
  protected reveal(num: number, rewards: readonly ItemAmount[], done: () => void): void {
    const { _spineAni, _spineAniBig } = this.$ui;
    const { skips } = this;
    // `done` goes to one effect only, so it is not called twice: to the big one when animations
    // are skipped, else to the plain one below. When skipping without a best reward neither plays
    // and `done` is not called here.
    if (this.holdsBest(rewards)) playOnce(_spineAniBig, `${ANIMATIONS}UI_0123_dj`, 'skill0', skips ? done : undefined);
    if (!skips) playOnce(_spineAni, `${ANIMATIONS}${num === 1 ? 'UI_0121_dc' : 'UI_0122_sl'}`, 'Skill0', done);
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

/** The wheel of the spring outings, with three big rewards. */
@component('soActivityTurntablePrefab')
export class soActivityTurntablePrefab extends FestivalWheel {
  protected readonly pools: readonly BigPool[] = [1, 2, 3];
  protected readonly scoreText = '5_springOuting_2';
  protected readonly diamondText = '5_springOuting_3';
  private isSkipping = true;

  /** Each visit begins without animations. */
  protected override get skips(): boolean {
    return this.isSkipping;
  }
  /**
   * Getter and setter are overridden together; with a getter alone, the inherited setter would be
   * hidden and assigning would fail.
   */
  protected override set skips(on: boolean) {
    this.isSkipping = on;
  }
}

/** That of the spring festival has one, whose effect nobody skips. */
@component('sfActivityTurntablePrefab')
export class sfActivityTurntablePrefab extends FestivalWheel {
  protected readonly pools: readonly BigPool[] = [1];

  /**
   * Sends the choices made so far under `mode` 1; the answer is not used here.
   */
  protected tellChoice(): void {
    const { activityId } = this;
    const args = { activityId, mode: CHOOSE, ...activityTurntableHelper.getChoices(activityId) };
    sendMsg(ActivityType.turnTable, args, () => {}, undefined, true);
  }

  /**
   * Same test as in `reveal`, so when this lets a skipped draw through, the big effect plays and
   * calls `done`.
   */
  protected revealsAnyway(rewards: readonly ItemAmount[]): boolean {
    return this.holdsBest(rewards);
  }
}
