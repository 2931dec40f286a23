import { BATTLE_SCENE } from '@/core/BattleGNS';
import { UnlockManager } from '@/player/UnlockManager';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import { fights } from '../fights';
import { lineUpModes } from '../lineUpModes';

/** The screen that the player starts the battle from; it does nothing once it is closed. */
export interface LineUpScreen {
  switchQueue(queueId: number): void;
  back(): void;
}

/** Asks whether a queue shall be filled first. */
const FILL_UNLOCK = 1011;

const fight = (): unknown => fights.start();

/** Starts the battle unless something speaks against it; the player is then told or asked. */
export function startBattle(screen: LineUpScreen): void {
  lineUpModes.onFight();
  if (!checkNullQueue(screen) && !checkQueueEnableAddHero(screen)) fightInMode(screen);
}

/** What the mode has to say comes last, also where the player fights with fewer units than could. */
function fightInMode(screen: LineUpScreen): void {
  const { battleScene, taskHuntInfo, pvpColstarInfo } = Cur.getCurEmbattleParam();
  switch (battleScene) {
    case BATTLE_SCENE.PVE_FORT:
    case BATTLE_SCENE.PVE_SOLO_FORT:
      if (lineUpModes.isFortSettling()) TooltipText.i18nShow('5_pveFA_10');
      else fight();
      return;
    case BATTLE_SCENE.PVP_QUALIFYING:
      checkPvpQualifyingRank(screen);
      return;
    case BATTLE_SCENE.PVE_TASK_HUNT:
      lineUpModes.checkHuntTask(taskHuntInfo?.taskId ?? 0, fight, () => TooltipText.i18nShow('5_hunt2'));
      return;
    case BATTLE_SCENE.PVP_COLSTAR:
      if (pvpColstarInfo) attackStarPoint(screen, pvpColstarInfo);
      return;
    default:
      fight();
  }
}

/** The first queue without a unit, which stops the battle; 0 when there is none. */
function checkNullQueue(screen: LineUpScreen): number {
  const empty = Cur.getNullQueueId();
  if (!empty) return 0;
  if (Cur.getCurBattleQueueTotal() === 1) TooltipText.i18nShow('3_embattle7');
  else {
    TooltipText.i18nShow('5_embattle_5', [empty]);
    screen.switchQueue(empty);
  }
  return empty;
}

/** The first queue that somebody could still join; the player decides whether to go without. */
function checkQueueEnableAddHero(screen: LineUpScreen): number {
  if (!UnlockManager.getInstance().isUnlockByCfgId(FILL_UNLOCK)) return 0;
  const open = Cur.getCurBattleData().findIndex((_, i) => Cur.isEnableAddHero(i + 1)) + 1;
  if (!open) return 0;
  Confirm.show({
    strTip: '5_embattle_7',
    strTipParams: [open, Cur.getCurBattleHeroCountLimit()],
    strBtnL: '5_embattle_8',
    strBtnR: '5_embattle_9',
    cbClickL: () => screen.switchQueue(open),
    cbClickR: () => fightInMode(screen),
  });
  return open;
}

/** An opponent who has got ahead since the match costs more than a win is worth. */
function checkPvpQualifyingRank(screen: LineUpScreen): void {
  const { userId = 0, enemyRank = 0 } = Cur.getCurEmbattleParam().qualifyingInfo ?? {};
  lineUpModes.askEnemyRank(userId, (rank) => {
    if (!rank || rank >= enemyRank) {
      fight();
      return;
    }
    Confirm.show({
      strTip: '5_pvpQualifying40',
      strTipParams: [enemyRank, rank],
      strBtnL: '5_pvpQualifying41',
      strBtnR: '5_pvpQualifying42',
      cbClickL: () => screen.back(),
      cbClickR: fight,
    });
  });
}

function attackStarPoint(screen: LineUpScreen, at: { strongPointId: number; teamIndex: number }): void {
  const { enableAtk, isNullPoint, tips } = lineUpModes.checkStarPoint(at.strongPointId, at.teamIndex);
  if (enableAtk) fight();
  else if (isNullPoint) lineUpModes.takeStarPoint(at.strongPointId, at.teamIndex, () => screen.back());
  else Confirm.show({ strTip: tips, cbClickR: () => screen.back() });
}
