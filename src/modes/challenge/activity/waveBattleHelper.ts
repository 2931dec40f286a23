import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import { showOverBattles } from '@/battle/ui/hud/modeWidgets';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { NO_REPLY } from '@/net/protocol/SocketClient';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { SETTLEMENT, waveChallengeHelper } from './waveChallengeHelper';
import { waveChallengeNet } from './waveChallengeNet';

interface WavePlace {
  activityId: number;
  /** The activity's configuration. */
  sum: number;
  wave: number;
}

const SCENE = BATTLE_SCENE.ACTIVITY_ASSISTANCE;
/** The first run starts so many waves before the best one. */
const BEFORE_BEST = 10;

const mapIdOf = ({ activityId, sum, wave }: WavePlace): string => [SCENE, activityId, sum, wave].join('_');

/** The runs of the wave assistance, from the line-up through wave after wave. */
export class waveBattleHelper {
  static getStartWave(): number {
    const { curWave = 1, maxWave = 0, bFirstBattle } = waveChallengeHelper.getWaveChallengeData() ?? {};
    return bFirstBattle && maxWave > 1 ? Math.max(1, maxWave - BEFORE_BEST) : curWave;
  }

  /** A run that was left is taken up again first. */
  static goEmbattle(activityId: number): void {
    if (ActivityHelper.isEnded(activityId, SETTLEMENT)) {
      TooltipText.i18nShow('7_activity11');
      return;
    }
    if (BattlingDataMgr.checkBackBattling(SCENE)) return;
    if (waveChallengeHelper.getChallengeNum(activityId) <= 0) {
      TooltipText.i18nShow('9_wavechallenge_36');
      return;
    }
    const wave = waveBattleHelper.getStartWave();
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENE,
      battleMode: BATTLE_MODE.ATTACK,
      activityAssistance: { activityId, sum: waveChallengeHelper.getConfigId(activityId), wave },
      npcGroup: waveChallengeHelper.getStages(activityId).find((stage) => stage.wave === wave)?.unit_id,
      race_limit: waveChallengeHelper.getRaceLimit(activityId),
      job_limit: [],
    });
  }
}

battleModes[SCENE] = {
  start({ activityAssistance }, failed) {
    waveChallengeNet.sendMsg_Challenge(activityAssistance!.activityId, mapIdOf(activityAssistance!), failed);
  },

  getMaxWave: ({ activityAssistance }) => waveChallengeHelper.getMaxWave(activityAssistance!.activityId),

  nextWave({ activityAssistance }, failed) {
    const { activityId, sum, wave } = activityAssistance!;
    const mapId = mapIdOf({ activityId, sum, wave: wave + 1 });
    waveChallengeNet.sendMsg_Challenge(activityId, mapId, (reply) => {
      if (reply.code === NO_REPLY) failed(reply);
      else BattleSceneStartMgr.endWaves();
    });
  },

  end({ mapId, place }, settled, failed) {
    waveChallengeNet.sendMsg_ChallengeEnd(place.activityAssistance!.activityId, mapId, settled, failed);
  },

  giveUp({ activityAssistance }, done, failed) {
    waveChallengeNet.sendMsg_GiveUp(activityAssistance!.activityId, () => done([]), failed);
  },

  back({ activityAssistance }, _settlement, done) {
    ActivityHelper.openUIByActivityId(activityAssistance!.activityId);
    done();
  },
};

showOverBattles([SCENE], { path: 'mainScene/prefabs/ActivityPrefab/waveChallenge/waveChallengeWave' });
