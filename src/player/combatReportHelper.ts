import { debounce, isEqual } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import './userData';

const ROUTE = 'game.attrHandler.updateUserCombat';
/** Units are reckoned anew in bursts. */
const REST = 1000;

type Report = ReturnType<typeof currentCombat>;

/** What the server was told last. */
const told = ofPlayer<{ report?: Report }>({});

const currentCombat = () => ({
  combat: Invoke.userData.getPlayerTotalCombat(),
  campCombatMap: Invoke.userData.getCampCombatMapHeros(),
  heroHighestCombat: Invoke.userData.getHeroHighestCombat(),
});

/** Tells the server how strong the player is, unless it knows; `force` tells it anyway. */
export function sendTotalCombat(force = false, callback?: (reply?: RouteResponse) => void): void {
  if (force) told.report = undefined;
  const report = currentCombat();
  if (isEqual(report, told.report)) {
    callback?.();
    return;
  }
  const heroAliasArr = Invoke.userData.getPlayerTotalHeros().map((hero) => hero.idAlias);
  const keep = (reply: RouteResponse) => {
    if (reply.code !== 200) return;
    told.report = report;
    callback?.(reply);
  };
  // The player did nothing that he would wait for.
  connectorHelper.request(ROUTE, { heroAliasArr, ...report }, keep, true);
}

const follow = debounce(() => {
  if (!connectorHelper.bLogin) return;
  const { combat } = told.report ?? {};
  if (combat !== Invoke.userData.getPlayerTotalCombat()) EventManager.Event.emit(EventKeyEnum.UPDATEPLAYERTOTALCOMBAT);
  sendTotalCombat();
}, REST);

EventManager.Event.on(EventKeyEnum.UPDATEALLHEROATTR, follow);
EventManager.Event.on(EventKeyEnum.UPDATESINGLEHEROATTR, follow);
