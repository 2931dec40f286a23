import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { restartClient } from '@/core/restart';
import { hideWait, resetWaits, showWait } from '@/core/waits';
import { Outdated } from '@/engine/assets/download';
import { overlays } from '@/net/overlays';
import { Confirm } from './Confirm';
import { TooltipText } from './TooltipText';

/** Shows the player what the connection has to say. */
Object.assign(overlays, {
  showWait,
  hideWait,
  resetWaits,
  toast: TooltipText.i18nShowClosable,
  alert: (textKey, onPress, buttonKey) =>
    Confirm.show({ strTip: textKey, bOneBtn: true, isModalTop: true, cbClickR: onPress, strBtnR: buttonKey }),
} satisfies Partial<typeof overlays>);

/** Nothing stays away in silence. What a newer build has replaced comes only with a restart. */
EventManager.Event.on(EventKeyEnum.prefabFailed, (error) => {
  if (error instanceof Outdated) Confirm.show({ strTip: 'loader_outdated', isModal: true, cbClickR: restartClient });
  else TooltipText.i18nShow('loader_failed');
});
