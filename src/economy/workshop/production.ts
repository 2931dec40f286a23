import { Invoke } from '@/core/services';
import type { Component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupManager } from '@/ui/screens/PopupManager';
import type { workShopGetItems } from './workShopGetItems';
import { type Production, workshopHelper } from './workshopHelper';

type Request = (then: (reply: { result?: Production | null }) => void) => void;

const RESULT = 'mainScene/prefabs/workshop/workShopGetItems';
// What the new level opens is told once the player has seen what there was.
PopupManager.getInstance().holdWhileInFront(RESULT);

/** Shows what a collection or speed-up has brought, and how it has raised the player's level. */
export function produce(request: Request, isFromWorkshop: boolean, done?: () => void): void {
  const { level = 1, levelExp = 0 } = Invoke.userData.getUserInfo();
  request(({ result }) => {
    openScreen<workShopGetItems>(
      RESULT,
      'Canvas',
      result?.rewards ?? [],
      result?.levelUpRewards ?? [],
      level,
      levelExp,
      isFromWorkshop,
    );
    done?.();
  });
}

/** Has the workshop produce some hours at once, if the player can pay for it and may do so once more. */
export function speedUp(isFromWorkshop: boolean, done?: () => void): void {
  const cost = workshopHelper.getSpeedUpCost();
  const { num, quickenLimit } = workshopHelper.getWorkShopInfo();
  if (cost && Invoke.Bag.getPropertyCount(cost.id) < cost.num) TooltipText.i18nShow('speed_up_tips2');
  else if (num >= quickenLimit) TooltipText.i18nShow('speed_up_tips1');
  else produce(workshopHelper.quicken, isFromWorkshop, done);
}

/** Runs `act` whenever a further period can be collected: only the server tells what it brings. */
export function whenMoreGathers(screen: Component, act: () => void): void {
  let known = workshopHelper.getCumulativeResourcesCount();
  const look = (): void => {
    const periods = workshopHelper.getCumulativeResourcesCount();
    const isMore = periods > known;
    known = periods;
    if (isMore) act();
  };
  screen.schedule(look, 1);
}
