/*
 * Shows the popups that belong to a floor: outstanding clears, rewards by grade, and the sweep.
 * The first two get the floor's table entry from the screen that opens them, while the sweep works
 * out its floor and grade from the helper. Records arrive all at once but are shown in pages, and
 * the players behind them are asked for page by page. A map of known players is shared with the
 * record rows, so a row can be drawn first without a name and again with it.
 */
import { groupBy } from 'es-toolkit';
import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { GRADES } from '@/battle/ui/results/grades';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { component, ScrollEvent } from '@/engine';
import { ask } from '@/net/ask';
import { asName } from '@/player/playerName';
import '@/bag/itemIconPrefab';
import type { battleStatistics } from '@/battle/ui/config/battleStatistics';
import type { PlayerHead } from '@/player/headPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup, PopupView } from '@/ui/screens/Popup';
import {
  type ThunderFloorEntry,
  type ThunderRecordEntry,
  pveThunderSpaceHelper as thunder,
} from './pveThunderSpaceHelper';

type Player = PlayerHead & { userId: number; nickname: Written };
type Players = Map<number, Player>;

/**
 * Records added at a time, and so the most users asked for in one request.
 */
const PAGE = 10;

/** Who has cleared a floor in a way that stands out. */
@component('pveThunderSpaceRecordsPrefab')
export class pveThunderSpaceRecordsPrefab extends PopupView<ThunderFloorEntry> {
  private records: readonly ThunderRecordEntry[] = [];
  /**
   * Grows with each answer and is never emptied, so the names of earlier pages stay known when the
   * list is drawn again.
   */
  private players: Players = new Map();
  /**
   * How many records from the front are on show; also where the next page begins.
   */
  private shown = 0;

  /**
   * The listener and the hidden hint come before super.start(), so that the hint cannot be reset
   * after an answer has decided on it.
   */
  start(): void {
    this.$ui._records.on(ScrollEvent.BounceBottom, this.loadPage, this);
    this.$ui._none.active = false;
    super.start();
  }

  protected show({ fb_id, floor }: ThunderFloorEntry): void {
    this.$ui._lblTitle.$i18nLabel.init('7_thunder16', [`<LAN>${thunder.getBossConfig()?.name}</LAN>`, floor]);
    thunder.getBattlePassRecord(fb_id, (records) => this.take(records));
  }

  /**
   * Runs when the server answers, which may be after the popup was closed; hence the decorator.
   * The count goes back to 0 before loadPage, which slices from there.
   */
  @isComponentValid()
  private take(records: readonly ThunderRecordEntry[]): void {
    [this.records, this.shown] = [records, 0];
    this.$ui._none.active = records.length === 0;
    this.loadPage();
  }

  /** Records are worth seeing also where nobody knows the name. */
  private loadPage(): void {
    const page = this.records.slice(this.shown, this.shown + PAGE);
    // With 23 records the pages hold 10, 10 and 3; a further pull at the bottom finds an empty
    // page and sends no request.
    if (page.length === 0) return;
    this.shown += page.length;
    // Draws the new rows at once, without waiting for names. The count was raised before, so a
    // pull during the request moves on to the following page.
    this.showRecords();
    const request = { userIdArr: page.map(({ userId }) => userId), scene: BATTLE_SCENE.PVE_THUNDERSPACE };
    ask<{ userBaseDataArr?: Player[] }>('game.currencyHandler.getUserBaseDataList', request, (result) => {
      // Without a usable answer nothing is added, and the rows simply stay without head and name.
      for (const player of result?.userBaseDataArr ?? []) this.players.set(player.userId, player);
      this.showRecords();
    });
  }

  @isComponentValid()
  private showRecords(): void {
    this.$ui._records.$ScrollViewE.setScrollviewDatas(this.records.slice(0, this.shown), this.players);
  }
}

/** By the type of the record: what stands out, and its value. */
const KINDS: Readonly<Record<number, readonly [note: string, value: string]>> = {
  1: ['7_thunder23', '7_thunder20'],
  2: ['7_thunder24', '7_thunder21'],
};
/**
 * For every type that KINDS does not list.
 */
const OTHER = ['7_thunder25', '7_thunder22'] as const;
/**
 * The type of record whose value is a point in time and is shown as a date.
 */
const FIRST = 2;

@component('pveThunderSpaceRecordsItemPrefab')
export class pveThunderSpaceRecordsItemPrefab extends DizaView<ThunderRecordEntry, Players> {
  protected show({ userId, type, verifyValue }: ThunderRecordEntry): void {
    const { _headPrefab, _labName, _labNote, _labValue } = this.$ui;
    const player = this.other?.get(userId);
    // Set both ways on each draw, so that a row drawn before its player was known gets its head
    // and name back later.
    _headPrefab.active = _labName.active = player !== undefined;
    if (player) {
      _headPrefab.$headPrefab.setData({ ...player, level: player.level ?? 0, showLevel: true, isClickShowInfo: true });
      _labName.$i18nLabel.string = asName(player.nickname);
    }
    const [note, value] = KINDS[type] ?? OTHER;
    // A function, so that the value is read as a time just for the type where it is one. Type 1
    // with value 7 shows 7; type 2 shows its value as a day.
    const day = () => Invoke.userData.getServerMomentBy(verifyValue).format('YYYY.MM.DD');
    _labNote.$i18nLabel.init(note);
    _labValue.$i18nLabel.init(value, [type === FIRST ? day() : verifyValue]);
  }

  _onBtnDetailTouchEnd(): void {
    if (!this.data?.battleUuid) return;
    BattleRecordMgr.getBattleRecordByUuid(this.data.battleUuid, '', (failed, report) => {
      // Opens the statistics only with a report at hand; a failed request leaves the popup as it
      // is.
      if (!failed && report) openScreen<battleStatistics>('battleScene/prefabs/battleStatistics', 'Canvas', report);
    });
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data?.battleUuid) BattleRecordMgr.playBattleVideo(this.data.battleUuid);
  }
}

interface GradeReward {
  score: number;
  rewards: readonly ItemAmount[];
}

/** What each grade brings on a floor, the best one first. */
@component('pveThunderSpaceRewardsPrefab')
export class pveThunderSpaceRewardsPrefab extends PopupView<ThunderFloorEntry> {
  /**
   * Groups the rewards by score, so scores 3, 5, 3 become one row with two items and one with a
   * single item. Object keys are strings and whole numbers among them come in ascending order,
   * hence the conversion back and the sort that puts 5 before 3.
   */
  protected show({ challenge_reward }: ThunderFloorEntry): void {
    const byScore = Object.entries(groupBy(challenge_reward, ({ score }) => score));
    const grades = byScore.map(([score, rewards]): GradeReward => ({ score: Number(score), rewards }));
    grades.sort((a, b) => b.score - a.score);
    this.$ui._grades.$ScrollViewE.initScrollview(grades, 'pveThunderSpaceRewardsItemPrefab');
  }
}

@component('pveThunderSpaceRewardsItemPrefab')
export class pveThunderSpaceRewardsItemPrefab extends DizaView<GradeReward> {
  protected show({ score, rewards }: GradeReward): void {
    const { _imgScore, _rewards } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`battleScene/img/battleScore/score_${GRADES[score]}`, _imgScore.$Sprite);
    // Drops the score, so that the icons get nothing but item and amount.
    _rewards.$ScrollViewE.initScrollview(explained(rewards.map(({ id, num }) => ({ id, num }))), 'itemIconPrefab');
  }
}

/** Brings the rewards of the last floor without a battle, as often as the day allows. */
@component('pveThunderSweepPrefab')
export class pveThunderSweepPrefab extends Popup {
  start(): void {
    this.updateUI();
  }

  /**
   * The swept floor is the one before the next: with floor 5 to come it is 4. With floor 1 to come
   * it would be 0, which finds no entry and leaves the list of rewards empty. Just the rewards
   * whose score equals the sweep grade are listed, not those of lower grades.
   */
  @isComponentValid()
  protected updateUI(): void {
    const score = thunder.getSweepScore();
    const cleared = thunder.getCurFloor() - 1;
    const floor = thunder.getFbFloorType(thunder.getCurCycleId()).find((one) => one.floor === cleared);
    const due = floor?.challenge_reward.filter((reward) => reward.score === score) ?? [];
    this.$ui._labGrade.$i18nLabel.init('7_thunder26', [GRADES[score]]);
    this.$ui._rewards.$ScrollViewE.initScrollview(explained(due.map(({ id, num }) => ({ id, num }))), 'itemIconPrefab');
    this.$ui._labLeft.$i18nLabel.init('7_thunder27', [thunder.getChallengesLeft(), thunder.getDayTotal()]);
  }

  _onQureTouchEnd(): void {
    // Checked on each tap, since the popup stays open after a sweep and the last try may have gone
    // meanwhile.
    if (thunder.getChallengesLeft() === 0) {
      TooltipText.i18nShow('9_wavechallenge_36');
      return;
    }
    // Shows what the server granted, not the preview, and then draws the popup again for the tries
    // left.
    thunder.sweep((getItemList) => {
      getItems.show({ getItemList });
      this.updateUI();
    });
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
