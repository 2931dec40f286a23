import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { EmbattleParam } from './EmbattleParam';

/** An event of the main line that is fought. */
export interface MainEvent {
  threadId: number;
  /** Its position in the stage, from 1 to 3. */
  id: number;
  /** Takes the place of the stage's own event. */
  eventId?: number;
  branch?: number;
}

type Enemy = Pick<EmbattleParam, 'npcGroup' | 'battleDataEnemy'>;

/** Is won without a fight in a chapter that is played again. */
const FIGHT = 3;
/** A battle against whoever the server finds. */
const MATCHED = 7;

/** Finds out who fights in the event, if the server tells. `isWon` says that there is no need to fight. */
export function mainEmbattle(
  event: MainEvent,
  callback: (param: EmbattleParam, isWon: boolean) => void,
  failed: () => void,
): void {
  const row = Invoke.Config.getRowInfo('prcipal_event', 'event_id', eventIdOf(event));
  if (!row) return;
  const { threadId, id, eventId, branch } = event;
  const back = Invoke.mainLineData.getBackChapterState();
  const meet = (enemy: Enemy) =>
    callback(
      {
        battleScene: BATTLE_SCENE.MAIN,
        battleMode: BATTLE_MODE.ATTACK,
        ...enemy,
        mainSceneParam: { threadId, id, back, eventId, branch },
      },
      back && row.event_type === FIGHT,
    );
  if (row.event_type === MATCHED) findEnemy(row.unit_id, meet, failed);
  else meet({ npcGroup: row.unit_id });
}

function eventIdOf({ threadId, id, eventId }: MainEvent): number {
  const column = id === 1 || id === 2 ? (`event${id}` as const) : 'event3';
  return eventId || (Invoke.Config.getRowAttr('principal_chapter', 'id', threadId, column)?.[0] ?? 0);
}

function findEnemy(usual: EmbattleParam['npcGroup'], meet: (enemy: Enemy) => void, failed: () => void): void {
  battleDataHelper.threadMatching(({ result }) => {
    const { userId, npcId } = result?.list[0] ?? {};
    if (!userId) {
      meet({ npcGroup: npcId || usual });
      return;
    }
    const defence = { userId, mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVP_ING };
    battleDataHelper.getOtherBattleData(defence, ({ result }) => meet({ battleDataEnemy: result?.list ?? [] }), failed);
  }, failed);
}
