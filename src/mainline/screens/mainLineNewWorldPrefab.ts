import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { type Component, component, Prefab } from '@/engine';
import { tween } from '@/engine/tween';
import { ABYSS_REDS } from '@/guidance/navigation/areas';
import '@/player/Reminder';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $mainLineNewWorldPrefab: mainLineNewWorldPrefab;
  }
}

const NEW_WORLD = 'mainScene/prefabs/mainLinePrefab/newWorld/newWorldPrefab';

/** Leads from the chapter to the map of the new world, through a flash of light. */
@component('mainLineNewWorldPrefab')
export class mainLineNewWorldPrefab extends Diza {
  private below: Component | null = null;
  private isLeaving = false;

  start(): void {
    this.$ui._btnGo.$Reminder.refreshReminder(ABYSS_REDS);
  }

  /** The screen that it lies on, which closes behind the player. */
  setData(below: Component): void {
    this.below = below;
  }

  _onBtnGoTouchEnd(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    Invoke.Loader.preload(NEW_WORLD, Prefab);
    let hasBegun = false;
    const begin = () => {
      if (!hasBegun) this.scheduleOnce(this.fade, 1);
      hasBegun = true;
    };
    const entry = this.$ui._spine.$Skeleton.setAnimation(0, 'skill1');
    if (!entry) return;
    entry.onEvent = (_, { name }) => {
      if (name === 'bj') begin();
    };
    // An effect that doesn't tell, or is missing, must not bar the way.
    entry.onComplete = begin;
  }

  private fade(): void {
    const node = this.below?.node ?? this.node;
    tween(node)
      .to(1, { opacity: 0 }, 'cubicIn')
      .call(() => this.open())
      .start();
  }

  @isComponentValid()
  private open(): void {
    Invoke.Loader.loadPrefab(
      NEW_WORLD,
      'TopFullScreen',
      (map) => {
        map.opacity = 0;
        tween(map).to(0.4, { opacity: 255 }, 'cubicIn').start();
        if (this.isValid) this.below?.node.destroy();
      },
      () => this.stay(),
    );
  }

  @isComponentValid()
  private stay(): void {
    this.isLeaving = false;
    if (this.below) this.below.node.opacity = 255;
  }
}
