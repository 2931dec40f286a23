import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Component, Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { pvpColstarCfgMgr as cfg } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';

export const STAR_PICTURES = 'mainScene/img/pvpColstar/pvpColstaricon/';
/** In seconds. */
const BETWEEN_POINTS = 0.01;

/** What marks a point on a map. It follows what happens there or beside it; out of sight it waits with that. */
export abstract class PointView extends DizaView<number> {
  private isStale = false;

  setPointId(pointId: number): void {
    this.setData(pointId);
  }

  override start(): void {
    Invoke.Event.on(Event.pvpColstarPointUpdate, this.follow, this);
    super.start();
  }

  onEnable(): void {
    if (!this.isStale) return;
    this.isStale = false;
    this.updateUI();
  }

  private follow(changed: readonly number[]): void {
    const pointId = this.data;
    if (!pointId || !changed.some((id) => id === pointId || cfg.isConnected(id, pointId))) return;
    if (this.node.activeInHierarchy) this.updateUI();
    else this.isStale = true;
  }
}

/** Makes points one after the other, so that nothing stands still meanwhile. */
export function addPoints(map: Component, pointIds: readonly number[], add: (pointId: number) => void): void {
  for (const [k, pointId] of pointIds.entries()) map.scheduleOnce(() => add(pointId), k * BETWEEN_POINTS);
}

/** Marks a point on which teams of the player's stand, with their numbers. */
export function showOwnTeams(sign: Node, label: Node, pointId: number): void {
  const teams = pvpColstarData.getPointSelfTeamIndexs(pointId).sort((a, b) => a - b);
  sign.active = teams.length > 0;
  if (sign.active) label.$i18nLabel.init('5_colstar_69', [teams.map((index) => index + 1).join('.')]);
}
