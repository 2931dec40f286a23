/*
 * Runs the relic screen: a grid of one type of relics, and the detail of the selected one with its
 * next step. The selection is a line and a column kept in remainsHelper, not here; cells write it
 * and emit PILOTBAGSELECT, and this screen redraws from it. A full draw happens at the start and
 * on a change of type and picks the selection anew, while redraw keeps it and only refreshes the
 * data.
 */
import '@/player/Reminder';
import { sum } from 'es-toolkit';
import { showPrice } from '@/bag/amountStrip';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemBanner } from '@/bag/itemPicture';
import { AudioMgr } from '@/core/AudioMgr';
import { CharTool } from '@/core/CharTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { getSinglePilotCombat } from './relicAttributes';
import '@/ui/widgets/starsMaxPrefab';
import type { PilotRecord } from '../pilot/pilotData';
import { pilotHelper } from '../pilot/pilotHelper';
import { starRow } from './relicBonuses';
import './relicGains';
import { RelicType } from './relicTables';
import { type RelicGridRow, type RelicListEntry, remainsHelper } from './remainsHelper';
import './remainsItems';
import type { remainsUpStarPrefab } from './remainsUpStarPrefab';

const FOLDER = 'mainScene/prefabs/remains/';
/**
 * The value of sound_ex for a relic without voices.
 */
const SILENT = '0';

interface Opening {
  selectType?: RelicType;
  /** The relic to begin with. */
  selectId?: number;
}

/** All relics, general or exclusive ones, and beside them what the selected one gives and takes. */
@component('remainsPrefab')
export class remainsPrefab extends FullScreen {
  selectType = RelicType.general;
  selectId = 0;

  setData({ selectType = RelicType.general, selectId = 0 }: Opening): void {
    [this.selectType, this.selectId] = [selectType, selectId];
    // Before the start the values are only stored, and start draws them.
    if (this.isStarted) this.draw();
  }

  start(): void {
    const { _toggle1, _toggle2, _btnJobLevel, _scrollview } = this.$ui;
    _toggle1.$Reminder.refreshReminder(Red.PILOTBAG_ALLREMINDER, RelicType.general);
    _toggle2.$Reminder.refreshReminder(Red.PILOTBAG_ALLREMINDER, RelicType.exclusive);
    _btnJobLevel.$Reminder.refreshReminder(Red.remainsJobRed);
    Invoke.Event.on(EventKeyEnum.PILOTBAGSELECT, this.redraw, this);
    // A relic can also change in the windows above.
    Invoke.Event.on(EventKeyEnum.change_remains, this.redraw, this);
    // The list begins empty, and the heights are looked up in its current data, so headed and
    // plain lines can differ after each change.
    _scrollview.$ScrollViewE.initScrollview([], 'remainsItems', (index) => this.rows[index]?.height ?? 0);
    this.draw();
  }

  onDestroy(): void {
    // The selection is static and outlives the screen, so it goes back to the first place.
    remainsHelper.setPilotByLine_List(0, 0);
  }

  // ---- The grid

  private get rows(): readonly RelicGridRow[] {
    return this.$ui._scrollview.$ScrollViewE.getScrollviewDatas<RelicGridRow>();
  }

  private draw(): void {
    const { _toggle1, _toggle2, _btnZonglan, _btnJobLevel } = this.$ui;
    const isGeneral = this.selectType === RelicType.general;
    (isGeneral ? _toggle1 : _toggle2).$Toggle.isChecked = true;
    _btnZonglan.active = isGeneral;
    _btnJobLevel.active = !isGeneral;
    this.showGrid();
    this.showRelic();
  }

  private showGrid(): void {
    // The rows have to be built first, as this also makes them the grid in which remainsHelper
    // looks up the selection.
    const { $ScrollViewE } = this.$ui._scrollview;
    const rows = remainsHelper.getPilotTypeData(this.selectType);
    // findIndex gives -1 for a relic that is not in this grid, or for id 0; the first line is
    // taken then, and likewise the first column below.
    const line = Math.max(
      0,
      rows.findIndex(({ data }) => data.some(({ id }) => id === this.selectId)),
    );
    const column = Math.max(0, rows[line]?.data.findIndex(({ id }) => id === this.selectId) ?? 0);
    remainsHelper.setPilotByLine_List(line, column);
    $ScrollViewE.setScrollviewDatas(rows);
    $ScrollViewE.refreshScrollview();
    if (this.selectId) $ScrollViewE.scrollToIndex(line, 0.2);
  }

  /** The grid and the detail follow the selection and what has become of the relics. */
  @isComponentValid()
  private redraw(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    // Built again for the new counts of owned relics. Groups and order come from the configuration
    // alone, so the stored line and column still mean the same relic.
    $ScrollViewE.setScrollviewDatas(remainsHelper.getPilotTypeData(this.selectType));
    $ScrollViewE.refresh();
    this.showRelic();
  }

  private choose(type: RelicType): void {
    this.selectType = type;
    // Id 0 matches no relic, so the other grid opens at its first one and does not scroll.
    this.selectId = 0;
    this.draw();
  }

  _onToggle1TouchEnd(): void {
    this.choose(RelicType.general);
  }

  _onToggle2TouchEnd(): void {
    this.choose(RelicType.exclusive);
  }

  // ---- The selected relic

  private get relic(): RelicListEntry | undefined {
    return remainsHelper.getPilotDataByLine_List();
  }

  private showRelic(): void {
    const { relic } = this;
    // An empty grid has no selected relic, and the detail is hidden.
    this.$ui._detail.active = relic !== undefined;
    if (!relic) return;
    const { id, name, max_star, type, fetterid } = relic;
    const { _img_voice, _img_pilot, _img_quality, _txt_pilotName, _starsMaxPrefab, _labFetterHero, _gains, _powerLb } =
      this.$ui;
    const record = remainsHelper.getPilotSerDataById(id);
    // A relic that is not owned is shown as if it had no stars and no awakening.
    const { star = 0, bAwaken = false } = record ?? {};
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/revStudyBust/artifact_${id}`, _img_pilot.$Sprite);
    showItemBanner(_img_quality.$Sprite, id);
    _img_voice.active = this.voices.length > 0;
    _txt_pilotName.$i18nLabel.init(name);
    _starsMaxPrefab.$starsMaxPrefab.setData({ star, max: max_star, bRedStar: bAwaken });
    _labFetterHero.active = type === RelicType.exclusive;
    if (_labFetterHero.active) {
      // The name comes as a language key: LAN.abc becomes <LAN>abc</LAN>, so that it is translated
      // inside the sentence.
      const hero = Invoke.Card.GetNameById(fetterid).replace('LAN.', '');
      _labFetterHero.$i18nLabel.init('1_remains_1', [`<LAN>${hero}</LAN>`]);
    }
    _gains.$relicGains.setData({ id, star, isAwakened: bAwaken });
    _powerLb.$Label.string = `${powerOf(relic, star)}`;
    this.showStep(relic, record);
  }

  private showStep({ id, max_star, unlock_cost }: RelicListEntry, record: PilotRecord | null): void {
    const { _btnStarUp, _txt_starUp, _btnManufacture, _unlockCost } = this.$ui;
    const isTop = (record?.star ?? 0) >= max_star;
    // With a maximum of 5, a relic at star 3 keeps the button; at star 5 it stays only if there is
    // an awakening still to come. A relic that is not owned has it too, under another label.
    _btnStarUp.active = !record || (!record.bAwaken && (!isTop || remainsHelper.isOpenAwake(id)));
    _txt_starUp.$i18nLabel.init(!record ? '3_chargePrivilege1' : isTop ? 'pilot_17' : 'pilot_16');
    _btnStarUp.$Reminder.refreshReminder(Red.PILOTBAG_UPLEVUPSTARUNLOCK, id);
    _btnManufacture.active = _unlockCost.active = !record;
    // The price is filled in only while it is visible.
    if (!record) showPrice(_unlockCost, unlock_cost || []);
  }

  _onBtnStarUpTouchEnd(): void {
    openScreen<remainsUpStarPrefab>(`${FOLDER}remainsUpStarPrefab`, 'Canvas', this.relic);
  }

  _onBtnManufactureTouchEnd(): void {
    const { id, unlock_cost } = this.relic!;
    // A true result ends the tap before any request is sent.
    if (itemInfoPrefab.checkCountShow(unlock_cost || [])) return;
    pilotHelper.pilotUnlock({ id }, () => {
      getItems.show({ getItemList: [{ id, num: 1 }] });
      // Draws once more after the reply, so that the price gives way to the next step.
      this.redraw();
    });
  }

  private get voices(): string[] {
    const { sound_ex } = this.relic ?? {};
    // A missing, empty or silent value gives no voices; "a,b" gives two to choose from.
    return sound_ex && sound_ex !== SILENT ? sound_ex.split(',') : [];
  }

  _onImg_voiceTouchEnd(): void {
    const { voices } = this;
    // The bounds are the first and the last index; with no voices the icon for this is hidden.
    AudioMgr.getInstance().playDubberSound(voices[CharTool.selectFrom(0, voices.length - 1)]);
  }

  // ---- Elsewhere

  _onBtnPilotSummonTouchEnd(): void {
    JumpManager.cmdOpen('relicDraws');
  }

  _onBtnZonglanTouchEnd(): void {
    openScreen(`${FOLDER}remainsPreviewPrefab`, 'Canvas');
  }

  _onBtnJobLevelTouchEnd(): void {
    openScreen(`${FOLDER}remainsUpJob`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '6_pilot_10013', isI18nTitle: true, strText: 'pilot_tips', isI18nText: true });
  }
}

/** What a relic counts with so many stars. */
function powerOf({ id, score }: RelicListEntry, star: number): number {
  // Adds the relic's own score, that of the star's row and the worth of each attribute map in it:
  // 100, 20 and maps worth 5 and 7 make 132. Without a row for the star only the first part
  // counts.
  const row = starRow(id, star);
  return (score || 0) + (row?.score || 0) + sum((row?.pram || []).map(getSinglePilotCombat));
}
