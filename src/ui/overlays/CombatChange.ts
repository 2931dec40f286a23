/*
 * Shows a change of combat power as a banner that removes itself. The static `show` loads the
 * prefab and hands over the record; `start` closes older banners and hides the picture, the
 * protected `show` fills the labels, and `play` brings the picture back, counts and fades. The
 * order matters: the place has to be read before the picture is moved away.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { component, type Vec3 } from '@/engine';
import { tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.closeOther_CombatChange]: [latest: CombatChange];
  }
}

interface CombatRecord {
  combatOld: number;
  combatNew: number;
}

const PREFAB = 'public/prefabs/CombatChange';
const OUT_OF_SIGHT: Vec3 = { x: 0, y: -10000, z: 0 };
/** Whatever becomes of the animation. */
const LONGEST_SECONDS = 5;

/**
 * The banner that counts combat power from its old value to the new one; a newer banner replaces it.
 *
 *     const combatOld = hero.combat;
 *     levelUp(hero, () => CombatChange.show({ combatOld, combatNew: hero.combat }));
 */
@component('CombatChange')
export class CombatChange extends DizaView<CombatRecord> {
  static show(record: CombatRecord): void {
    // No change, no banner: nothing is even loaded.
    if (record.combatOld === record.combatNew) return;
    LoaderManager.getInstance().loadPrefab(PREFAB, 'TopNotWait', (node) =>
      node.getComponent(CombatChange)!.setChange(record),
    );
  }

  private place: Vec3 = OUT_OF_SIGHT;

  start(): void {
    AudioMgr.getInstance().playSound('combat_add_start');
    EventManager.Event.emit(EventKeyEnum.closeOther_CombatChange, this);
    // Only now, or it would close itself.
    EventManager.Event.on(EventKeyEnum.closeOther_CombatChange, () => this.node.destroy(), this);
    const { _imgCombatChange, _labCombatAdd, _labCombatSub } = this.$ui;
    // Kept for `play`, as the next line overwrites the position.
    this.place = _imgCombatChange.position;
    _imgCombatChange.position = OUT_OF_SIGHT;
    _labCombatAdd.active = _labCombatSub.active = false;
    super.start();
    // The fade normally destroys the node well before this.
    this.scheduleOnce(() => this.node.destroy(), LONGEST_SECONDS);
  }

  setChange(record: CombatRecord): void {
    this.setData(record);
  }

  protected show({ combatOld, combatNew }: CombatRecord): void {
    const difference = combatNew - combatOld;
    const { _labCombat, _labCombatAdd, _labCombatSub } = this.$ui;
    // Replaced by the old value in `play`, before the picture is in sight.
    _labCombat.$Label.string = `${combatNew}`;
    _labCombatAdd.active = difference >= 0;
    _labCombatAdd.$Label.string = `+${difference}`;
    _labCombatSub.active = difference < 0;
    // A negative number brings its own sign: 1250 to 1000 gives "-250".
    _labCombatSub.$Label.string = `${difference}`;
    this.scheduleOnce(this.play, 0.05);
  }

  /**
   * An arrow function, so that `this` holds when the scheduler calls it.
   */
  private readonly play = (): void => {
    const { combatOld, combatNew } = this.data!;
    const { _imgCombatChange, _labCombat } = this.$ui;
    AudioMgr.getInstance().playSound('combat_add');
    _imgCombatChange.position = this.place;
    const say = (combat: number): void => {
      _labCombat.$Label.string = `${combat}`;
    };
    say(combatOld);
    const count = { ratio: 0 };
    const onUpdate = ({ ratio }: typeof count): void => {
      // The count animates a plain object, not the node, so it can still run after a newer banner
      // has destroyed this one. Rounding up keeps whole numbers: 10 to 20 at ratio 0.01 shows 11.
      if (this.isValid) say(Math.ceil(combatOld + (combatNew - combatOld) * ratio));
    };
    // Ends 0.8 seconds in, which leaves the final value in full view until the fade out begins at
    // 2.
    tween(count).delay(0.2).to(0.6, { ratio: 1 }, { onUpdate }).start();
    _imgCombatChange.opacity = 0;
    tween(_imgCombatChange)
      .to(0.2, { opacity: 255 })
      .delay(1.8)
      .to(0.2, { opacity: 0 })
      .call(() => this.node.destroy())
      .start();
  };
}
