import { type BattleEndInfo, showUnseenEnd } from '@/battle/BattleSceneEndMgr';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import type { MapIdInfo } from '@/battle/parseMapId';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { hideWait, showWait } from '@/core/waits';
import type { Component, Node } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { ownedHeroInfo } from '@/formation/EmbattleHeroInfo';
import type { EmbattleParam } from '@/formation/EmbattleParam';
import { lineUpModes } from '@/formation/lineUpModes';
import { loadLineUp } from '@/formation/loadLineUp';
import { modeStates } from '@/modes/pve/hub/timedModes';
import { battleDataHelper } from '@/player/battleDataHelper';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { OPENS_IN } from '@/ui/widgets/countdown';
import { huntData } from './huntData';
import { huntHeroData } from './huntHeroData';
import { type HuntResult, huntNet } from './huntNet';
import { huntRules } from './huntRules';

interface HuntScreen extends Component {
  setEnterMapId(mapIndex: number): void;
}

const HUNT = BATTLE_SCENE.PVE_HUNT;
const TASK = BATTLE_SCENE.PVE_TASK_HUNT;
const ATTACK = BATTLE_MODE.ATTACK;
const SCREENS = 'mainScene/prefabs/huntPrefab/';
const HOME = `${SCREENS}huntMain/huntMainPrefab`;
/** Seconds for an answer, in which nothing else can be touched. */
const ANSWER = 8;

const queues = (mapIndex?: number): number => (huntData.isOpenGroup2(mapIndex) ? 2 : 1);

const eventIdOf = (mapIndex: number, eventIncId: number, finalEventId: number): number =>
  finalEventId ? 0 : (huntData.getEventInfo(mapIndex, eventIncId)?.eventId ?? 0);

/** The hunt's battles: for an event of a map, for the leader of one, and for that of another player's task. */
export class huntBattleHelper {
  /** Without `finalEventId` an event is fought that isn't the last. */
  static createEmbattleParam(mapIndex: number, eventIncId: number, finalEventId: number): EmbattleParam {
    const eventId = eventIdOf(mapIndex, eventIncId, finalEventId);
    const npcGroup = finalEventId
      ? Invoke.Config.getRowAttr('fb_hunt_finalevent', 'event_id', finalEventId, 'unit_id')
      : Invoke.Config.getRowAttr('fb_hunt_event', 'event_id', eventId, 'unit_id');
    const huntInfo = { mapIndex, eventIncId, finalEventId, eventId };
    return { battleScene: HUNT, battleMode: ATTACK, queueTotal: queues(), npcGroup, huntInfo };
  }

  static goHuntEmbattle(mapIndex: number, eventIncId: number, finalEventId: number): void {
    CurEmbattleMgr.goEmbattle(huntBattleHelper.createEmbattleParam(mapIndex, eventIncId, finalEventId));
  }

  /** Fights with the line-up as it was saved. */
  static goHuntBattle(mapIndex: number, eventIncId: number, finalEventId: number): void {
    const param = huntBattleHelper.createEmbattleParam(mapIndex, eventIncId, finalEventId);
    BattleSceneStartMgr.fight(loadLineUp(param).param);
  }

  static goHuntEmbattleOnlySave(): void {
    CurEmbattleMgr.goEmbattle({ battleScene: HUNT, battleMode: ATTACK, attackOnlySave: true, queueTotal: queues() });
  }

  /** Whether a team that is needed has nobody who can fight. */
  static isNullHeroList(): boolean {
    const saved = battleDataHelper.getBattleData({ mode: ATTACK, scene: HUNT });
    const isOwned = (alias: string | null): boolean => Boolean(alias && huntHeroData.getHuntHero(Number(alias)));
    return Array.from({ length: queues() }, (_, i) => saved[i]?.heroIdAliasList ?? []).some(
      (line) => !line.some(isOwned),
    );
  }

  // ---- Decided by the server at once

  static skipBattle(mapIndex: number, eventIncId: number, finalEventId: number): void {
    const fill = (): void => huntBattleHelper.goHuntEmbattle(mapIndex, eventIncId, finalEventId);
    if (huntBattleHelper.hasLineUpOrAsk(fill)) huntBattleHelper.sendSkipBattle(mapIndex, eventIncId, finalEventId);
  }

  /** Offers to `fill` the line-up if somebody is missing there. */
  static hasLineUpOrAsk(fill = huntBattleHelper.goHuntEmbattleOnlySave): boolean {
    const isFilled = !huntBattleHelper.isNullHeroList();
    if (!isFilled) Confirm.show({ strTip: '5_huntHeroNull', isModal: true, cbClickR: fill });
    return isFilled;
  }

  static sendSkipBattle(mapIndex: number, eventIncId: number, finalEventId: number): void {
    const eventId = eventIdOf(mapIndex, eventIncId, finalEventId);
    const mapId = [HUNT, mapIndex, eventIncId, finalEventId, eventId, true].join('_');
    const wait = showWait('huntFightPrefab sendSkipBattle', ANSWER);
    BattleSceneStartMgr.setNotifyBattleByScene(HUNT, false);
    const settled = (result: HuntResult): void => {
      const battleInfo = BattleStorageMgr.getSaveBattleInfo(mapId);
      BattlingDataMgr.delBattlingDataByScene(HUNT);
      BattleStorageMgr.delSaveBattleInfoByScene(HUNT);
      const { bWin = false, rewardArr: rewards = [], userData1, userData2 } = result;
      const uuid = battleInfo?.result.at(-1)?.uuid ?? '';
      const end = {
        uuid,
        mapId,
        bWin,
        rewards,
        battleInfo,
        pvpPointsInfo: userData1 && userData2 && { userData1, userData2 },
      };
      showUnseenEnd({ ...end, ...UNCHANGED }, result, () => hideWait(wait));
    };
    const challenge = { mapIndex, eventIncId, finalEventId, mapId, bSkip: true };
    huntNet.challenge(challenge, settled, () => hideWait(wait));
  }

  // ---- Leaders of tasks

  static goHuntEmbattleByBossTask(taskId: number): void {
    const boss = huntData.getEnableBossTask(taskId)?.ext1102;
    if (!boss) return;
    const { mapIndex, finalEventId, npcId: npcGroup } = boss;
    const param: EmbattleParam = {
      battleScene: TASK,
      battleMode: ATTACK,
      queueTotal: queues(mapIndex),
      npcGroup,
      taskHuntInfo: { mapIndex, finalEventId, taskId },
    };
    huntNet.taskChallengeCheck(
      taskId,
      () => CurEmbattleMgr.goEmbattle(param),
      () => TooltipText.i18nShow('5_hunt2'),
    );
  }

  /** Others have beaten a leader to which the player had called them; he learns of it when he is free. */
  static checkTaskEndChallenge(): void {
    if (!huntData.getHuntInfo()?.publishTaskEndChallenge?.bCanEndChallenge) return;
    PopupManager.getInstance().addPopupList(PopupType.huntTaskEnd, (report) =>
      huntBattleHelper.endTask(() => report(null)),
    );
  }

  private static endTask(done: () => void): void {
    const waiting = huntData.getHuntInfo()?.publishTaskEndChallenge;
    if (!waiting?.bCanEndChallenge) {
      done();
      return;
    }
    const { mapIndex, finalEventId, maxScoreHeroId, finishUserInfo } = waiting;
    const { userId, gameId, nickname, flag } = finishUserInfo;
    const mapId = [TASK, mapIndex, finalEventId, 0].join('_');
    const wait = showWait('publishTaskEndChallenge', ANSWER);
    const answered = (): void => {
      hideWait(wait);
      done();
    };
    huntNet.publishTaskEndChallenge((result) => {
      const huntTaskEnd = { maxScoreHeroId, userId, gameId, nickname, flag };
      const end = { uuid: '', mapId, bWin: true, rewards: result.rewardArr ?? [], battleInfo: null, huntTaskEnd };
      showUnseenEnd({ ...end, ...UNCHANGED }, {}, answered);
    }, answered);
  }
}

/** Nothing that the player has grown by shows: there was no battle before it. */
const UNCHANGED = { beforeEndLevel: 0, beforeEndExp: 0 } satisfies Partial<BattleEndInfo>;

const recruits = () => huntHeroData.getHuntHeros().map(ownedHeroInfo);

function backToMap({ huntInfo, taskHuntInfo }: MapIdInfo, _settlement: object, done: () => void): void {
  openWanted(HOME, 'TopFullScreen', (node) => {
    closeOthers(node);
    const map = huntInfo?.mapIndex;
    if (map && !taskHuntInfo) node.getComponent<HuntScreen>('huntMainPrefab')?.setEnterMapId(map);
    done();
  });
}

/** The battle of a team begins by itself: what was open then would come back once the player leaves the hunt. */
function closeOthers(home: Node): void {
  for (const screen of Invoke.Loader.getScreens()) {
    if (screen !== home && screen.__prefabPath?.startsWith(SCREENS)) screen.destroy();
  }
}

lineUpModes.broughtUnits[HUNT] = recruits;
lineUpModes.broughtUnits[TASK] = recruits;
lineUpModes.checkHuntTask = huntNet.taskChallengeCheck;

modeStates[HUNT] = () => {
  // Until the next period there are still idle rewards to collect.
  if (huntRules.isInLimitTime()) return { until: huntRules.getTimeInfo().endTime, timeKeys: OPENS_IN };
  return { until: huntRules.getSettling() };
};

battleModes[HUNT] = {
  start({ huntInfo }, failed) {
    const { mapIndex, eventIncId, finalEventId, eventId } = huntInfo!;
    const mapId = [HUNT, mapIndex, eventIncId, finalEventId, eventId].join('_');
    huntNet.startChallenge({ mapIndex, eventIncId, finalEventId, mapId, bSkip: false }, failed);
  },
  end: ({ uuid, mapId }, settled, failed) => huntNet.endChallenge({ uuid, mapId }, settled, failed),
  back: backToMap,
};

battleModes[TASK] = {
  start: ({ taskHuntInfo }, failed) => huntNet.taskChallenge(taskHuntInfo!.taskId, failed),
  end: ({ uuid, mapId }, settled, failed) => huntNet.endTaskChallenge({ uuid, mapId }, settled, failed),
  back: backToMap,
};
