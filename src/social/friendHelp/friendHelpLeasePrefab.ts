import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, ScrollEvent } from '@/engine';
import { userHeroInfo } from '@/hero/info/userHeroInfo';
import { ask } from '@/net/ask';
import '@/player/bag/itemIconPrefab';
import { DizaView } from '@/ui/DizaView';
import { PopupView } from '@/ui/Popup';
import { TooltipText } from '@/ui/TooltipText';
import { friendHelpData } from './friendHelpData';
import type { RentUnitRecord } from './friendHelpHeroData';
import { friendHelpNet } from './friendHelpNet';

/** So many owners' names are asked for at once. */
const BATCH = 10;

type Names = Map<number, string>;

/** Everybody who offers a unit of one kind. */
@component('friendHelpLeasePrefab')
export class friendHelpLeasePrefab extends PopupView<{ heroId: number }> {
  private readonly names: Names = new Map();
  private readonly asked = new Set<number>();

  start(): void {
    const { _scrollview } = this.$ui;
    _scrollview.$ScrollViewE.initScrollview([], 'friendHelpLeaseItemPrefab');
    _scrollview.on(ScrollEvent.BounceBottom, this.askNames, this);
    Invoke.Event.on(EventKeyEnum.Friend_Help, this.updateUI, this);
    super.start();
  }

  private get units(): RentUnitRecord[] {
    return friendHelpData.getMainHeroList(this.data!.heroId);
  }

  protected show(): void {
    const { _txtLeaseNum, _scrollview } = this.$ui;
    _txtLeaseNum.$Label.string = `${friendHelpData.getLeaseNum()}/${friendHelpData.getLeaseLimitNum()}`;
    _scrollview.$ScrollViewE.setScrollviewDatas(this.units, this.names);
    if (this.asked.size === 0) this.askNames();
  }

  /** The next owners; the list asks for more at its end. */
  private askNames(): void {
    const owners = new Set(this.units.flatMap(({ userId }) => userId || []));
    const userIdArr = [...owners].filter((userId) => !this.asked.has(userId)).slice(0, BATCH);
    if (userIdArr.length === 0) return;
    for (const userId of userIdArr) this.asked.add(userId);
    const request = 'game.currencyHandler.getUserBaseDataList';
    ask<{ userBaseDataArr: { userId: number; nickname: string }[] }>(request, { userIdArr }, ({ userBaseDataArr }) => {
      for (const { userId, nickname } of userBaseDataArr) this.names.set(userId, nickname);
      if (this.isValid) this.updateUI();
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
