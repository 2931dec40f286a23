import { DIAMOND, GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { collectHelper } from './collectHelper';
import { COLLECT_DRAWS, SCORE_KINDS } from './collectTables';
import type { collectRoom } from './room/collectRoom';

const COLLECT = 'mainScene/prefabs/collect/';
export const ROOMS = [1, 2, 3];

/** The home of the collection: its rooms, its scores, the club and the draws. */
@component('collect')
export class collect extends FullScreen {
  start(): void {
    const { _itemNumGold, _itemNumDiamond, _btnClub } = this.$ui;
    _itemNumGold.$itemNum.setData({ id: GOLD });
    _itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    _btnClub.$Reminder.refreshReminder(Red.collectClubUp);
    for (const [i, room] of nodes(this.$ui, '_room', ROOMS.length, 1).entries())
      room.$Reminder.refreshReminder(Red.collectType, ROOMS[i]);
    onUserChange(this, ['collectData'], this.updateUI);
    Invoke.Event.on(EventKeyEnum.change_collect, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    const scores = collectHelper.statisticsScore();
    for (const kind of SCORE_KINDS) this.$ui[`_lab_${kind}`].$Label.string = `${scores[kind]}`;
    this.$ui._labClub.$Label.string = `Lv.${collectHelper.getClubLvSum()}`;
  }

  private enter(type: number): void {
    openScreen<collectRoom>(`${COLLECT}collectRoom/collectRoom`, 'TopFullScreen', { type });
  }

  _onRoom1TouchEnd(): void {
    this.enter(1);
  }

  _onRoom2TouchEnd(): void {
    this.enter(2);
  }

  _onRoom3TouchEnd(): void {
    this.enter(3);
  }

  _onBtnClubTouchEnd(): void {
    openScreen(`${COLLECT}collectClub/collectClub`, 'Canvas');
  }

  _onBtnAttrTouchEnd(): void {
    openScreen(`${COLLECT}collectAddAttr`, 'Canvas');
  }

  _onBtnDrawTouchEnd(): void {
    if (UnlockManager.getInstance().isUnlockOrTip(COLLECT_DRAWS))
      openScreen(`${COLLECT}collectBuild/collectBuild`, 'TopFullScreen');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: '5_collect_49', isI18nText: true });
  }
}
