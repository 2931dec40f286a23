/*
 * Sets openId to 3 in the list's shared info and refreshes the list, after a short delay.
 */
import { timers } from '@/engine';
import { gamePreview } from '@/guidance/preview/gamePreview';
import { sample } from '../../../../tools/preview/sample';

/** With the tasks of the third feature in sight. */
export default sample((node) =>
  timers.schedule(
    null,
    () => {
      // The preview can be closed before the timer fires.
      if (!node.isValid) return;
      const list = node.getComponent(gamePreview)!.$ui._scrollview.$ScrollViewE;
      Object.assign(list.getScrollviewOtherInfo<object>() ?? {}, { openId: 3 });
      list.refresh();
    },
    0.2,
    1,
  ),
);
