/*
 * Shows one row for each team that the player may field and opens the formation editor for the one
 * touched. The rows hold only a key of mode, scene and index; the team and its place on the map
 * are looked up at each drawing. That is why changes of units, counts or points need only a
 * refresh of the list. The keys themselves are made once, at the start.
 */
import { range } from 'es-toolkit';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { showQueue } from '@/formation/embattle/queueBadge';
import { type QueueKey, SavedQueueRow } from '@/formation/saved/SavedQueueRow';
import { onUserChange } from '@/player/onUserChange';
import { Popup } from '@/ui/screens/Popup';
import { whenUnitsChange } from '@/units/unitNews';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';
import { getTeam } from './warTeams';

const KEY = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.PVP_COLSTAR } as const;

/** The player's teams for the star-map war, which fight as they stand here. */
@component('pvpColstarTeam')
export class pvpColstarTeam extends Popup {
  start(): void {
    // Indexes start at 0: with 3 teams the keys are 0, 1 and 2.
    const teams = range(pvpColstarData.getTeamCount()).map((index): QueueKey => ({ ...KEY, index }));
    this.$ui._scrollview.$ScrollViewE.initScrollview(teams, 'pvpColstarTeamItem');
    onUserChange(this, ['commonCountData'], this.updateUI);
    whenUnitsChange(this, this.updateUI);
    Invoke.Event.on(EventKeyEnum.pvpColstarPointUpdate, this.updateUI, this);
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.refresh();
  }
}

@component('pvpColstarTeamItem')
export class pvpColstarTeamItem extends SavedQueueRow<QueueKey> {
  protected show(key: QueueKey): void {
    const { _imgQueue, _labQueue, _labPoint } = this.$ui;
    const queue = getTeam(key.index);
    // A team without info on the map yields an empty object, and so no point.
    const { strongPointId } = pvpColstarData.getSelfTeamInfoByIndex(key.index) ?? {};
    showQueue(_imgQueue, _labQueue, key.index + 1);
    // No point, or the id 0, clears the text, which matters because the refresh draws into rows
    // that may still show an old name.
    _labPoint.$i18nLabel.init(strongPointId ? cfg.getPointName(strongPointId) : '');
    // Formation 1 stands in while there is no saved team or it names no formation.
    this.drawQueue(key, queue, queue?.formationId ?? 1);
  }

  protected override clicked(): void {
    const { mode: battleMode, scene: battleScene, index } = this.data!;
    const queueTotal = pvpColstarData.getTeamCount();
    // The editor is given the team's number from 1, as on the badge: index 0 opens team 1. The
    // config lookups keep using the index from 0.
    CurEmbattleMgr.goEmbattle(
      { battleScene, battleMode, queueTotal, attackOnlySave: true, onlyEditCurTeam: true },
      index + 1,
    );
  }

  _onBtnEditTouchEnd(): void {
    this.clicked();
  }
}
