/*
 * Shows up to three team members and three bosses over a running battle and grays those whose turn
 * has passed. Each battle start or reset runs `updateUI`, which reads everything anew from
 * `BattleInfoMgr`; the component keeps no state of its own between calls.
 */
import { uniqBy } from 'es-toolkit';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { parseMapId } from '@/battle/parseMapId';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Diza } from '@/ui/screens/Diza';
import { nodes } from '@/ui/screens/nodes';
import '@/player/headPrefab';
import './abyssTables';
import { SEATS } from './pveAbyssHelper';

/** Lies over the battle of a team: who of it fights now, and which of the bosses. */
@component('pveAbyssCurrentScore')
export class pveAbyssCurrentScore extends Diza {
  start(): void {
    Invoke.Event.on(Event.battle3dStart, this.updateUI, this);
    Invoke.Event.on(Event.newBattleReset, this.updateUI, this);
    this.updateUI();
  }

  private updateUI(): void {
    const report = BattleInfoMgr.getCurPlayBattleInfo()?.getBattleInfo();
    const fight = BattleInfoMgr.getCurBattleData();
    const userId = fight?.userData1?.userId;
    // The report can name a member more than once; the first entry of each user stays, which keeps
    // the order of the heads.
    const members = uniqBy(report?.userDataArr1 ?? [], (member) => member.userId);
    const floor = parseMapId(BattleInfoMgr.getCurBattleSceneMapId())?.pveInfo?.pveFloor;
    const bosses = Invoke.Config.getRowAttr('abyssBattleFloor', 'difficulty', floor, 'boss_icon', true) ?? [];
    // A Set keeps the order of first appearance: results against 7, 7, 9 give [7, 9]. Fighting 9
    // is then index 1, which grays the first icon. This position is applied to `boss_icon`, so
    // both must follow the order of the fights.
    const order = [...new Set((report?.result ?? []).map(({ userData2 }) => userData2?.npcId))];

    const heads = this.line('_head', members.length);
    for (const [i, { flag, level }] of members.slice(0, SEATS).entries()) {
      heads[i].$headPrefab.setData({ flag, level, showLevel: true });
    }
    const icons = this.line('_boss', bosses.length);
    for (const [i, id] of bosses.slice(0, SEATS).entries()) icons[i].$itemIconPrefab.setData({ id, isMonsterId: true });
    grayBefore(
      heads,
      members.findIndex((member) => member.userId === userId),
    );
    grayBefore(icons, order.indexOf(fight?.userData2?.npcId));
    this.$ui._watchBattle.active = userId !== Invoke.userData.getUserInfo().userId;
  }

  /**
   * Nodes past `count` are hidden, since the line has a fixed number of seats; callers slice their
   * data to `SEATS` so that no index runs past it.
   */
  private line(name: string, count: number): Node[] {
    const line = nodes(this.$ui, name, SEATS);
    for (const [i, node] of line.entries()) node.active = i < count;
    return line;
  }
}

/** Who has fought already. */
function grayBefore(line: readonly Node[], current: number): void {
  // Somebody not found gives -1, which grays nobody. The call also runs for nodes that stay
  // bright, so gray from an earlier update is taken back.
  for (const [i, node] of line.entries()) GrayTool.grayNode(node, i < current, 1);
}
