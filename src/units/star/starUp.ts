import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { isUnitPick, type StarUpPick } from '@/units/growth/starUpPicks';
import '@/units/data/heroData';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { ConfirmParam } from '@/ui/screens/MessageBox';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { levelOf } from '@/units/data/heroGrowth';
import { wouldBeMissed } from '../growth/materials';
import type { card_star_success } from '../results/card_star_success';

const [RARE, MANY_STARS] = [6, 5];
/** More of them don't fit into a question. */
const MOST_NAMED = 12;

const inWords = (unit: HeroRecord): string => `<LAN>${Invoke.Card.GetNameById(unit.id)}</LAN> Lv.${levelOf(unit)}`;

/** Whether the unit may rise and the player has the items that its next star takes; else the player reads what lacks. */
export function canPayStar(unit: HeroRecord): boolean {
  const reason = cardHelper.whyNoStar(unit);
  if (reason) TooltipText.i18nShow(...reason);
  return !reason && !itemInfoPrefab.checkCountShow(cardHelper.GetHeroStarNeed(unit.id, unit.star).need3);
}

const unitsAmong = (picks: readonly StarUpPick[]): HeroRecord[] =>
  picks.flatMap((pick) => (isUnitPick(pick) && Invoke.heroData.getDataByIdAlias(pick, true)) || []);

/** Nobody gets past a modal question, to lock one of the units and agree afterwards. */
const ask = (question: ConfirmParam): void => tipsPrefab.show({ ...question, isModal: true });

const isRare = ({ id }: HeroRecord): boolean => Invoke.Card.GetRarityById(id) >= RARE;

/** The question before a unit is given up that is rare or has many stars; empty for others. */
export const warningOf = (unit: HeroRecord): string =>
  isRare(unit) ? '7_build_7' : unit.star >= MANY_STARS ? 'decompose_hero_tips' : '';

/** Asks before units are used up that the player would miss, the most developed first, and `others` with these names. */
export function askToUseUp(
  picks: readonly StarUpPick[],
  go: () => void,
  isMissed = wouldBeMissed,
  others: readonly string[] = [],
): void {
  const units = orderBy(unitsAmong(picks).filter(isMissed), [wouldBeMissed, levelOf, 'star'], ['desc']);
  const missed = [...others, ...units.map(inWords)];
  const names = missed.slice(0, MOST_NAMED);
  if (missed.length > names.length) names.push('…');
  if (names.length > 0) ask({ strTip: 'varkon_usesUp', strTipParams: [names.join('\n')], cbClickR: go });
  else go();
}

/** Raises the unit; asks before others are used up that the player would miss, and before a rare one is for another. */
export function raiseStar(
  unit: HeroRecord,
  [cost1, cost2]: readonly [readonly StarUpPick[], readonly StarUpPick[]],
  done: () => void,
): void {
  const picks = [...cost1, ...cost2];
  const go = (): void => cardHelper.heroUpStar(unit.idAlias, cost1, cost2, done);
  askToUseUp(picks, () => {
    if (unitsAmong(picks).some((one) => one.id !== unit.id && isRare(one)))
      ask({ strTip: '6_varkons_10010', cbClickR: go });
    else go();
  });
}

/** Shows what the unit has gained since `before`. */
export function celebrateStar(before: HeroRecord): void {
  const now = Invoke.heroData.getDataByIdAlias(before.idAlias);
  const growth = { heroInfo: before, property_old: before.attr ?? {}, property_new: now?.attr ?? {} };
  openScreen<card_star_success>('mainScene/prefabs/CardDetails/cardProperty/card_star_success', 'Canvas', growth);
}

/** There are not enough units; new ones can be recruited. */
export function offerRecruiting(): void {
  tipsPrefab.show({
    strTip: '6_varkon_10035',
    strBtnL: '6_varkon_10036',
    strBtnR: '6_varkon_10037',
    isModal: true,
    cbClickR: () => openWanted('mainScene/prefabs/buildPrefab/buildPrefab', 'TopFullScreen'),
  });
}
