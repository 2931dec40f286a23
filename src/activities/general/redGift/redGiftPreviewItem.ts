/*
 * Shows an envelope with its sender and the number of grabs left in it, and claims one at a tap.
 * The envelope's key says which one is meant, and `other` holds the activity's id.
 */
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import { DizaView } from '@/ui/screens/DizaView';
import { type Envelope, redGiftHelper, senderOf } from './redGiftHelper';

/** An envelope that waits for the player. The list adds the activity's id. */
@component('redGiftPreviewItem')
export class redGiftPreviewItem extends DizaView<Envelope & { key: string }, number> {
  protected show(envelope: Envelope): void {
    const limit = redGiftHelper.getRedConfig(this.other!)?.award_limit ?? 0;
    this.$ui._labName.$i18nLabel.init('11_activity156', [asWritten(senderOf(envelope))]);
    // With an award_limit of 5 and 4 entries this gives 1. getEnvelopes puts in an empty recordMap
    // where there is none, so the count also works before the first grab.
    this.$ui._labLeft.$i18nLabel.init('11_activity154', [limit - Object.keys(envelope.recordMap).length]);
  }

  _onBtnGrabTouchEnd(): void {
    claim(this.other!, { mode: 2, mode2Args: { key: this.data!.key } });
  }
}
