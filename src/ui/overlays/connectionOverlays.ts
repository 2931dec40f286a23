import { hideWait, resetWaits, showWait } from '@/core/waits';
import { overlays } from '@/net/overlays';
import { Confirm } from './Confirm';
import { TooltipText } from './TooltipText';

/** Shows the player what the connection has to say. */
Object.assign(overlays, {
  showWait,
  hideWait,
  resetWaits,
  toast: (textKey, seconds) => TooltipText.i18nShow(textKey, [], seconds),
  alert: (textKey, onPress) => Confirm.show({ strTip: textKey, bOneBtn: true, isModalTop: true, cbClickR: onPress }),
} satisfies Partial<typeof overlays>);
