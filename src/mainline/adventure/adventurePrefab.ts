import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { MAIN_LINE } from '@/guidance/navigation/areas';
import '@/player/Reminder';
import { Diza } from '@/ui/screens/Diza';
import { openWanted } from '@/ui/screens/openScreen';
import type { base1Prefab } from '../city/base1Prefab';
import { CHAPTER_MAP } from '../core/mainLineHelper';

const OVERLAY = 'mainScene/prefabs/basePrefab';

/** The other view of the main scene: the units on their way through the chapter, under the buttons of the city. */
@component('adventurePrefab')
export class adventurePrefab extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.CHAPTER_REWARD_GUIDE, this.goOn, this);
    this.fitScreenDigging(this.$ui._front);
    this.$ui._btnMap.$Reminder.refreshReminder(MAIN_LINE.reds);
    Invoke.Loader.loadPrefab(OVERLAY, this.node, (node) => {
      node.getComponent<base1Prefab>('base1Prefab')!.setShowType('mainLine');
      // Right over the scene.
      node.siblingIndex = 1;
    });
  }

  /** Whoever wants a reward that lies ahead finds the way there on the map. */
  private goOn(): void {
    if (!Invoke.Loader.isOpenPrefab(CHAPTER_MAP)) this._onBtnMapTouchEnd();
  }

  /** The chapter's map, unless a battle waits to be taken up again. */
  @isComponentValid()
  _onBtnMapTouchEnd(): void {
    const path = MAIN_LINE.screen!();
    if (path) openWanted(path, 'TopFullScreen');
  }
}
