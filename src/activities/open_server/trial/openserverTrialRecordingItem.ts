import { ANYBODY, BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import type { TrialRecordEntry, TrialUsers } from './openserverTrialHelper';

/** Who has beaten an opponent, and with which units. The list adds the players. */
@component('openserverTrialRecordingItem')
export class openserverTrialRecordingItem extends DizaView<TrialRecordEntry, TrialUsers> {
  protected show({ userId, order, combatArr, heroDataArr: [units = []] }: TrialRecordEntry): void {
    const { _headPrefab, _title, _name, _power, _units } = this.$ui;
    const user = this.other?.[userId];
    _headPrefab.$headPrefab.setData({ ...user, userId, isClickShowInfo: true });
    _title.$i18nLabel.init('11_activity222', [order]);
    _name.$i18nLabel.string = asName(user?.nickname);
    _power.$i18nLabel.init('11_activity223', [combatArr.reduce((sum, combat) => sum + combat, 0)]);
    const icons = units.flatMap(({ heroId, level, star }) =>
      heroId ? [{ id: heroId, heroLevel: level, fixedStar: star, isClickShowInfo: true }] : [],
    );
    _units.$ScrollViewE.setScrollviewDatas(icons);
  }

  _onBtnVideoTouchEnd(): void {
    BattleRecordMgr.playBattleVideo(this.data!.battleUuid, false, true, ANYBODY);
  }
}
