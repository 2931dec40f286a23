/*
 * Draws one row of the ladder and starts a fight from it. show() offers the fight button just for
 * rows that carry a match. A tap then passes three checks, for a battle to go back to, the opening
 * hours and the challenges left, before the line-up opens.
 */
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import { showPlace } from '@/rankings/RankRow';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { QualifyingLadderRow } from './ladder';
import { pvpQualifyingBuy } from './pvpQualifyingBuy';
import { pvpQualifyingHelper } from './pvpQualifyingHelper';

/** A place of the ladder, with the way to fight a matched opponent for it. */
@component('pvpQualifyingItem')
export class pvpQualifyingItem extends DizaView<QualifyingLadderRow> {
  protected show(row: QualifyingLadderRow): void {
    const { userId, nickname, flag, level, gameId, bRobot, rank, combat, match, isCurGroup } = row;
    const { _headPrefab, _labName, _labServer, _labScore, _btnFight, _labOwn } = this.$ui;
    showPlace(this.$ui, rank);
    _headPrefab.$headPrefab.setData({ userId, flag, level, showLevel: true, isClickShowInfo: !bRobot });
    _labName.$i18nLabel.string = asName(nickname);
    showServer(_labServer, gameId, '5_serverName');
    // The player’s own isn’t known at once.
    _labScore.active = combat > 0;
    _labScore.$i18nLabel.init('5_pvpQualifying8', [combat]);
    // A row without a match can be looked at but not fought.
    _btnFight.active = match !== undefined;
    _labOwn.active = isCurGroup && userId === Invoke.userData.getUserInfo().userId;
  }

  _onBtnFightTouchEnd(): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVP_QUALIFYING)) return;
    // The hours come before the count, so that nobody is offered a purchase while challenges are
    // closed. The match is looked at last, as the row's data may be missing.
    if (!pvpQualifyingHelper.isChallengeTime()) TooltipText.i18nShow('5_pvpQualifying44');
    else if (pvpQualifyingHelper.getLeaveCount() === 0) pvpQualifyingBuy.show();
    else if (this.data?.match) pvpQualifyingHelper.challenge(this.data.match);
  }
}
