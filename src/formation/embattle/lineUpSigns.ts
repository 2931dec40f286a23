import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { showExSkillIcon } from '@/units/ex/exSkillIcon';
import { CurEmbattleMgr as Cur, pairsOf } from '../CurEmbattleMgr';
import { getHalosAdd, getHalosByRaceArr, hasHalos } from '../halos';

type Ui = Record<string, Node>;

/** So many races and jobs can be asked for at once: five units have no more of either. */
export const LIMITS = 10;
export const LIMIT_WIDTH = 72;
export const limitNodes = (i: number): [icon: string, label: string] =>
  i === 0 ? ['_imgLimit', '_labLimit'] : [`_imgLimit_${i}`, `_labLimit_${i}`];

/** The races and jobs that the scene asks for, with how many of them the queue has. */
export function showLimits(ui: Ui, queueId: number): void {
  ui._nodeLimit.active = Cur.isHasEmbattleLimit();
  if (!ui._nodeLimit.active) return;
  const isShort = Cur.isEmbattleLimitByQueueId(queueId);
  ui._imgLimitBg0.active = isShort;
  ui._imgLimitBg1.active = !isShort;
  const { raceMap, jobMap } = Cur.getJobRaceTotalByQueueId(queueId);
  const wanted = [
    ...pairsOf(Cur.getCurBattleRaceLimit()).map(([id, count]) => ({ kind: 'race', id, count, has: raceMap[id] ?? 0 })),
    ...pairsOf(Cur.getCurBattleJobLimit()).map(([id, count]) => ({ kind: 'job', id, count, has: jobMap[id] ?? 0 })),
  ];
  ui._imgLimitBg0.width = ui._imgLimitBg1.width = 20 + LIMIT_WIDTH * wanted.length;
  for (let i = 0; i < LIMITS; i++) {
    const [icon, label] = limitNodes(i).map((name) => ui[name]) as [Node, Node];
    const entry = wanted[i];
    icon.active = label.active = entry !== undefined;
    if (!entry) continue;
    const { kind, id, count, has } = entry;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/${kind}Icon/${id}`, icon.$Sprite);
    label.$i18nLabel.init('3_embattle6', [has, count, i < wanted.length - 1 ? ',' : '']);
  }
}

/** The races of the queue, and what their halos add. */
export function showHalos(ui: Ui, races: readonly number[]): void {
  const { _txtAdd, _embattleHalo } = ui;
  if (!hasHalos(Cur.getServerBattleSceneId())) {
    _txtAdd.$i18nLabel.init('1_embattle_13');
    return;
  }
  const halos = getHalosByRaceArr(races);
  if (halos.length > 0) EventManager.Event.emit('guide_formation');
  _embattleHalo.$embattleHalo.setRaceList(races);
  const { hpMaxPer, atkPer } = getHalosAdd(halos);
  _txtAdd.active = hpMaxPer > 0 || atkPer > 0;
  _txtAdd.$i18nLabel.init('1_embattle_14', [`${hpMaxPer / 100}`, `${atkPer / 100}`]);
}

/** The extra skills of the queue on their buttons. */
export function showExSkills(ui: Ui, queueId: number): void {
  Cur.getCurBattleData_exSkillIdList(queueId).forEach((id, i) => {
    const icon = ui[`_iconOpenExSkillCfg${i + 1}`];
    if (!icon) return;
    icon.active = Boolean(id);
    if (id) showExSkillIcon(icon.$Sprite, id, 'bz');
  });
}
