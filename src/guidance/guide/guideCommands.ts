import type { Emitter } from '@/engine';
import '@/units/data/heroData';
import '@/fleet/pilot/pilotData';
import { BattleData } from '@/battle/BattleData';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { pilotHelper } from '@/fleet/pilot/pilotHelper';
import { ofPlayer } from '@/net/loginData';
import { setClientData } from '@/player/clientData';
import { JumpManager } from '@/player/JumpManager';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import type { guideHelpPrefab } from './guideHelpPrefab';
import type { GuideRow } from './guideTables';
import { findScreen } from './guideTargets';

/** What follows the command's prefix, and the step. */
type Command = (argument: string, row: GuideRow) => void;
type Commands = Readonly<Record<string, Command>>;

const shared: Commands = {
  'jump://': (id) => JumpManager.jump(id),
  'emitEvent:': (event) => Invoke.Event.emit(event),
};

/** Every kind of step can do these. */
export const ANY_STEP: Commands = {
  'pilotEntryHero,': (ids) => boardPilot(ids.split(',').map(Number)),
  'guideHelp:': (id, { delay }) =>
    openScreen<guideHelpPrefab>('mainScene/prefabs/guideHelpPrefab', 'Canvas', Number(id), Number(delay) || 0),
};

/** For steps that only act. */
export const ACTING_STEP: Commands = {
  ...shared,
  'emitEvent1:'(text) {
    const [event, ...texts] = text.split(',').map((part) => part.trim());
    (Invoke.Event as Emitter).emit(event, texts);
  },
  guide_cmd_unlock_: (id) => guideUnlockCmd(Number(id)),
  guide_cmd_to_base: () => leaveBattleFor('base'),
  guide_cmd_to_mainLine: () => leaveBattleFor('main'),
  battle_pause: () => BattleData.pause(),
  battle_play: () => BattleData.resume(),
};

/** For steps that show something. */
export const SHOWN_STEP: Commands = { ...shared, 'close://': (screen) => findScreen(screen)?.destroy() };

export const CHECK_STEP: Commands = { reconnect_battle_: (scene) => resumeBattle(Number.parseInt(scene, 10)) };

export function runCommand(commands: Commands, row: GuideRow): void {
  const cmd = String(row.cmd ?? '').trim();
  const prefix = Object.keys(commands).find((known) => cmd.startsWith(known));
  if (!prefix) return;
  logger.log('guide', `step ${row.id}: ${cmd}`);
  commands[prefix](cmd.slice(prefix.length).trim(), row);
}

/** Features that guides have opened; the player record has them once the server has told of it. */
const unlocks = ofPlayer({ ids: new Set<number>() });

/** Opens a feature to the player, whatever its condition says. */
export function guideUnlockCmd(id: number): void {
  unlocks.ids.add(id);
  sendUnlocks();
}

function sendUnlocks(): void {
  const known = Object.values(Invoke.userData.getUserInfo().clientData?.guideUnlockData ?? {}).map(Number);
  const all = new Set([...known, ...unlocks.ids]);
  if (all.size > known.length) setClientData('guideUnlockData', [...all]);
}

function leaveBattleFor(view: string): void {
  Invoke.Event.emit(EventKeyEnum.switch_main, view);
  Invoke.Event.emit(EventKeyEnum.battleMain_destroy);
}

function boardPilot([pilotId, heroId]: readonly number[]): void {
  const hero = Invoke.heroData.getDatas(true).find(({ id, pilotIdAlias }) => id === heroId && !pilotIdAlias);
  const pilot = Invoke.pilotData.getDatas(true).find(({ id, heroIdAlias }) => id === pilotId && !heroIdAlias);
  if (hero && pilot) pilotHelper.entryHero({ heroIdAlias: hero.idAlias, pilotIdAlias: pilot.idAlias });
  else logger.warn('guide', `no free unit ${heroId} or no free pilot ${pilotId}`);
}

function resumeBattle(scene: number): void {
  if (Number.isNaN(scene)) return;
  const resume = () => void BattlingDataMgr.checkBackBattling(scene);
  if (scene === BATTLE_SCENE.PVE_BATTLE) openWanted('mainScene/prefabs/pvePrefab/pvePrefab', 'TopFullScreen', resume);
  else resume();
}

// The line may have been lost on the way.
EventManager.Event.on(EventKeyEnum.login_succ, sendUnlocks);
