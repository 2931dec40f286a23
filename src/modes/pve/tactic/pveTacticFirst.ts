import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { pveTacticHelper } from './pveTacticHelper';

/** Who was the first to pass each floor. */
@component('pveTacticFirst')
export class pveTacticFirst extends Popup {
  start(): void {
    const floors = Invoke.Config.getRowInfos('tactic_lev').map(({ lev }) => lev);
    this.$ui._floors.$ScrollViewE.initScrollview(floors, 'pveTacticFirstItem');
  }
}

@component('pveTacticFirstItem')
export class pveTacticFirstItem extends DizaView<number> {
  protected show(floor: number): void {
    const first = pveTacticHelper.getFirstPassUserInfo(floor);
    const { _labFloor, _user, _none, _headPrefab, _labName, _labCombat, _labTime } = this.$ui;
    _labFloor.$i18nLabel.init('5_pveTactic_3', [floor]);
    _user.active = first !== undefined;
    _none.active = !first;
    if (!first) return;
    _headPrefab.$headPrefab.setData({ ...first, isClickShowInfo: true });
    _labName.$Label.string = playerName(first.nickname);
    _labCombat.$Label.string = `${first.comabt}`;
    _labTime.$Label.string = Invoke.userData.getServerMomentBy(first.passTimestamp).format('YYYY/MM/DD\nHH:mm:ss');
  }
}
