import { hideWait, resetWaits, showWait } from '@/core/waits';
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
