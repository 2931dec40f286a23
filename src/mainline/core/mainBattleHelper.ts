import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { battleModes } from '@/battle/battleModes';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { battleDataHelper } from '@/player/battleDataHelper';
import { openWanted } from '@/ui/screens/openScreen';
import { branchOf, MainLineManager } from './MainLineManager';
import { CHAPTER_MAP, mainLineHelper } from './mainLineHelper';

const { MAIN } = BATTLE_SCENE;

type Answered = (reply: RouteResponse) => void;

const mapIdOf = (threadId: number, eventPos: number): string => `${MAIN}_${threadId}_${eventPos}_0`;

function branchOfStage(threadId: number): number {
  const stage = Invoke.Config.getRowInfo('principal_chapter', 'id', threadId);
  return stage ? branchOf(stage) : 0;
}

/** Asks for the battle of an event; the reports tell who joins it. */
function join(threadId: number, id: number, branch?: number, joined?: Answered, failed?: Answered): void {
  const told: Answered = (reply) => {
    const card_detail = BattleSceneStartMgr._get_TASDK_card_detail(MAIN, BATTLE_MODE.ATTACK);
    TASDKManager.Ta_track_battle_start({ battle_id: threadId, card_detail, screen: '主线' });
    joined?.(reply);
  };
  battleDataHelper.joinEngagement({ id, mapId: mapIdOf(threadId, id), branch }, told, failed);
}

/** The battles of the main line's events. */
battleModes[MAIN] = {
  start({ mainSceneParam }, failed) {
    const { threadId, id, branch } = mainSceneParam!;
    join(threadId, id, branch, undefined, failed);
  },

  end({ mapId, place }, settled, failed) {
    const { threadId, id } = place.mainInfo!;
    const event = { id, mapId, branch: branchOfStage(threadId) };
    mainLineHelper.finishEvent(event, settled, undefined, failed);
  },

  next(_place, answered) {
    const next = MainLineManager.getInstance().getNextChallengeInfo();
    if (!next) return false;
    const { threadId, eventPos, branch } = next;
    join(threadId, eventPos, branch, answered, answered);
    return true;
  },

  /** A side road leads back to the map. */
  hasNext: ({ mainInfo }) =>
    !branchOfStage(mainInfo!.threadId) && MainLineManager.getInstance().getNextChallengeInfo() !== null,

  back(_place, settlement, done) {
    if (!Invoke.Loader.isOpenPrefab(CHAPTER_MAP)) openWanted(CHAPTER_MAP, 'TopFullScreen', done);
    else {
      Invoke.Event.emit(EventKeyEnum.switch_principalLine, 'finishMainEvent', settlement);
      done();
    }
  },
};
