/*
 * Lists what happened to the player's points and attacks, and draws a row for each record. The
 * list marks the losses as read and hands the sorted records to the scroll view. A row finds its
 * marker, text and parameters in `KINDS` by the record's type, and offers replay, statistics or
 * revenge where they apply. The revenge popup can close the list through an event when it leads
 * the player to the map.
 */
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import type { battleStatistics } from '@/battle/ui/config/battleStatistics';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { pveMineCfgMgr as cfg } from './pveMineCfgMgr';
import { type MineActionRecord, pveMineHelper as mine } from './pveMineHelper';

/**
 * All four are set for every record, so a reused row doesn't keep the marker of the former one.
 */
const MARKERS = ['_win', '_fail', '_capture0', '_capture1'] as const;

/** What the parameters of a text are: the other party with or without what was taken. */
type Told = 'other' | 'loot' | 'nickname' | 'nothing';

/** By their type. */
const KINDS: Readonly<Record<number, readonly [marker: (typeof MARKERS)[number], text: string, told: Told]>> = {
  1: ['_win', '5_pveMine_65', 'loot'],
  2: ['_capture1', '5_pveMine_68', 'nothing'],
  3: ['_fail', '5_pveMine_66', 'loot'],
  4: ['_capture0', '5_pveMine_67', 'nickname'],
  5: ['_fail', '5_pveMine_065', 'other'],
  6: ['_fail', '5_pveMine_068', 'other'],
  7: ['_win', '5_pveMine_066', 'other'],
  8: ['_win', '5_pveMine_067', 'other'],
};
/**
 * The one type that offers revenge, provided the other player is known.
 */
const PLUNDERED = 3;
/**
 * These two types get no replay and no statistics, even if they carry a battle id.
 */
const CAPTURES = [2, 4];

/** What happened around the player's points, the newest first. */
@component('pveMineRecord')
export class pveMineRecord extends Popup {
  start(): void {
    Invoke.Event.on(EventKeyEnum.pveMineCloseRecord, () => this.node.destroy(), this);
    Invoke.Event.on(EventKeyEnum.pveMineUpdate, this.updateUI, this);
    this.updateUI();
  }

  protected updateUI(): void {
    // Runs on every update too: a loss that arrives while the list is open has been seen and must
    // not light the reminder.
    mine.saveReadOccupiedTime();
    const records = Object.values(mine.getData().actionRecordMap ?? {});
    // `Object.values` made a new array, so sorting leaves the stored records as they are.
    records.sort((a, b) => b.timeStamp - a.timeStamp);
    this.$ui._scrollView.$ScrollViewE.setScrollviewDatas(records);
    this.$ui._labEmpty.active = records.length === 0;
  }
}

@component('pveMineRecordItem')
export class pveMineRecordItem extends DizaView<MineActionRecord> {
  protected show(record: MineActionRecord): void {
    const { type, timeStamp, userId, battleUuid } = record;
    // An unknown type leaves all three undefined: the row then shows just its time, without
    // marker, text or replay.
    const [marker, text, told] = KINDS[type] ?? [];
    const { _labTime, _labText, _btnBattle, _btnVideo, _btnStatistics } = this.$ui;
    _labTime.$Label.string = localTime(timeStamp);
    for (const name of MARKERS) this.$ui[name].active = name === marker;
    // Type 1 with a battle id shows both buttons; type 2 shows neither.
    _btnVideo.active = _btnStatistics.active = Boolean(marker && battleUuid) && !CAPTURES.includes(type);
    _btnBattle.active = type === PLUNDERED && Boolean(userId);
    // Emptied first, because the new text comes only after its picture is loaded and a reused row
    // would show the old one meanwhile.
    _labText.$RichText.string = '';
    if (!text) return;
    // The text of a loot record contains this picture, so its atlas is loaded before the text is
    // set.
    const picture = `${Invoke.Config.getRowAttr('item', 'id', cfg.getItemId(), 'img')}`;
    Invoke.Loader.loadRichtextImageAtlas(_labText.$RichText, '$bundleRes/public/itemIconMin/', [picture], () => {
      // The row may show another record by now.
      if (this.isValid && this.data === record) _labText.$i18nLabel.init(text, paramsOf(record, told, picture));
    });
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data?.battleUuid) BattleRecordMgr.playBattleVideo(this.data.battleUuid);
  }

  _onBtnStatisticsTouchEnd(): void {
    if (!this.data?.battleUuid) return;
    BattleRecordMgr.getBattleRecordByUuid(this.data.battleUuid, '', (failed, report) => {
      if (!failed && report) openScreen<battleStatistics>('battleScene/prefabs/battleStatistics', 'Canvas', report);
    });
  }

  _onBtnBattleTouchEnd(): void {
    const { userId } = this.data!;
    Invoke.Loader.loadPrefab('mainScene/prefabs/pveMine/pveMineRevenge', 'Canvas', ({ $pveMineRevenge }) =>
      $pveMineRevenge.setRevengeUserId(userId!),
    );
  }
}

/**
 * The order must match the places in the text. For type 1 with 120 points the list is name,
 * picture, item id, 120. Where no user id is given, a language key stands in for the name, except
 * for type 4, which takes the nickname as it is.
 */
function paramsOf({ userId, nickname, points }: MineActionRecord, told: Told, picture: string): TextParams {
  if (told === 'nothing') return [];
  if (told === 'nickname') return [asName(nickname)];
  const other = userId ? asName(nickname) : '<LAN>5_pveMine_13</LAN>';
  return told === 'other' ? [other] : [other, picture, cfg.getItemId(), points ?? 0];
}

/** As the device's clock says it. */
function localTime(ms: number): string {
  const time = new Date(ms);
  const two = (value: number): string => `${value}`.padStart(2, '0');
  // Months count from 0, so 1 is added; the padding turns 3 into "03".
  const date = [time.getFullYear(), two(time.getMonth() + 1), two(time.getDate())].join('-');
  return `${date} ${[time.getHours(), time.getMinutes(), time.getSeconds()].map(two).join(':')}`;
}
