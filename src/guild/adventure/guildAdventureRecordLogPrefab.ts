import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { placeOf } from './adventureRecords';
import type { AdventureBattleRecord } from './adventureState';

/** A fight in the guild's log. */
@component('guildAdventureRecordLogPrefab')
export class guildAdventureRecordLogPrefab extends DizaView<AdventureBattleRecord> {
  protected show(record: AdventureBattleRecord): void {
    const time = Invoke.userData.getServerMomentBy(record.timeStamp).format('HH:mm');
    this.$ui._label.$i18nLabel.init('7_adventure11', [time, asName(record.nickname), () => placeOf(record)]);
  }
}
