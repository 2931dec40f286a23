/*
 * Lists the player's saved presets and loads one into the queue being edited without using
 * anything twice. The steps build on each other: conflicts() names what other queues would lose,
 * delOtherQueueRepeat() takes it from them, and setCurQueueFromConstScene() fills the current
 * queue. The first two share overlap(), so what is announced is also what is taken. All of this
 * happens on the line-up that the manager holds; saving it is left to others.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import '@/units/data/exSkillRow';
import { battleDataHelper } from '@/player/battleDataHelper';
import { type EmbattleQueueData, newQueue, type SavedQueue } from '@/player/EmbattleQueueData';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import { formationHelper } from '../formationHelper';
import { savedFor } from '../loadLineUp';
import { withoutTaken } from '../withoutTaken';

export interface Preset {
  scene: BATTLE_SCENE;
  mode: BATTLE_MODE;
  battleTeamInfo: SavedQueue;
}

const mode = BATTLE_MODE.ATTACK;

/** The presets that the player has saved. */
export function getConstSceneList(): Preset[] {
  return formationHelper.getConstScene().flatMap((scene) => {
    // A preset is a single queue, so the first entry is enough; for one never saved it is
    // undefined, and the empty array drops that scene from the list.
    const [battleTeamInfo] = battleDataHelper.getBattleData({ mode, scene });
    return battleTeamInfo ? { scene, mode, battleTeamInfo } : [];
  });
}

/** Whether the line-up being edited can take over a preset. */
export function canUsePresets(): boolean {
  const { battleScene, pveSceneParam } = Cur.getCurEmbattleParam();
  // isUseEmbattle() refuses PVE_VIR as a whole, so its sub-type 1 has to be let in separately.
  const isOpenDrill = battleScene === BATTLE_SCENE.PVE_VIR && pveSceneParam?.pveSubType === 1;
  return isOpenDrill || formationHelper.isUseEmbattle(battleScene);
}

const heroIdOf = (alias: string | null): number | undefined => Cur.getEmbattleHeroInfoByIdAlias(alias)?.id;
const named = (key: string | null): string => `<LAN>${key}</LAN>`;
const heroName = (id: number): string => named(Invoke.Card.GetNameById(id));

/** Says of each part of a queue whether the preset takes it too. */
function overlap({ heroIdAliasList, techId, tacticsType, reinforceIdList = [], exSkillList = [] }: SavedQueue) {
  // Units are compared by number, since two copies of one have different aliases; an alias that
  // finds nobody adds nothing to the set.
  const heroIds = new Set(heroIdAliasList.flatMap((alias) => heroIdOf(alias) ?? []));
  return {
    hero: (alias: string | null) => heroIds.has(heroIdOf(alias) ?? 0),
    // Without the check of the id, a queue and a preset that both have no tech would count as a
    // clash, null being equal to null.
    tech: (id: number | null) => Boolean(id) && id === techId,
    tactics: (id: number | null) => Boolean(id) && id === tacticsType,
    // The preset's list may hold null for empty places, which includes() would match with the
    // empty places of a queue.
    robot: (id: number | null) => id !== null && reinforceIdList.includes(id),
    exSkill: (id: number | null) => id !== null && exSkillList.includes(id),
  };
}

/**
 * Queue ids count from 1 and the array from 0: while queue 2 is edited, index 1 is left out.
 */
const otherQueues = (): EmbattleQueueData[] =>
  Cur.getCurBattleData().filter((queue, i) => queue && i !== Cur.getCurEmbattleQueueId() - 1);

/** What the preset would take from the other queues, by name. */
export function conflicts(preset: SavedQueue): string[] {
  const { Config } = Invoke;
  const isTaken = overlap(preset);
  // Empty places never pass the filters of overlap(), so the ids used for the names below are
  // there.
  return otherQueues().flatMap(({ heroIdAliasList, techId, tacticsType, reinforceIdList, exSkillList }) => [
    ...heroIdAliasList.filter(isTaken.hero).map((alias) => heroName(heroIdOf(alias)!)),
    ...(isTaken.tech(techId) ? [named(Config.getRowAttr('mothership_tech', 'type', techId, 'name'))] : []),
    ...(isTaken.tactics(tacticsType) ? [named(Config.getRowAttr('tactics', 'id', tacticsType, 'name'))] : []),
    ...reinforceIdList.filter(isTaken.robot).map((id) => heroName(id!)),
    ...exSkillList.filter(isTaken.exSkill).map((id) => named(Config.getRowAttr('ex_skill', 'ex_id', id, 'skill_name'))),
  ]);
}

/**
 * Leaves null where an entry was, because the index is the place: ['a', 'b'] without 'a' becomes
 * [null, 'b'], and 'b' does not move up.
 */
const without = <T>(list: readonly (T | null)[], isTaken: (entry: T | null) => boolean): (T | null)[] =>
  list.map((entry) => (isTaken(entry) ? null : entry));

/** Takes from the other queues what the preset needs. */
export function delOtherQueueRepeat(preset: SavedQueue): void {
  const isTaken = overlap(preset);
  // The filtered list holds the same queue objects, so these assignments change the line-up being
  // edited.
  for (const queue of otherQueues()) {
    queue.heroIdAliasList = without(queue.heroIdAliasList, isTaken.hero);
    if (isTaken.tech(queue.techId)) queue.techId = null;
    if (isTaken.tactics(queue.tacticsType)) queue.tacticsType = null;
    queue.reinforceIdList = without(queue.reinforceIdList, isTaken.robot);
    queue.exSkillList = without(queue.exSkillList, isTaken.exSkill);
  }
}

/** Copies a preset into the current queue. Where only this queue is edited, what the saved others use stays theirs. */
export function setCurQueueFromConstScene(preset: SavedQueue): void {
  const param = Cur.getCurEmbattleParam();
  const { battleData, onlyEditCurTeam } = param;
  const index = Cur.getCurEmbattleQueueId() - 1;
  // Parts that the preset lacks come from an empty queue, so they clear what the current queue had
  // there instead of keeping it.
  const { heroIdAliasList, techId, tacticsType, reinforceIdList, exSkillList } = { ...newQueue(), ...preset };
  const copy = { heroIdAliasList, techId, tacticsType, reinforceIdList, exSkillList };
  const saved = onlyEditCurTeam ? savedFor(param) : [];
  // The index is compared while it still means the queue. The current queue's own saved state is
  // left out, or it would block the preset from units that it already has.
  const others = saved.filter((queue, i) => queue !== null && i !== index) as SavedQueue[];
  const formationId = preset.formationId ?? 1;
  // The later spreads win: formation and the five copied parts are replaced, and further fields of
  // the queue stay as they were.
  battleData[index] = { ...(battleData[index] ?? newQueue()), formationId, ...withoutTaken(copy, others) };
}
