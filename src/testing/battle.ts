import { BattleData } from '@/battle/BattleData';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { PlayBattleInfo, type PlayProgress } from '@/battle/PlayBattleInfo';
import { parseMapId } from '@/battle/parseMapId';
import type { battle3dPlay } from '@/battle/play/battle3dPlay';
import { assets, engine, type SkeletonFile } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { open, stage } from './stage';

// Read here, the prefabs of a battle don't take the time of the first test.
import '../../assets/battle3dScene/prefabs/battle3dMain';
import '../../assets/battle3dScene/prefabs/battle3dPlay';
import '../../assets/scenes/mainScene';

const FIELD = 'battle3dScene/prefabs/battle3dMain';
const FRAME = 0.02;

type Cues = [time: number, name: string, text: string][];
const skill = { duration: 0.5, events: [[0.3, 'hit_end', '1']] as Cues };
/** In segments, for skills that fill a unit's rage. */
const combos = { duration: 0.5, events: [0.2, 0.3, 0.4].map((time) => [time, 'combo', '']) as Cues };

/** Every skeleton of a battle: it can all that units and effects are asked for, in half a second. */
const figure: SkeletonFile = {
  image: 'figure.png',
  regions: { touying: [0, 0, 9, 9] },
  bones: [{ name: 'root' }],
  slots: [{ name: 'touying', bone: 'root', attachment: 'touying' }],
  animations: {
    idle: { duration: 2 },
    run: { duration: 1 },
    damL: { duration: 0.3 },
    damS: { duration: 0.3 },
    start: { duration: 0.3 },
    loop: { duration: 1 },
    skill0: skill,
    skill1: skill,
    skill2: combos,
  },
};

/**
 * A battle on its field, as the loading screen leaves it: everybody stands there, and nothing has begun.
 *
 *     const player = await battleOf(reportOf([{ recordArr: [{ round: 1 }] }]));
 *     Invoke.Event.emit(EventKeyEnum.battle3dStart);
 *     await play(2);
 */
export async function battleOf(
  report: BattleInfo,
  progress?: PlayProgress | null,
  skeletonOf: (path: string) => SkeletonFile = () => figure,
): Promise<battle3dPlay> {
  provideFiles({
    json: async (path) => skeletonOf(path),
    picture: async () => ({ width: 9, height: 9, source: null }),
    // Sounds stay on their way: a slow run would see them fail.
    bytes: () => new Promise(() => {}),
  });
  await assets.loadBundle('bundleBattle');
  await stage(FIELD, 'battle3dScene/prefabs/battle3dPlay');
  const info = new PlayBattleInfo(report);
  if (progress) info.setPlayProgress(progress);
  BattleInfoMgr.setCurPlayBattleInfo(info);
  BattleStateMgr.setPlayingBattleScene(parseMapId(report.mapId)!.battleScene);
  BattleData.setTimeScale(1);
  const field = (await open(FIELD, 'TopFullScreen')).$battle3dMain;
  let isReady = false;
  void field.loadPlayer().then(() => {
    isReady = true;
  });
  while (!isReady) await play(FRAME);
  return field.node.getComponentInChildren<battle3dPlay>('battle3dPlay')!;
}

/** Lets the battle run; what waits for files and promises goes on between the frames. */
export async function play(seconds: number): Promise<void> {
  for (let frame = Math.round(seconds / FRAME); frame > 0; frame--) {
    engine.step(FRAME);
    await new Promise((next) => setImmediate(next));
  }
}
