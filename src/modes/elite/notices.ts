import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Component, component } from '@/engine';
import { asName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import { openWanted } from '@/ui/screens/openScreen';
import { Popup, PopupView } from '@/ui/screens/Popup';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import type { EliteTab } from './pvpElite';
import { showPodium } from './pvpElite123Item';
import { ELITE_SCREEN, pvpEliteHelper } from './pvpEliteHelper';
import type { EliteRank123, EliteResult } from './records';

type Championship = Component & { setSelectTab(tab: EliteTab): void };

function goTo(tab: EliteTab): void {
  openWanted(ELITE_SCREEN, 'TopFullScreen', (node) => node.getComponent<Championship>('pvpElite')!.setSelectTab(tab));
}

/** Invites to watch while matches are on. */
@component('pvpEliteStart')
export class pvpEliteStart extends Popup {
  start(): void {
    this.$ui._mask.click_sound = '';
    this.$ui._labRank.$i18nLabel.init('5_pvpEliteTip11', [`${pvpEliteHelper.getEnrollRank()}`]);
  }

  /** It stays until the player has decided. */
  _onMaskTouchEnd(): void {}

  _onBtnGoTouchEnd(): void {
    goTo('interact');
    this.node.destroy();
  }
}

/** Tells a player who doesn't take part what it takes, and offers the live room instead. */
@component('pvpEliteNotMatch')
export class pvpEliteNotMatch extends Popup {
  start(): void {
    this.$ui._labRank.$i18nLabel.init('5_pvpEliteTip11', [`${pvpEliteHelper.getEnrollRank()}`]);
  }

  /** The championship's screen lies beneath. */
  _onBtnGoTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.pvpEliteGoInteract);
    this.node.destroy();
  }
}

/** Announces the day's start, with what can be won. */
@component('pvpElitePreview')
export class pvpElitePreview extends Popup {
  start(): void {
    const start = pvpEliteHelper.getAcitvityDayStartTime();
    if (start !== null) {
      const moment = Invoke.userData.getServerMomentBy(start);
      const date = [moment.month() + 1, moment.date(), moment.format('HH:mm')];
      this.$ui._labStartTime.$i18nLabel.init('5_pvpEliteTip1', date);
    }
    const rewards = eliteConfig<{ id: number }>('pveElite_tipsReward', true);
    const shown = rewards.map(({ id }) => ({ id, isClickShowInfo: true }));
    this.$ui._scrollview.$ScrollViewE.initScrollview(shown, 'itemIconPrefab');
  }

  _onBtnGoTouchEnd(): void {
    goTo('hall');
    this.node.destroy();
  }
}

/** How the player did in the last season. */
@component('pvpEliteEnd')
export class pvpEliteEnd extends PopupView<EliteResult> {
  protected show({ rank = 0, matchCount = 0, winCount = 0, coin = 0 }: EliteResult): void {
    const { _labRank, _labMatchCount, _labMatchWinCount, _labGetCoin, _labGetUser } = this.$ui;
    _labRank.$Label.string = `${rank}`;
    _labMatchCount.$Label.string = `${matchCount}`;
    _labMatchWinCount.$Label.string = `${winCount}`;
    _labGetCoin.$Label.string = `${coin}`;
    _labGetUser.$i18nLabel.init('5_pvpEliteTip9', [asName(Invoke.userData.getUserInfo().nickname)]);
  }
}

/** Who was best in the last season. */
@component('pvpEliteRank123')
export class pvpEliteRank123 extends PopupView<EliteRank123> {
  protected show(result: EliteRank123): void {
    showPodium(this.$ui._layoutRank123, result);
  }

  _onBtnGoTouchEnd(): void {
    goTo('schedule');
    this.node.destroy();
  }
}
