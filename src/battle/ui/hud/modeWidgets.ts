import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { type MapIdInfo, parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { Component, Node } from '@/engine';
import { damageTiers } from '../effects/damageTiers';

/** What a mode shows over its battles. */
interface ModeWidget {
  path: string;
  /** Hands over what the widget needs. */
  give?(node: Node, scene: BATTLE_SCENE): void;
  /** For those that only some battles of the scene have. */
  isWanted?(place: MapIdInfo): boolean;
}

const widgets = new Map<BATTLE_SCENE, ModeWidget[]>();

/**
 * Adds a widget to the battles of some scenes. A mode does so beside its rules:
 *
 *     showOverBattles([BATTLE_SCENE.PVE_FANTASY], { path: 'mainScene/prefabs/pveFantasy/pveFantasyBattleBuff' });
 */
export function showOverBattles(scenes: readonly BATTLE_SCENE[], widget: ModeWidget): void {
  for (const scene of scenes) widgets.set(scene, [...(widgets.get(scene) ?? []), widget]);
}

/** Puts the widgets of the present battle's mode onto its screen. */
export function addModeWidgets(parent: Node): void {
  const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
  if (!place) return;
  for (const { path, give, isWanted } of widgets.get(place.battleScene) ?? []) {
    if (isWanted?.(place) === false) continue;
    Invoke.Loader.loadPrefab(path, parent, (node) => give?.(node, place.battleScene));
  }
}

const S = BATTLE_SCENE;
/** Their widgets show the damage to the boss where others have the boss's own bar. */
export const COUNTING_DAMAGE: readonly BATTLE_SCENE[] = [
  S.PVE_FORTRESS,
  S.BOSSCAMPAIGN,
  S.TREASUREHALL_REAL,
  S.ACTIVITY_BOSS,
];
const HUD = 'battle3dScene/prefabs/battle3dUI';

interface ScoreWidget extends Component {
  setType(scene: BATTLE_SCENE): void;
}

showOverBattles([S.PVE_ABYSS, S.PVE_THUNDERSPACE, S.PVE_ANNI], {
  path: 'mainScene/prefabs/pveMAwarPrefab/pveMACurrentScore',
  give: (node, scene) => node.getComponent<ScoreWidget>('pveMACurrentScore')!.setType(scene),
});
showOverBattles([S.PVE_ABYSS], { path: 'mainScene/prefabs/pveAbyss/pveAbyssCurrentScore' });
showOverBattles([S.PVE_FORTRESS], { path: 'mainScene/prefabs/pveMobileFortressPrefab/pveMFHurtsPrefab' });
showOverBattles([S.BOSSCAMPAIGN, S.TREASUREHALL_REAL], { path: `${HUD}/battleBossHurt` });
showOverBattles([S.ACTIVITY_BOSS], {
  path: `${HUD}/battleHpActivityBoss`,
  isWanted: ({ activityBossInfo }) => damageTiers(activityBossInfo?.activityId).length > 0,
});
