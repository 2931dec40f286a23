import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { syncSetting } from '../syncTables';
import './syncLinkHelpItem';

/** What the link gives at some of its levels; the last one that was reached stands out. */
@component('syncLinkHelp')
export class syncLinkHelp extends Popup {
  start(): void {
    const levels = syncSetting('bonus_display_level');
    const reached = levels.findLast((level) => level <= Invoke.syncData.getSyncLinkLevel()) ?? 0;
    const { $ScrollViewE } = this.$ui._list;
    $ScrollViewE.setScrollviewDatas(levels, { reached });
  }
}
