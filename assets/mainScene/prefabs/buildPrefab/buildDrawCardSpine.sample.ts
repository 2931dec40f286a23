/*
 * Previews the card reveal: gives the component a single card, then emits the show event 300 ms
 * later.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { buildDrawCardSpine } from '@/economy/draws/reveal/buildDrawCardSpine';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => {
  node.getComponent(buildDrawCardSpine)!.setData({ id: 23401, num: 1 }, 0, 0);
  setTimeout(() => EventManager.Event.emit(EventKeyEnum.DRAWCARDSPINESHOW), 300);
});
