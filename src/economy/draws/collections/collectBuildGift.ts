import { sortBy } from 'es-toolkit';
import { DIAMOND } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { FullScreen } from '@/ui/screens/FullScreen';
import { countdown } from '@/ui/widgets/countdown';
import { collectBuildHelper, PackType } from './collectBuildHelper';
import './collectBuildGiftItem';

const TIME = ['5_collectBuild_13', '5_collectBuild_14', '5_collectBuild_15'] as const;

/** The packs beside the draws of the collection. */
@component('collectBuildGift')
export class collectBuildGift extends FullScreen {
  private kind = PackType.fixed;

  start(): void {
    const { _tab1, _tab2, _itemNum } = this.$ui;
    _tab1.$Reminder.refreshReminder(Red.collectBuildGiftFixed);
    _tab2.$Reminder.refreshReminder(Red.collectBuildGiftTheme);
    _tab1.$Toggle.isChecked = true;
    _itemNum.$itemNum.setData({ id: DIAMOND });
    onUserChange(this, ['collectData'], this.updateUI);
    Invoke.Event.on(EventKeyEnum.expeditionThemeChange, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const { _tab1, _tab2 } = this.$ui;
    _tab2.active = collectBuildHelper.getThemePackGroup() !== null;
    if (!_tab2.active) {
      this.kind = PackType.fixed;
      _tab1.$Toggle.isChecked = true;
    }
    const isSoldOut = (pack: Parameters<typeof collectBuildHelper.getPacksLeft>[0]): boolean =>
      collectBuildHelper.getPacksLeft(pack) <= 0;
    const packs = sortBy(collectBuildHelper.getPacks(this.kind), [isSoldOut, 'sort']);
    this.$ui._packs.$ScrollViewE.setScrollviewDatas(packs);
    const isFixed = this.kind === PackType.fixed;
    const left = isFixed ? collectBuildHelper.getFixedRaffleLeaveTime() : collectBuildHelper.getThemeRaffleLeaveTime();
    countdown(this.$ui._labTime, Invoke.userData.getServerTime() + left, { keys: TIME });
  }

  private choose(kind: PackType): void {
    if (kind === this.kind) return;
    this.kind = kind;
    this.updateUI();
    this.$ui._packs.$ScrollViewE.refreshScrollview();
  }

  _onTab1TouchEnd(): void {
    this.choose(PackType.fixed);
  }

  _onTab2TouchEnd(): void {
    this.choose(PackType.theme);
  }
}
