import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { pvpPointsRace } from './pvpPointsRace';
import { pvpPointsRaceHelper as helper, type PointsRaceOpponent, raceConfig } from './pvpPointsRaceHelper';

/** One of the opponents, with the way to challenge him. */
@component('pvpPointsRaceItem')
export class pvpPointsRaceItem extends DizaView<PointsRaceOpponent> {
  protected show({
    userId,
    nickname,
    flag,
    headFrame,
    level,
    gameId,
    combat,
    integral,
    npcId,
  }: PointsRaceOpponent): void {
    const { _headPrefab, _labName, _labServer, _labCombat, _labPoints, _btnFight } = this.$ui;
    // Where battles are skipped, the next opponent comes beneath the rewards of the last one.
    _btnFight.awaitsRest = true;
    _headPrefab.$headPrefab.setData({ userId, flag, headFrame, level, showLevel: true, isClickShowInfo: !npcId });
    _labName.$i18nLabel.string = asName(nickname);
    showServer(_labServer, gameId, '5_serverName');
    _labCombat.$Label.string = String(combat);
    _labPoints.$Label.string = String(integral);
  }

  _onBtnFightTouchEnd(): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVP_ING)) return;
    const opponent = this.data!;
    if (helper.isSettling()) TooltipText.i18nShow('pointsRace_settling');
    else if (!canChallenge()) TooltipText.i18nShow('pointsRace_noTicket');
    else if (pvpPointsRace.bSkip) skip(opponent);
    else helper.goEmbattle(opponent);
  }
}

/**
 * Free, or for a ticket; whoever has none sees where to get some. As long as nothing is known of the player's challenges,
 * the server decides.
 */
function canChallenge(): boolean {
  const data = helper.getMyData();
  return !data || Boolean(data.remainCount) || !itemInfoPrefab.checkCountShow(raceConfig<ItemAmount>('ticket_itemid'));
}

/** Tells at once how the battle has ended. */
function skip({ userId, npcId }: PointsRaceOpponent): void {
  helper.challengeAndSettlement({ userId, ...(npcId && { npcId }) }, ({ result }) => {
    Invoke.Event.emit(EventKeyEnum.pvpPointsRace_updateUI);
    const i18nTitleString = result?.bWin ? 'record_won' : 'record_lost';
    getItems.show({ getItemList: result?.rewards, i18nTitleString });
  });
}
