/*
 * Fills one row of a list of sent envelopes with the time of sending and the grabs so far out of
 * those permitted; its button opens the detail screen for the same envelope. The activity's id
 * arrives as `other` beside the envelope, and both the limit and the detail screen depend on it.
 */
import dayjs from 'dayjs';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { type Envelope, redGiftHelper } from './redGiftHelper';
import type { redGiftSendDetailPrefab } from './redGiftSendDetailPrefab';

const DETAIL = 'mainScene/prefabs/ActivityPrefab/redGift/redGiftSendDetailPrefab';

/** An envelope that the player has sent. The list adds the activity's id. */
@component('redGiftSendRecordItemPrefab')
export class redGiftSendRecordItemPrefab extends DizaView<Envelope, number> {
  protected show({ timeStamp, recordMap }: Envelope): void {
    // Without a config row the limit falls back to 0, so an envelope with three grabs reads 3/0.
    const limit = redGiftHelper.getRedConfig(this.other!)?.award_limit ?? 0;
    this.$ui._labTime.$Label.string = dayjs(timeStamp).format('YYYY/MM/DD HH:mm:ss');
    this.$ui._labLeft.$Label.string = `${Object.keys(recordMap).length}/${limit}`;
  }

  _onBtnDetailTouchEnd(): void {
    openScreen<redGiftSendDetailPrefab>(DETAIL, 'Canvas', { envelope: this.data!, activityId: this.other! });
  }
}
