/*
 * Lists the teams gathered against the leader of one map and lets the player found one. Opening it
 * asks for the teams and puts the answer into the shared team data; each drawing reads from there,
 * so a HUNT_TEAM event redraws the list without asking again. It closes once a map event finds the
 * map finished.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askUntilKnown } from '@/ui/askUntilKnown';
import '@/ui/list/ScrollViewE';
import { PopupView } from '@/ui/screens/Popup';
import { huntBattleHelper } from './huntBattleHelper';
import type { HuntBossGroup } from './huntBossGroupItemPrefab';
import { huntData } from './huntData';
import { huntNet } from './huntNet';
import { huntRules } from './huntRules';
import './huntTeamData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntBossGroupPrefab: huntBossGroupPrefab;
  }
}

/** The teams that hunt the leader of a map, the player's own before the others. */
@component('huntBossGroupPrefab')
export class huntBossGroupPrefab extends PopupView<{ mapId: number }> {
  /**
   * Stays false until an answer came, so that an empty list isn't taken for "no teams" while the
   * question is still open.
   */
  private isKnown = false;

  start(): void {
    Invoke.Event.on(EventKeyEnum.HUNT_TEAM, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.HUNT_MAP_EVENT, this.closeWhenBeaten, this);
    super.start();
    askUntilKnown(this, (answered) =>
      huntNet.getTeams(this.data!.mapId, (teams) => {
        Invoke.huntTeamData.setData(teams);
        if (!answered()) return;
        this.isKnown = true;
        this.updateUI();
      }),
    );
  }

  protected show({ mapId }: { mapId: number }): void {
    const { teamMap, selfTeamIncId } = Invoke.huntTeamData.getTeamData();
    // Object keys are strings; without Number the strict comparison with selfTeamIncId would never
    // find the player's own team.
    const teams = Object.entries(teamMap).map(([id, data]): HuntBossGroup => ({ teamIncId: Number(id), mapId, data }));
    const isOwn = ({ teamIncId }: HuntBossGroup) => teamIncId === selfTeamIncId;
    // Only the others must be after this map's leader; the player's own team is shown whatever its
    // final event is.
    const others = teams.filter((team) => !isOwn(team) && team.data.finalEventId === this.finalEventId);
    const shown = [...teams.filter(isOwn), ...others];
    this.$ui._teams.$ScrollViewE.setScrollviewDatas(shown);
    this.$ui._none.active = this.isKnown && shown.length === 0;
    this.$ui._btnCreate.active = !selfTeamIncId;
  }

  private get finalEventId(): number {
    return huntData.getMap(this.data!.mapId)?.finalEventId ?? 0;
  }

  private closeWhenBeaten(): void {
    if (huntData.getMap(this.data!.mapId)?.bFinished) this.node.destroy();
  }

  _onBtnCreateTouchEnd(): void {
    // The limit is checked first, so during it nobody is asked for a line-up.
    if (huntRules.isInLimitTimeWithTip() || !huntBattleHelper.hasLineUpOrAsk()) return;
    huntNet.createTeam(this.data!.mapId, this.finalEventId, () => {});
  }
}
