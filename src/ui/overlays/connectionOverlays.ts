import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { restartClient } from '@/core/restart';
import { delayHideWait, hideWait, resetWaits, showWait } from '@/core/waits';
import { NeedsRestart } from '@/engine/assets/download';
import { overlays } from '@/net/overlays';
import { Confirm } from './Confirm';
import { TooltipText } from './TooltipText';

/** Shows the player what the connection has to say. */
Object.assign(overlays, {
  showWait,
  hideWait: (id, seconds) => (id && seconds ? delayHideWait(id, seconds) : hideWait(id)),
  resetWaits,
  toast: TooltipText.i18nShowClosable,
  alert: (textKey, onPress, buttonKey) =>
    Confirm.show({ strTip: textKey, bOneBtn: true, isModalTop: true, cbClickR: onPress, strBtnR: buttonKey }),
} satisfies Partial<typeof overlays>);

/** Nothing stays away in silence. */
EventManager.Event.on(EventKeyEnum.prefabFailed, (error) => {
  if (error instanceof NeedsRestart) Confirm.show({ strTip: 'loader_restart', isModal: true, cbClickR: restartClient });
  else TooltipText.i18nShow('loader_failed');
});
