import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import type { TrialRecordEntry, TrialUsers } from './openserverTrialHelper';
import './openserverTrialRecordingItem';

/** The battles that others have won in the trial. */
@component('openserverTrialRecording')
export class openserverTrialRecording extends Popup {
  setData(records: readonly TrialRecordEntry[], users: TrialUsers): void {
    const { _scrollview, _empty } = this.$ui;
    _empty.active = records.length === 0;
    _scrollview.$ScrollViewE.setScrollviewDatas(records, users);
  }
}
