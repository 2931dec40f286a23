import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { component, ScrollEvent } from '@/engine';
import { ask } from '@/net/ask';
import { playerName } from '@/player/playerName';
import { userHeroInfo } from '@/units/info/userHeroInfo';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';
import { friendHelpData } from '@/units/data/friendHelpData';
import type { RentUnitRecord } from '@/units/data/friendHelpHeroData';
import { friendHelpNet } from './friendHelpNet';

/** So many owners' names are asked for at once. */
const BATCH = 10;

type Names = Map<number, string>;

/** Everybody who offers a unit of one kind. */
@component('friendHelpLeasePrefab')
export class friendHelpLeasePrefab extends PopupView<{ heroId: number }> {
  private readonly names: Names = new Map();
  /** Also those without a name. */
  private readonly known = new Set<number>();

  start(): void {
    const { _scrollview } = this.$ui;
    _scrollview.on(ScrollEvent.BounceBottom, this.askNames, this);
    Invoke.Event.on(EventKeyEnum.Friend_Help, this.updateUI, this);
    super.start();
  }

  private get units(): RentUnitRecord[] {
    return friendHelpData.getMainHeroList(this.data!.heroId);
  }

  protected show(): void {
    this.$ui._txtLeaseNum.$Label.string = `${friendHelpData.getLeaseNum()}/${friendHelpData.getLeaseLimitNum()}`;
    this.showUnits();
    this.askNames();
  }

  private showUnits(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.units, this.names);
  }

  /** The next owners; the list asks for more at its end. */
  private askNames(): void {
    const owners = new Set(this.units.flatMap(({ userId }) => userId || []));
    const userIdArr = [...owners].filter((userId) => !this.known.has(userId)).slice(0, BATCH);
    if (userIdArr.length === 0) return;
    const request = 'game.currencyHandler.getUserBaseDataList';
    type Names = { userBaseDataArr?: { userId: number; nickname: Written }[] };
    ask<Names>(request, { userIdArr }, ({ userBaseDataArr = [] }) => {
      for (const userId of userIdArr) this.known.add(userId);
      for (const { userId, nickname } of userBaseDataArr) this.names.set(userId, playerName(nickname));
      if (this.isValid) this.showUnits();
    });
  }
}

/** A friend's unit that can be rented. */
@component('friendHelpLeaseItemPrefab')
export class friendHelpLeaseItemPrefab extends DizaView<RentUnitRecord, Names> {
  protected show(unit: RentUnitRecord): void {
    const { $ui } = this;
    const isRented = friendHelpData.isLeasedByIdAlias(unit.userId, unit.heroIdAlias);
    $ui._itemIconPrefab.$itemIconPrefab.setData(friendHelpData.formatDataForItemIconPrefab(unit));
    $ui._txtCombat.$Label.string = `${unit.combat}`;
    $ui._txtName.$Label.string = this.other?.get(unit.userId) ?? '';
    $ui._txtNum.$Label.string = `${unit.count ?? 0}/${friendHelpData.heroDailyLeaseNum()}`;
    $ui._btnLease.active = !isRented;
    $ui._imgLeased.active = $ui._leaseTag.active = isRented;
  }

  _onBtnLeaseTouchEnd(): void {
    const { userId, heroIdAlias, count = 0 } = this.data!;
    const isFull = friendHelpData.getLeaseNum() >= friendHelpData.getLeaseLimitNum();
    if (isFull || count >= friendHelpData.heroDailyLeaseNum()) TooltipText.i18nShow('9_friendhelp_21');
    else friendHelpNet.selectRentHero(userId, heroIdAlias);
  }

  _onBtnHeroDetailTouchEnd(): void {
    const unit = this.data!;
    userHeroInfo.openUserHeroInfo(unit.userId, unit.heroIdAlias, { ...unit, id: unit.heroId });
  }
}
