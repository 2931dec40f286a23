import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import type { DizaView } from '@/ui/screens/DizaView';
import type { RankEntry } from './rankList';
import { RankType } from './rankTypes';

const FOLDER = 'mainScene/prefabs/rankPrefab/rankValue/';
const SCORE = `${FOLDER}rankValuePVPScore`;

/** What a widget for the score of a place shows. */
export interface RankScore {
  entry: RankEntry;
  /** The type of the ranking. */
  type: number;
  /** 0 for the usual look. */
  style?: number;
}

/**
 * Prefabs that show a score on the podium where words don't, by the type of the ranking. Each is a
 * `DizaView<RankScore>`. A mode adds its own:
 *
 *     rankWidgets[RankType.topArena] = 'mainScene/prefabs/pvpTop/pvpTopRankValue';
 */
export const rankWidgets: Record<number, string> = {
  [RankType.pointsRace]: SCORE,
  [RankType.pointsRaceCross]: SCORE,
  [RankType.championship]: SCORE,
  [RankType.championshipCross]: SCORE,
  [RankType.mine]: `${FOLDER}rankValuePveMine`,
};

/** Makes the widget once and hands it each new score; the latest one counts when it is there. */
export function showRankWidget(root: Node, path: string, latest: () => RankScore): void {
  const name = path.slice(path.lastIndexOf('/') + 1);
  for (const slot of root.children) slot.active = slot.name === name;
  Invoke.Loader.loadPrefabSingle(path, root, name, (node) =>
    node.getComponent<DizaView<RankScore>>(name)?.setData(latest()),
  );
}
