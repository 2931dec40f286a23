import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Help } from '@/ui/overlays/Help';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { friendHelpData } from '@/units/data/friendHelpData';
import type { RentUnitRecord } from '@/units/data/friendHelpHeroData';
import type { friendHelpLeasePrefab } from './friendHelpLeasePrefab';
import { friendHelpMgr } from './friendHelpMgr';
import { friendHelpNet } from './friendHelpNet';

const FOLDER = 'mainScene/prefabs/friendHelpPrefab/';
const OFFERS = [1, 2, 3];

/** The units that friends offer, and those that the player offers to them. */
@component('friendHelpPrefab')
export class friendHelpPrefab extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.Friend_Help, this.updateUI, this);
    this.refreshByEnter();
    friendHelpMgr.promptRecord();
  }

  refreshByEnter(): void {
    askUntilKnown(this, (answered) => friendHelpNet.enter(() => answered() && this.updateUI()));
  }

  private updateUI(): void {
    const { $ui } = this;
    const offered = friendHelpData.getMainHeroList();
    $ui._none.active = offered.length === 0;
    $ui._scrollview.$ScrollViewE.setScrollviewDatas(offered);
    for (const place of OFFERS) {
      const unit = friendHelpData.getLeaseHeroByIndex(place - 1);
      const icon = $ui[`_leaseItem${place}`].getChildByName('itemIconPrefab')!;
      icon.active = unit !== null;
      if (unit) icon.$itemIconPrefab.setData(friendHelpData.formatDataForItemIconPrefab(unit));
    }
    $ui._toggle.$Toggle.isChecked = friendHelpData.isAutoLease() === 1;
  }

  _onToggleTouchEnd(): void {
    // The tap has flipped the tick, whatever the server says.
    friendHelpNet.autoRent(friendHelpData.isAutoLease() ? 0 : 1, () => this.isValid && this.updateUI());
  }

  _onLeaseItem1TouchEnd(): void {
    this.offer(0);
  }

  _onLeaseItem2TouchEnd(): void {
    this.offer(1);
  }

  _onLeaseItem3TouchEnd(): void {
    this.offer(2);
  }

  /** An offer can't be taken back. */
  private offer(index: number): void {
    if (!friendHelpData.getLeaseHeroByIndex(index)) openScreen(`${FOLDER}friendHelpSelectPrefab`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    const strText = 'friendHelpTips';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }

  _onBtnLookTouchEnd(): void {
    openScreen(`${FOLDER}friendHelpCountPrefab`, 'Canvas');
  }
}

/** A friend's unit; a tap shows everybody who offers such a one. */
@component('friendHelpItemPrefab')
export class friendHelpItemPrefab extends DizaView<RentUnitRecord> {
  protected show(unit: RentUnitRecord): void {
    const { _itemIconPrefab, _leaseTag } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData(friendHelpData.formatDataForItemIconPrefab(unit));
    _leaseTag.active = friendHelpData.isLeasedByIdAlias(unit.userId, unit.heroIdAlias);
  }

  _onTouchEnd(): void {
    openScreen<friendHelpLeasePrefab>(`${FOLDER}friendHelpLeasePrefab`, 'Canvas', { heroId: this.data!.heroId });
  }
}
