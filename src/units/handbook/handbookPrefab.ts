/*
 * Lists the collectable units with the bonuses they add together and the rewards for the total
 * points. The filter popup sends its choice back as a message, and the list is then rebuilt from
 * it. Level-ups and claimed rewards come in as events of their own and redraw just the part they
 * touch.
 */
import { uniqBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/attrLine';
import { UnlockManager } from '@/player/UnlockManager';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { hear } from '@/units/unitNews';
import { getCollectionLvAttrAdded } from '../bonuses/atlas';
import { collectionPoints, sortCollection } from './collection';
import type { PointReward } from './handbookCollectItemPrefab';
import './handbookItem';
import { claimedPoints } from './handbookHelper';
import type { handbookScreenPrefab } from './handbookScreenPrefab';

/** What the list shows; empty lists let everything pass. */
export interface CollectionFilter {
  selectRace: readonly number[];
  selectJob: readonly number[];
  selecttHarmType: readonly number[];
  /** Only units that the player has met. */
  selectIsHave: boolean;
}

/**
 * Not to be altered in place: every new collection screen starts with this same object as its
 * filter.
 */
export const EVERYTHING: CollectionFilter = { selectRace: [], selectJob: [], selecttHarmType: [], selectIsHave: false };

const FILTER = 'mainScene/prefabs/handbookPrefab/handbookScreenPrefab';
/** What the levels of the collection add to all units. */
const BONUSES = { atk: 'addAtk', def: 'addDef', hp_max: 'addHp' };
/** So many rewards are in sight. */
const IN_SIGHT = 3;

/** The units of the collection that pass the filter, in their order. */
export function listCollection({ selectRace, selectJob, selecttHarmType, selectIsHave }: CollectionFilter): number[] {
  const { Card, handbookData, Config } = Invoke;
  // With races 1 and 3 chosen, a unit of race 3 passes and one of race 2 does not. A unit has to
  // pass all the lists, but needs only one match in each.
  const passes = (chosen: readonly number[], own: number): boolean => !chosen.length || chosen.includes(own);
  // The table can hold several rows for a unit, one per level, so the first stands for the unit
  // and its system_unlock decides whether it is listed.
  const units = uniqBy(Config.getRowInfos('heroalbum'), ({ hero_id }) => hero_id).filter(
    ({ hero_id: id, system_unlock }) =>
      (!system_unlock || UnlockManager.getInstance().isUnlockByCfgId(system_unlock)) &&
      passes(selectRace, Card.GetRaceById(id)) &&
      passes(selectJob, Card.GetJobById(id)) &&
      passes(selecttHarmType, Card.GetHarmTypeById(id)) &&
      (!selectIsHave || handbookData.getHandBookState(id) !== 0),
  );
  return sortCollection(units.map(({ hero_id }) => hero_id));
}

/** All units that can be collected, with their levels, and the rewards for the points of all. */
@component('handbookPrefab')
export class handbookPrefab extends FullScreen {
  /**
   * Kept so that a full redraw holds on to the choice and the filter popup opens with it.
   */
  private filter = EVERYTHING;
  private rewards: readonly PointReward[] = [];

  start(): void {
    // Each reward also learns where the stretch before it begins: thresholds 10, 30 and 60 give
    // the starts 0, 10 and 30. This needs the rows in ascending order. Of several reward items
    // only the first is shown.
    this.rewards = Invoke.Config.getRowInfos('heroIndexReward').map(({ id, lev_exp, reward }, i, rows) => ({
      id,
      lev_exp,
      lastLev_exp: rows[i - 1]?.lev_exp ?? 0,
      reward: reward[0],
    }));
    hear(EventKeyEnum.HANDBOOKPREFAB, this, {
      updateHandBookScollView: (filter: CollectionFilter) => this.getHeroEmbattleData(filter),
    });
    Invoke.Event.on(EventKeyEnum.HANDBOOK_REWARD, () => this.initReward(), this);
    // Renews the bonuses and the total only. The cells redraw themselves on the same event, and
    // the list keeps its order until it is next rebuilt.
    Invoke.Event.on(EventKeyEnum.HANDBOOK_LEVUP, this.initAttribute, this);
    this.updateUI();
    const claimed = claimedPoints().length;
    // Runs after updateUI() because the list needs its entries before it can scroll. With 5
    // rewards claimed it goes to index 4, the last claimed one if they were taken in order; with 3
    // or fewer it stays at the start.
    if (claimed > IN_SIGHT) this.$ui._scrollviewPoint.$ScrollViewE.scrollToIndex(claimed - 1);
  }

  protected updateUI(): void {
    this.initAttribute();
    this.getHeroEmbattleData(this.filter);
    this.initReward();
  }

  private initAttribute(): void {
    const added = getCollectionLvAttrAdded();
    for (const [i, [name, bonus]] of Object.entries(BONUSES).entries()) {
      this.$ui[`_handbookAtrributePrefab${i}`].$attrLine.setData({ name, value: added[bonus] ?? 0, sign: '+' });
    }
    this.$ui._collectLabel.$Label.string = `${collectionPoints()}`;
  }

  private getHeroEmbattleData(filter: CollectionFilter): void {
    this.filter = filter;
    const { $ScrollViewE } = this.$ui._scrollview;
    const units = listCollection(filter);
    $ScrollViewE.setDatas(units);
    $ScrollViewE.refreshScrollview();
    this.$ui._labEmpty.active = units.length === 0;
  }

  private initReward(): void {
    // The points go in beside the rewards as the value that all the cells share.
    this.$ui._scrollviewPoint.$ScrollViewE.setScrollviewDatas(this.rewards, collectionPoints());
  }

  _onBtnScreenTouchEnd(): void {
    openScreen<handbookScreenPrefab>(FILTER, 'Canvas', this.filter);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'handbook_collection', isI18nTitle: true, strText: 'handbook_help', isI18nText: true });
  }
}
