import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { battleModes } from '@/battle/battleModes';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { lineUpModes } from '@/formation/lineUpModes';
import { askOr } from '@/net/ask';
import { onPlayerSwitch } from '@/net/loginData';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import type { UserInfo } from '@/player/userInfo';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import type { Arena } from './Arena';

const TICK = 1000;

/** What an arena does without being looked at: its battles, its red dots, and the news of a new dan level. */
export function attend(arena: Arena, upgrade: string, needsTicket: boolean): void {
  const { kind } = arena;
  const { handler, folder, scene } = kind;
  battleModes[scene] = {
    start: (_param, failed) => askOr(`game.${handler}.challenge`, {}, undefined, failed),
    end: ({ mapId }, settled, failed) => {
      askOr<object>(`game.${handler}.challengeSettlement`, { mapId }, ({ result }) => settled(result ?? {}), failed);
    },
    back: (_place, _settlement, done) => openWanted(folder + folder.split('/').at(-2), 'TopFullScreen', done),
  };
  const timeOfOthers = lineUpModes.getLeaveTimeMatchUser;
  lineUpModes.getLeaveTimeMatchUser = (at) => (at === scene ? arena.getLeaveTimeMatchUser() : timeOfOthers(at));

  countReds(arena, needsTicket);
  tellUpgrades(arena, () => openScreen(folder + upgrade, 'Canvas'));
}

function countReds(arena: Arena, needsTicket: boolean): void {
  const { kind } = arena;
  const [match, dan, day] = kind.reds;
  const whenOpen = (isDue: () => boolean) => () => {
    return Number(UnlockManager.getInstance().isUnlockByCfgId(kind.unlock) && isDue());
  };
  const isDue = ({ isAchieve, reward }: { isAchieve: boolean; reward: readonly unknown[] }) =>
    isAchieve && reward.length > 0;
  ReminderProxy.registerCommand(
    match,
    // Who was matched is paid for.
    whenOpen(() => arena.isRunning() && (!needsTicket || arena.getTickets() > 0 || arena.isExistMatchUser())),
  );
  ReminderProxy.registerCommand(
    dan,
    whenOpen(() => arena.getDanRewards().some(isDue)),
  );
  ReminderProxy.registerCommand(
    day,
    whenOpen(() => arena.getDayRewards().some(isDue)),
  );
  recountWith(kind.record, ...kind.reds);
  recountWhenDue(null, () => Object.values(arena.getTimeInfo()), match);
}

/** A new dan level is told of once no battle is in the way. */
function tellUpgrades(arena: Arena, open: () => void): void {
  let levelBefore = 0;
  let timer: ReturnType<typeof setInterval> | undefined;
  const stop = (): void => clearInterval(timer);
  const isNewLevel = (delta: Partial<UserInfo>): boolean => delta[arena.kind.record]?.danLevel !== undefined;
  EventManager.Event.on(EventKeyEnum.change_userDataBefore, (delta) => {
    if (isNewLevel(delta)) levelBefore = arena.getLevel();
  });
  EventManager.Event.on(EventKeyEnum.change_userData, (delta) => {
    if (!isNewLevel(delta) || arena.getLevel() <= Math.max(1, levelBefore)) return;
    stop();
    timer = setInterval(() => {
      if (BattleStateMgr.isPlayingBattle() || BattleStateMgr.isShowEndInterface()) return;
      stop();
      open();
    }, TICK);
  });
  onPlayerSwitch(stop);
}
