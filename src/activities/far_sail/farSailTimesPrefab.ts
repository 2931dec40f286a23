import { groupBy } from 'es-toolkit';
import { ClaimRow } from '@/bag/ClaimRow';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import { claimableFirst } from '@/timed/claims';
import { farSailHelper, SAIL } from './farSailHelper';
import type { SailTab, SailTabs } from './farSailTabPrefab';

type SailTimes = ReturnType<typeof farSailHelper.getSailNumConfig>[number];

/** What numbers of sails bring, round by round. */
@component('farSailTimesPrefab')
export class farSailTimesPrefab extends ActivityPopup<ActivityType.farSail> {
  private round = 0;

  protected show(): void {
    const rounds = groupBy(farSailHelper.getSailNumConfig(this.activityId), ({ round }) => round);
    const tabs = Object.values(rounds).map((rows): SailTab => {
      const best = rows.find(({ receive_type }) => receive_type === 1) ?? rows.at(-1)!;
      const name = `<LAN>${Invoke.Bag.GetNameById(best.reward[0].id)}</LAN>`;
      const isRed = rows.some(({ isAchieve }) => isAchieve);
      return { id: best.round, title: '11_activity190', params: [best.round, name], isRed };
    });
    // First the round in which something is still to come.
    this.round ||= Object.values(rounds).find((rows) => rows.some((row) => !row.isReceived))?.[0]?.round ?? 1;
    const choice: SailTabs = { chosen: this.round, choose: (round) => this.choose(round) };
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(tabs, choice);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(claimableFirst(rounds[this.round] ?? []), this.activityId);
  }

  private choose(round: number): void {
    this.round = round;
    this.updateUI();
  }
}

/** A number of sails. */
@component('farSailListItemPrefab')
export class farSailListItemPrefab extends ClaimRow<SailTimes> {
  protected show(row: SailTimes): void {
    const { _title, _btnReceive, _received, _ahead } = this.$ui;
    _title.$i18nLabel.init('11_activity191', [row.need]);
    const { drawNum = 0 } = farSailHelper.getState(this.other!);
    this.showTask({ ...row, num: Math.min(drawNum, row.need) }, [_btnReceive, _received, _ahead]);
  }

  _onBtnReceiveTouchEnd(): void {
    claim(this.other!, { mode: SAIL.claim, order: this.data!.order }, () => {
      for (const red of [Red.SAILTASK, Red.SAIL]) ReminderProxy.changeValue(red);
    });
  }
}
