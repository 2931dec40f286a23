import type { BattleEndInfo } from '@/battle/BattleSceneEndMgr';
import type { Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { Node } from '@/engine';
import { type AnyScreen, openScreen } from '@/ui/screens/openScreen';

/** What a mode adds to the results of its battles, and what its `setData` gets. */
interface ModePanel {
  path: string;
  given(end: BattleEndInfo, settlement: Settlement): unknown[];
  /** Which battles have it, if it isn't for the won ones. */
  after?: 'lost' | 'both';
}

const S = BATTLE_SCENE;
const FOLDER = 'battleScene/prefabs/battleEnd/';

const settled =
  (...more: unknown[]) =>
  (_end: BattleEndInfo, settlement: Settlement): unknown[] => [settlement, ...more];
const arena = (name: string): ModePanel => ({
  path: FOLDER + name,
  given: (_end, settlementInfo) => [{ settlementInfo }],
  after: 'both',
});

const PANELS: { [scene in BATTLE_SCENE]?: ModePanel } = {
  [S.PVE_ANNI]: { path: `${FOLDER}annihilationWin`, given: settled() },
  [S.PVE_ABYSS]: { path: `${FOLDER}battleEndsScoreWin`, given: settled('abyss') },
  [S.PVE_THUNDERSPACE]: { path: `${FOLDER}battleEndsScoreWin`, given: settled('thunder') },
  [S.PVE_FORTRESS]: {
    path: 'mainScene/prefabs/pveMobileFortressPrefab/pveMFResulttPrefab',
    given: settled(),
  },
  [S.GUILD_BOSS]: { path: `${FOLDER}battleEndActivityBoss`, given: settled() },
  [S.ACTIVITY_BOSS]: { path: `${FOLDER}battleEndActivityBoss`, given: settled() },
  [S.ACTIVITY_INFINITE]: { path: `${FOLDER}battleEndActivityInfinite`, given: settled() },
  [S.ACTIVITY_ASSISTANCE]: {
    path: `${FOLDER}battleEndActivityWave`,
    given: ({ mapId }, settlement) => [{ wave: parseMapId(mapId)?.activityAssistance?.wave, ...settlement }],
  },
  [S.GUILD_WAR_NEW]: {
    path: `${FOLDER}battleEndGuildWarNew`,
    given: ({ bWin }, settlement) => [settlement, bWin],
    after: 'both',
  },
  [S.PVE_HUNT]: {
    path: `${FOLDER}battleEndHuntGroup`,
    given: ({ battleInfo }, settlement) => [battleInfo, settlement],
  },
  [S.PVE_TASK_HUNT]: { path: `${FOLDER}battleEndHuntTaskEnd`, given: (end) => [end] },
  [S.PVE_MINE]: {
    path: `${FOLDER}battleEndPveMine`,
    given: ({ mapId }, settlement) => [{ floor: parseMapId(mapId)?.pveMineInfo?.lev, ...settlement }],
  },
  [S.PVE_TACTIC]: {
    path: 'mainScene/prefabs/pveTactic/pveTacticEnd',
    given: (battleEndInfo) => [{ battleEndInfo }],
    after: 'both',
  },
  [S.PVE_FANTASY]: { path: 'mainScene/prefabs/pveFantasy/pveFantasyEndLose', given: () => [], after: 'lost' },
  [S.PVP_TOP]: arena('battleEndPvpTop'),
  [S.PVP_PEAK]: arena('battleEndPvpPeak'),
};

/** Puts the panel of the battle's mode onto a result screen, and says whether there is one. */
export function addModePanel(parent: Node, end: BattleEndInfo, settlement: Settlement): boolean {
  const panel = PANELS[parseMapId(end.mapId)?.battleScene ?? S.TEST];
  if (!panel) return false;
  if (panel.after !== 'both' && end.bWin !== (panel.after !== 'lost')) return false;
  parent.destroyAllChildren();
  openScreen<AnyScreen>(panel.path, parent, ...panel.given(end, settlement));
  return true;
}
