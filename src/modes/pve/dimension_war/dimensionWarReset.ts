/*
 * Shows the panel of two related activities and leads from there to the map. The items are listed
 * once at the start, while show picks the title picture and the double mark by the activity's type
 * and starts the time left.
 */
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { type ActivityInfo, ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import '@/core/i18nSprite';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/screens/openScreen';

type Kind = ActivityType.dimensionWarReset | ActivityType.dimensionWarDoubleRewards;

const FEATURE = 107;
const MAP = 'mainScene/prefabs/pveDimensionWar/pveDimensionWar1';
/** What there is to win on the way. */
const ITEMS = [29905, 10020, 25, 2, 3, 4];
const TITLES = 'avtivity/dimensionWarReset/';

/** Invites into the dimension war while its map begins anew, or brings twice as much. */
@component('dimensionWarReset')
export class dimensionWarReset extends ActivityPanel<Kind> {
  start(): void {
    // The entries carry no amounts, only ids that show their details when tapped.
    const items = ITEMS.map((id) => ({ id, isClickShowInfo: true }));
    this.$ui._items.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
    super.start();
  }

  protected show({ type }: ActivityInfo<Kind>): void {
    const isDouble = type === ActivityType.dimensionWarDoubleRewards;
    this.$ui._text.$i18nSprite.string = `${TITLES}${isDouble ? 'txet1' : 'txet'}`;
    this.$ui._double.active = isDouble;
    this.showTimeLeft(this.$ui._timeCoutdown);
  }

  _onBtn_goTouchEnd(): void {
    // A locked feature ends the tap here.
    if (!UnlockManager.getInstance().isUnlockOrTip(FEATURE)) return;
    // The map opens only if checkBackBattling has no battle to go back to.
    if (!BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_RIFT)) openWanted(MAP, 'TopFullScreen');
  }
}
