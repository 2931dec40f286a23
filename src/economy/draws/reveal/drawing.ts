import { getItems } from '@/bag/getItems';
import { type ItemAmount, joinEqual } from '@/bag/ItemAmount';
import { ItemType } from '@/bag/itemKinds';
import { eventOf } from '@/core/EventKeyEnum';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { buildHelper } from '@/economy/draws/buildHelper';
import { type Draw, DrawKind, type DrawnEntry, type DrawOrder } from '@/economy/draws/drawTypes';
import type { Component, Node } from '@/engine';
import { pilotHelper } from '@/fleet/pilot/pilotHelper';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';

/*
 * A draw passes through up to three screens: the animation, the reveal of its special units, one by one, and the cards
 * of all that was drawn. The last one can ask for the same again.
 */

const FOLDER = 'mainScene/prefabs/buildPrefab/';
const ANIMATION = `${FOLDER}buildCardVideoPrefab`;
const REVEAL = `${FOLDER}buildDrawCardPrefab`;
const CARD_SCREEN = 'buildCardPrefab';
const CARDS = FOLDER + CARD_SCREEN;
const LEGENDARY = 5;
const NOTHING = '4_wish108';

interface AnimationScreen extends Component {
  setData(draw: Draw): void;
}
interface RevealScreen extends Component {
  setData(units: readonly DrawnEntry[], context?: Draw | null, closed?: () => void): void;
}
interface CardScreen extends Component {
  init(draw: Draw): void;
}

export const typeOf = (id: number): ItemType | null =>
  Invoke.Config.getRowAttr('item', 'id', id, 'itemType', true, true) as ItemType | null;

const reachedStars = (): Draw['heroStarMap'] => Invoke.userData.getUserInfo().heroStarMap ?? {};

/**
 * Those of which the player sees more than a card: the legendary ones, and elite units that are new. The server enters
 * what was drawn before it answers, so a draw is judged by what was `reached` before it.
 */
export function specialUnits(rewards: readonly DrawnEntry[], reached = reachedStars()): DrawnEntry[] {
  const isSpecial = ({ id }: DrawnEntry): boolean => {
    const type = typeOf(id);
    if (type === ItemType.relic) return (pilotHelper.getPilotDataById(id)?.quality ?? 0) >= LEGENDARY;
    if (type !== ItemType.unit) return false;
    const star = Invoke.Card.GetStarById(id);
    return star >= LEGENDARY || (star === LEGENDARY - 1 && !(id in reached));
  };
  return joinEqual(rewards)
    .filter(isSpecial)
    .sort((a, b) => a.id - b.id);
}

export function openReveal(
  units: readonly DrawnEntry[],
  context?: Draw | null,
  closed?: () => void,
  opened?: () => void,
): void {
  openOn(
    REVEAL,
    (node) => node.getComponent<RevealScreen>('buildDrawCardPrefab')!.setData(units, context, closed),
    opened,
    () => {
      if (context) openCards(context, opened);
      else {
        opened?.();
        closed?.();
      }
    },
  );
}

export function openCards(draw: Draw, opened?: () => void): void {
  openOn(
    CARDS,
    (node) => node.getComponent<CardScreen>(CARD_SCREEN)!.init(draw),
    opened,
    () => {
      opened?.();
      // The tutorial waits for the cards.
      Invoke.Event.emit(eventOf.openUIComplete(CARD_SCREEN));
      const cbClick = () => Invoke.Event.emit(eventOf.closeUI(CARD_SCREEN));
      getItems.show({ getItemList: [...draw.rewards, ...(draw.extra ?? [])], cbClick });
    },
  );
}

/** Shows the special units of a draw and then its cards; `opened` runs as soon as the first of these screens is there. */
export function showDrawn(draw: Draw, opened?: () => void): void {
  const units = specialUnits(draw.rewards, draw.heroStarMap);
  if (units.length > 0) openReveal(units, draw, undefined, opened);
  else openCards(draw, opened);
}

/** The same after the animation, unless the player has chosen to skip it. */
export function showDraw(draw: Draw): void {
  if (draw.rewards.length === 0) TooltipText.i18nShow(NOTHING);
  else if (skipsAnimation()) showDrawn(draw);
  else
    openOn(
      ANIMATION,
      (node) => node.getComponent<AnimationScreen>('buildCardVideoPrefab')!.setData(draw),
      undefined,
      () => showDrawn(draw),
    );
}

/** The screen before this one waits for it: whatever `failed` shows instead has to let it go, too. */
function openOn(path: string, given: (node: Node) => void, opened: (() => void) | undefined, failed: () => void): void {
  const show = (node: Node): void => {
    given(node);
    opened?.();
  };
  LoaderManager.getInstance().loadPrefab(path, 'TopFullScreen', show, failed);
}

/** Asks the server for the draw; the units are those from before it. Only a success calls `done`. */
export function requestDraw({ obj, args, type }: DrawOrder, done: (draw: Draw) => void, failed?: () => void): void {
  const heroDatas = Invoke.heroData.getDatas();
  const heroStarMap = { ...reachedStars() };
  const drawn = (rewards: readonly DrawnEntry[] = [], extra?: readonly ItemAmount[]) =>
    done({ obj, args, rewards, heroDatas, heroStarMap, type, extra });
  if (!type) {
    buildHelper.operation(args, ({ result }) => drawn(result.rewards), failed);
    return;
  }
  const activityId = obj.activityId!;
  const kind =
    type === DrawKind.limitActivity ? ActivityType.limitBuild : ActivityHelper.getActivityInfoById(activityId)?.type;
  // Without its activity the pool has closed; the server then says so.
  ActivityHelper.ActivityHelper_sendMsg(
    kind ?? ActivityType.wishBuild,
    { activityId, num: args.num },
    ({ result }) => drawn(result.rewards, result.rewards2),
    failed,
  );
}

const skipKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_build`;
export const skipsAnimation = (): boolean => StorageEx.getBoolean(skipKey()) ?? false;
export const setSkipsAnimation = (skips: boolean): void => void StorageEx.set(skipKey(), skips);
