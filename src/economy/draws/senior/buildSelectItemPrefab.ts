/*
 * Runs one screen in two modes, wishes or blessing, which differ in the number of places, the
 * title and the final request. A Selection holds the tabs, units and picks, and the screen redraws
 * from it after a change. Taps on units and on filled places both go through Selection.toggle,
 * which may refuse. A successful request ends in finish, which announces the change and closes the
 * screen. The mode has to be set before start, because the Selection is built from it there.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { buildHelper, Pool } from '@/economy/draws/buildHelper';
import { component } from '@/engine';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { buildBlessLayerPrefab } from './buildBlessLayerPrefab';
import { buildSelectBtnPrefab } from './buildSelectBtnPrefab';
import './buildSelectUnit';
import { MOST_WISHES, type SelectCandidate, Selection, SelectMode, type SelectTab } from './selection';

const FOLDER = 'mainScene/prefabs/buildPrefab/';
const RACE_ICONS = '$bundleRes/public/preload/raceIcon/';
/**
 * Indexed by race - 1, so race 1 takes the first key; a race outside 1 to 6 gets an empty name.
 */
const RACE_NAMES = ['4_wish17', '4_wish15', '4_wish16', '4_wish19', '4_wish20', '4_wish18'];
/**
 * The x positions of the places, by index. There must be at least as many as addPlaces is asked
 * for, and showPicks goes through these indexes.
 */
const PLACES = [-318, -164, -10];

/** Where the player makes wishes for the senior pool, or picks the unit that a full blessing brings. */
@component('buildSelectItemPrefab')
export class buildSelectItemPrefab extends Diza {
  private mode = SelectMode.wish;
  /**
   * Exists from start on; the methods that read it must not run earlier.
   */
  private selection!: Selection;
  private tab = 0;

  init(mode = SelectMode.wish): void {
    this.mode = mode;
  }

  setData(mode: SelectMode): void {
    this.init(mode);
  }

  start(): void {
    this.selection = new Selection(this.mode);
    Invoke.Event.on(EventKeyEnum.BUILD_CLICK_SELECT, this.giveUp, this);
    const isWish = this.mode === SelectMode.wish;
    const { _lblTitle, _qure, _btnBless, _selectName, _left } = this.$ui;
    _lblTitle.$i18nLabel.init(isWish ? '4_wish36' : '4_wish37');
    _qure.active = _selectName.active = isWish;
    _btnBless.active = !isWish;
    this.addPlaces(isWish ? MOST_WISHES : 1);
    if (!isWish) this.addBlessing();
    _left.$ScrollViewE.setDefaultItemDatas(this.selection.tabs, {
      cbUpdateUI: ({ $ui }, tab: SelectTab, index: number) => {
        Invoke.Loader.loadSpriteFrame(RACE_ICONS + tab.race, $ui._icon.$Sprite);
        $ui._name.$i18nLabel.init(RACE_NAMES[tab.race - 1] ?? '');
        $ui._on.active = index === this.tab;
      },
      cbClick: (_item, _tab, index) => this.switchTab(index),
    });
    this.showUnits();
  }

  private switchTab(index: number): void {
    if (index === this.tab) return;
    // Set before the refresh, because the row callback compares its index with this field to mark
    // the open tab.
    this.tab = index;
    this.$ui._left.$ScrollViewE.refresh();
    this.showUnits();
    this.$ui._right.$ScrollViewE.refreshScrollview();
  }

  private showUnits(): void {
    const units = this.selection.tabs[this.tab]?.units;
    // Without a tab at this index the units are undefined. The pick callback goes along with the
    // data, so that a row can report a tap.
    this.$ui._right.$ScrollViewE.setScrollviewDatas(units, { pick: (unit: SelectCandidate) => this.pick(unit) });
  }

  // ---- Picks

  private addPlaces(count: number): void {
    for (let i = 0; i < count; i++) {
      // The index serves as the name under which showPlace finds the place again, and the place is
      // filled once its prefab is there.
      Invoke.Loader.loadPrefabSingle(`${FOLDER}buildSelectBtnPrefab`, this.$ui._places, `${i}`, (place) => {
        place.setPosition(PLACES[i], 0);
        this.showPlace(i);
      });
    }
  }

  private showPlace(i: number): void {
    // A place that isn't loaded yet is skipped; its loader callback fills it later from the picks
    // of that moment.
    const place = this.$ui._places.getChildByName(`${i}`)?.children[0];
    place?.getComponent(buildSelectBtnPrefab)?.initUI(this.selection.picks[i], this.mode === SelectMode.wish);
  }

  private pick(unit: SelectCandidate): void {
    // A refusal is the text key to show; without one the picks have changed and are redrawn.
    const refusal = this.selection.toggle(unit);
    if (refusal) TooltipText.i18nShow(refusal);
    else this.showPicks();
  }

  private giveUp(unit: SelectCandidate): void {
    // In blessing mode a tap on the place has no effect, so the pick is changed through the list
    // of units.
    if (this.mode === SelectMode.wish) this.pick(unit);
  }

  private showPicks(): void {
    // Visits three indexes in both modes; with a blessing just place 0 exists and the others are
    // skipped.
    for (const i of PLACES.keys()) this.showPlace(i);
    this.showUnits();
  }

  // ---- Wishes

  _onQureTouchEnd(): void {
    const needed = Invoke.Config.getRowAttr('summonPlus', 'id', Pool.senior, 'summonplus_wishneed', true) ?? 0;
    const heroList = this.selection.picks.map(({ id }) => id);
    // The checks go in order: too few draws in the senior pool, then hasFewer, then an empty list,
    // which closes the screen without a request. Missing pool data counts as 0 draws, and a
    // missing requirement as 0 needed.
    if ((buildHelper.getBuildDataById(Pool.senior)?.totalCount ?? 0) < needed) {
      TooltipText.i18nShow('4_wish56', [needed]);
    } else if (this.selection.hasFewer) TooltipText.i18nShow('4_wish120');
    else if (heroList.length === 0) this.node.destroy();
    else buildHelper.lucky({ id: Pool.senior, heroList }, () => this.finish());
  }

  private finish(): void {
    Invoke.Event.emit(EventKeyEnum.BUILD_WISHLIST);
    // The player may have closed the screen before the answer came, so the node is checked first.
    // The event goes out either way.
    if (this.node.isValid) this.node.destroy();
  }

  // ---- Blessing

  private addBlessing(): void {
    Invoke.Loader.loadPrefabSingle(`${FOLDER}buildBlessLayerPrefab`, this.$ui._bless, 'bless', (layer) =>
      layer.getComponent(buildBlessLayerPrefab)!.initUI(),
    );
  }

  _onBtnBlessTouchEnd(): void {
    // Blessing mode has a single place, so the first pick is the whole choice.
    const [pick] = this.selection.picks;
    const { leftTime, blessingValue, blessingMax } = buildHelper.buildBlessingInfo();
    if (!pick) TooltipText.i18nShow('5_build6');
    else if (leftTime <= 0) TooltipText.i18nShow('5_build9');
    else if (blessingValue < blessingMax) TooltipText.i18nShow('5_build7');
    else {
      Confirm.show({
        strTip: '5_build8',
        strTipParams: [blessingMax, `<LAN>${Invoke.Bag.GetNameById(pick.id)}</LAN>`],
        isModal: true,
        // Uses the pick that the question named, as it was when the dialog opened.
        cbClickR: () => this.bless(pick.id),
      });
    }
  }

  private bless(heroId: number): void {
    buildHelper.blessing({ id: Pool.senior, heroId }, ({ result }) => {
      // What was received is shown before finish destroys this screen.
      getItems.show({ getItemList: result.rewards });
      this.finish();
    });
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onBgTouchEnd(): void {
    this.node.destroy();
  }
}
