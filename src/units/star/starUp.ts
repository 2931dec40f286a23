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

const RARE = 6;

const inWords = (unit: HeroRecord): string => `<LAN>${Invoke.Card.GetNameById(unit.id)}</LAN> Lv.${levelOf(unit)}`;

/** Whether the unit may rise and the player has the items that its next star takes; else the player reads what lacks. */
export function canPayStar(unit: HeroRecord): boolean {
  const reason = cardHelper.whyNoStar(unit);
  if (reason) TooltipText.i18nShow(...reason);
  return !reason && !itemInfoPrefab.checkCountShow(cardHelper.GetHeroStarNeed(unit.id, unit.star).need3);
}

/** Raises the unit; asks before others are used up that the player would miss, and before a rare one is for another. */
export function raiseStar(
  unit: HeroRecord,
  [cost1, cost2]: readonly [readonly StarUpPick[], readonly StarUpPick[]],
  done: () => void,
): void {
  const go = (): void => cardHelper.heroUpStar(unit.idAlias, cost1, cost2, done);
  const used = [...cost1, ...cost2].flatMap(
    (pick) => (isUnitPick(pick) && Invoke.heroData.getDataByIdAlias(pick, true)) || [],
  );
  const missed = used.filter(wouldBeMissed);
  const isRare = ({ id }: HeroRecord): boolean => id !== unit.id && Invoke.Card.GetRarityById(id) >= RARE;
  // Nobody gets past a modal question, to lock one of them and agree afterwards.
  const ask = (question: ConfirmParam): void => tipsPrefab.show({ ...question, isModal: true });
  const goOn = (): void => {
    if (used.some(isRare)) ask({ strTip: '6_varkons_10010', cbClickR: go });
    else go();
  };
  if (missed.length > 0)
    ask({ strTip: 'varkon_usesUp', strTipParams: [missed.map(inWords).join('\n')], cbClickR: goOn });
  else goOn();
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
