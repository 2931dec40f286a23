import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { unitReveal } from '@/economy/draws/reveal/unitReveal';
import { engine, timers } from '@/engine';
import { tween } from '@/engine/tween';
import { type FinishEventInfo, type FinishedEvent, mainLineHelper } from '../core/mainLineHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.switch_principalLine]:
      | [what: 'finishMainEvent', info?: Partial<FinishEventInfo>, isBattle?: true]
      | [what: 'closeEventUIAnimate'];
  }
}

const FADE = 0.3;
const PAUSE = 0.3;

/**
 * Shows what an event has brought, with the new level of the player, and then its units one by one: all of them, or
 * those that are new.
 */
export function showEventRewards(info?: FinishEventInfo, all = false): void {
  const { rewards = [], levelUpRewards = [], oldLevel } = info ?? {};
  const level = Invoke.userData.getLevel();
  getItems.show({
    getItemList: [...rewards, ...levelUpRewards],
    ...(oldLevel && level > oldLevel && { i18nTipsString: 'mainline_levelUp', i18nTipsParams: [oldLevel, level] }),
    cbClick: () => unitReveal.setPopReward(rewards, all) > 0 && unitReveal.showPopReward(),
  });
}

/** What is done without a battle or a game. The player sees what it brings, and the map follows. */
export function finishDirectly(event: FinishedEvent, done?: () => void, isList = false): void {
  mainLineHelper.finishEvent(event, (info) => {
    showEventRewards(info, isList);
    tellFinished(info);
    done?.();
  });
}

/** Tells the map and the lists over it that an event is done. */
export const tellFinished = (info?: FinishEventInfo): void =>
  EventManager.Event.emit(EventKeyEnum.switch_principalLine, 'finishMainEvent', info);

/** Time passes: the scene goes dark and comes back, and then it goes on. */
export function fadeScene(then: () => void): void {
  const canvas = engine.scene.getChildByName('Canvas');
  if (canvas) {
    canvas.opacity = 0;
    tween(canvas).to(FADE, { opacity: 255 }).start();
  }
  timers.schedule(null, then, FADE + PAUSE, 1);
}
