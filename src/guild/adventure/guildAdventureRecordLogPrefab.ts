import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { placeOf } from './adventureRecords';
import type { AdventureBattleRecord } from './adventureState';

/** A fight in the guild's log. */
@component('guildAdventureRecordLogPrefab')
export class guildAdventureRecordLogPrefab extends DizaView<AdventureBattleRecord> {
  protected show(record: AdventureBattleRecord): void {
    const time = Invoke.userData.getServerMomentBy(record.timeStamp).format('HH:mm');
    this.$ui._label.$i18nLabel.init('7_adventure11', [time, asWritten(record.nickname), placeOf(record)]);
  }
}
