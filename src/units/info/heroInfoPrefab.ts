import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, TOGGLED } from '@/engine';
import '@/player/attrLine';
import { getItems } from '@/bag/getItems';
import '@/bag/itemNum';
import { GOLD } from '@/core/currency';
import { wholeAmount } from '@/player/PropertyMgr';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { countTo } from '@/ui/motion/countTo';
import { playOnce } from '@/ui/motion/playOnce';
import type { Diza } from '@/ui/screens/Diza';
import { FullView } from '@/ui/screens/FullScreen';
import { inFront } from '@/ui/screens/inFront';
import { openScreen } from '@/ui/screens/openScreen';
import '@/ui/widgets/starsPrefab';
import { hear, unitNow } from '@/units/unitNews';
import { heroAltar } from '../altar/heroAltar';
import '../awake/HeroAwakeManager';
import { cardHelper } from '../data/cardHelper';
import '../cells/heroRaceAndName';
import { showLevel } from '../cells/showLevel';
import { showPortrait } from '../cells/showPortrait';
import type { HeroRecord } from '../data/HeroRecord';
import { type HeroListEntry, type HeroListFilter, heroDataHelper } from '../data/heroDataHelper';
import { GetHeroSkillArryById } from '../data/heroSkills';
import { canRefit } from '../growth/refitChecks';
import { handbookHelper } from '../handbook/handbookHelper';
import { openRefit } from '../refit/refitEntry';
import type { SkillOf } from '../skills/skillPrefab';
import './heroInfoUpgrade';
import type { handbookDataPrefab } from '../handbook/handbookDataPrefab';
import type { heroViewingPrefab } from '../handbook/heroViewingPrefab';

declare module '../handbook/handbookData' {
  interface HeroIndexRow {
    /** What the player gets for the first copy. */
    reward: { id: number; num: number }[];
    /** Whether there is a story to read, and a picture to look at. */
    desctext_off: number;
    appreciate_off: number;
  }
}

interface PanelView extends Diza {
  setData(data: unknown): void;
}

const SCREENS = 'mainScene/prefabs/';
const UNIT_EXPERIENCE = 4;
const ATTRS = ['hpMax', 'atk', 'def', 'speed'];
const EVERYONE = { selectRace: [], selectJob: [] };
const [STAR_UP, ALTAR] = [1010, 1020];
const REBIRTH = 2;

/** The pages by their tabs. The first one is part of the screen and stays beside the gear. */
enum Page {
  attributes = 0,
  gear = 1,
  star = 2,
  awake = 3,
  skins = 4,
}
const PANELS: Partial<Record<Page, string>> = {
  [Page.gear]: 'varkonHeroEquipPrefab',
  [Page.star]: 'varkonSmallUpStarPrefab',
  [Page.awake]: 'varkonAwakePrefab',
  [Page.skins]: 'varkonHeroSkinPrefab',
};

const OF_UNIT = [
  [Red.MainHeroLevelUpByHeroIdAlias, Red.MainHeroStepUpByHeroIdAlias],
  [
    Red.MainHeroEquipByHeroIdAlias,
    Red.MainHeroChipByHeroIdAlias,
    Red.MainHeroPibroByHeroIdAlias,
    Red.mainHeroRemainsByHeroIdAlias,
    Red.ONEKEYFORGEREDPOINT,
    Red.PILOTDNEWREDPOINSINGLE,
    Red.PILOTDRESS,
    Red.PILOTUPGRADEANDSTUDY,
  ],
  [Red.MainHeroStarUpByHeroIdAlias],
  [],
  [Red.HeroWearSkinByHeroIdAlias],
];

/** All about a unit: an own one can be developed here, one of the atlas is shown at its best. */
@component('heroInfoPrefab')
export class heroInfoPrefab extends FullView<HeroListEntry, HeroListFilter> {
  private selectTabIndex = Page.attributes;
  private readonly panels = new Map<Page, PanelView>();
  /** The skin or the unit whose portrait is shown. */
  private shownLook = 0;
  /** The unit whose reward in the atlas was asked for. */
  private claimedId = 0;

  start(): void {
    this.fitScreenDigging(this.node);
    this.$ui._itemNumGold.$itemNum.setData({ id: GOLD, bHideBtnAdd: true });
    this.$ui._itemNumExp.$itemNum.setData({ id: UNIT_EXPERIENCE, bHideBtnAdd: true });
    for (const [page, tab] of this.tabs.entries()) tab.on(TOGGLED, () => this.setSelectTab(page));
    this.listen();
    super.start();
  }

  private listen(): void {
    const renew = () => this.updateUI();
    const toStars = inFront(this, () => this.setSelectTab(Page.star));
    hear(EventKeyEnum.VARKONUPDATE, this, {
      updateDataSelectHeroScollView: renew,
      updateHeroData: renew,
      updateSkinInfo: renew,
      updateHeroLockState: renew,
      resumeHeroSkin: inFront(this, () => this.selectTabIndex === Page.skins && this.setSelectTab(Page.attributes)),
      onToggle1TouchEnd: inFront(this, () => this.setSelectTab(Page.attributes)),
      onToggle2TouchEnd: toStars,
    });
    Invoke.Event.on(EventKeyEnum.HERO_GOTO_UPSTAR, toStars, this);
    Invoke.Event.on(EventKeyEnum.VARKONHEROUPGRADEEFFECT, inFront(this, this.showGain), this);
  }

  private get tabs() {
    return this.$ui._toggles.children;
  }

  private get unit(): HeroRecord {
    const unit = this.data!.data!;
    return this.isOwn ? unitNow(unit) : unit;
  }

  private get isOwn(): boolean {
    return this.data!.type === 0;
  }

  setSelectTab(page: Page): void {
    this.selectTabIndex = page;
    this.updateUI();
  }

  protected show(entry: HeroListEntry): void {
    entry.data ??= heroDataHelper.getHandbookHeroData(entry.id);
    this.updateTabs();
    this.updateView();
    this.updateLeftTopBaseInfo();
    this.updateHeroSkill();
    this.updateHeroAttrInfo();
    this.showButtons();
    if (this.isOwn) this.$ui._heroInfoUpgrade.$heroInfoUpgrade.setData(this.unit.idAlias);
    this.$ui._heroInfoUpgrade.active = this.isOwn;
    if (!this.isOwn) this.claim(entry.id);
    const look = this.unit.skin || entry.id;
    if (this.shownLook === look) return;
    this.shownLook = look;
    showPortrait(look, this.$ui._lihuiSpine, this.$ui._imgHeroStand);
  }

  /** The first look at a new unit in the atlas brings its reward. */
  private claim(id: number): void {
    if (Invoke.handbookData.getHandBookState(id) !== 1 || this.claimedId === id) return;
    this.claimedId = id;
    const done = () => {
      const [reward] = Invoke.Config.getRowAttr('heroIndex', 'id', id, 'reward') ?? [];
      getItems.show({ getItemList: reward && [reward] });
      Invoke.Event.emit(EventKeyEnum.HANDBOOKPREFAB, id);
    };
    // The next look asks again.
    handbookHelper.receive(id, done, () => {
      this.claimedId = 0;
    });
  }

  // ---- The pages

  private updateTabs(): void {
    const { isOwn, unit } = this;
    const { HeroAwakeManager } = Invoke;
    const offered = [
      true,
      isOwn,
      isOwn && UnlockManager.getInstance().isUnlockByCfgId(STAR_UP),
      isOwn && unit.star >= 10 && HeroAwakeManager.exclusiveOf(unit.id) !== null && !HeroAwakeManager.isAwakened(unit),
      Invoke.Card.GetRarityById(unit.id) >= 3,
    ];
    while (!offered[this.selectTabIndex]) this.selectTabIndex--;
    for (const [page, tab] of this.tabs.entries()) {
      tab.active = offered[page]!;
      const reds = isOwn ? OF_UNIT[page] : [];
      const of = page === Page.gear ? unit.idAlias : { idAlias: unit.idAlias, isAllHero: true };
      tab.$Reminder.refreshReminder(reds, page === Page.skins ? unit.idAlias : of);
    }
    this.tabs[this.selectTabIndex].$Toggle.isChecked = true;
  }

  private updateView(): void {
    const page = this.selectTabIndex;
    this.$ui._page0.active = page <= Page.gear;
    this.$ui._actions.active = page !== Page.gear;
    // The skins have a way back of their own, and the gear stands where the arrows are.
    this.$ui._toggles.active = page !== Page.skins;
    const canStep = !this.data!.isOther && page !== Page.skins && page !== Page.gear;
    this.$ui._btnLeft.active = this.$ui._btnRight.active = canStep;
    for (const other of [Page.gear, Page.star, Page.awake, Page.skins])
      this.$ui[`_page${other}`].active = page === other;
    const name = PANELS[page];
    if (!name) return;
    const panel = this.panels.get(page);
    if (panel?.isValid) this.fill(page, panel);
    else {
      const show = (node: Node): void => {
        this.panels.set(page, node.getComponent<PanelView>(name)!);
        this.fill(page, this.panels.get(page)!);
      };
      // There the player finds the tabs again.
      const failed = () => this.isValid && page === this.selectTabIndex && this.setSelectTab(Page.attributes);
      Invoke.Loader.loadPrefabOnce(`${SCREENS}varkonPrefab/${name}`, this.$ui[`_page${page}`], show, failed);
    }
  }

  private fill(page: Page, panel: PanelView): void {
    panel.setData(page === Page.skins ? this.unit : this.unit.idAlias);
    // Who doesn't have the unit can only look at its skins.
    if (page === Page.skins) panel.$ui._btnDress.active = this.isOwn;
  }

  // ---- The first page

  private updateLeftTopBaseInfo(): void {
    const { Card, Loader } = Invoke;
    const { id, star } = this.unit;
    const { _heroRaceAndName, _txt_location, _txt_level, _img_grade, _img_job, _starsPrefab } = this.$ui;
    _heroRaceAndName.$heroRaceAndName.setData({ id });
    _txt_location.$i18nLabel.init(Card.GetLocationById(id));
    showLevel(_txt_level, this.unit);
    Loader.loadSpriteFrame(`$bundleRes/public/preload/card/img_grade_${Card.GetRarityById(id)}`, _img_grade.$Sprite);
    Loader.loadSpriteFrame(`$bundleRes/public/preload/job/${Card.GetJobById(id)}`, _img_job.$Sprite);
    _starsPrefab.$starsPrefab.setStar(star);
  }

  private updateHeroSkill(): void {
    const { id: heroID, level: hero_level, star: hero_star, syncLevel: sync_level } = this.unit;
    const of = { heroID, hero_level, hero_star, sync_level, showName: false };
    this.$ui._skills.$ScrollViewE.setDatas(GetHeroSkillArryById(heroID).map((_, index): SkillOf => ({ index, ...of })));
  }

  /** With `animate` only the numbers have changed, and run to their new values. */
  updateHeroAttrInfo(animate = false, { attr = {}, combat = 0 } = this.unit): void {
    for (const [i, key] of ATTRS.entries()) {
      const { $attrLine } = this.$ui[`_node_attr${i}`];
      const value = wholeAmount(attr[key] ?? 0);
      if (!animate) $attrLine.setData({ name: Invoke.PropertyMgr.toLowerCase(key), value });
      countTo($attrLine.$ui._carrier_proValue, value, !animate);
    }
    countTo(this.$ui._txt_power, combat, !animate);
  }

  /** The panel counts ahead while the player holds its button. */
  private showGain(): void {
    const { selectHeroInfo } = this.$ui._heroInfoUpgrade.$heroInfoUpgrade;
    if (!this.data || !selectHeroInfo || !this.isOwn) return;
    this.updateHeroAttrInfo(true, selectHeroInfo);
    showLevel(this.$ui._txt_level, selectHeroInfo);
    for (const i of ATTRS.keys()) playOnce(this.$ui[`_spineAttr${i + 1}`], 'spine/uiSpine/0055_sxsx');
  }

  // ---- Buttons

  private showButtons(): void {
    const { isOwn, unit } = this;
    const { _btn_awaken, _btn_story, _btn_view, _btn_lock, _btn_lockCheck, _btn_reborn } = this.$ui;
    const isOpen = (id: number): boolean => UnlockManager.getInstance().isUnlockByCfgId(id);
    _btn_awaken.active = isOwn && canRefit(unit);
    if (_btn_awaken.active) _btn_awaken.$Reminder.refreshReminder(Red.VARKONHEROREFITCANUPGRADEITEM, unit.idAlias);
    const isMet = Invoke.handbookData.getHandBookState(unit.id) !== 0;
    const row = Invoke.Config.getRowInfo('heroIndex', 'id', unit.id);
    _btn_story.active = isMet && Boolean(row?.desctext_off);
    _btn_view.active = isMet && Boolean(row?.appreciate_off);
    _btn_lock.active = isOwn && !unit.lock;
    _btn_lockCheck.active = isOwn && Boolean(unit.lock);
    _btn_reborn.active = isOwn && isOpen(ALTAR) && unit.level > 1;
  }

  _onBtn_awakenTouchEnd(): void {
    openRefit(this.unit);
  }

  _onBtn_storyTouchEnd(): void {
    openScreen<handbookDataPrefab>(`${SCREENS}handbookPrefab/handbookDataPrefab`, 'Canvas', this.unit.id);
  }

  _onBtn_viewTouchEnd(): void {
    const { id, skin } = this.unit;
    openScreen<heroViewingPrefab>(`${SCREENS}heroPrefab/heroViewingPrefab`, 'Canvas', id, skin);
  }

  _onBtn_lockTouchEnd(): void {
    this.switchLock();
  }

  _onBtn_lockCheckTouchEnd(): void {
    this.switchLock();
  }

  private switchLock(): void {
    cardHelper.lockHero(this.unit.idAlias, () => this.updateUI());
  }

  _onBtn_rebornTouchEnd(): void {
    heroAltar.show(REBIRTH, null, this.unit.idAlias);
  }

  _onBtnLeftTouchEnd(): void {
    this.step(-1);
  }

  _onBtnRightTouchEnd(): void {
    this.step(1);
  }

  /** Goes on to the next unit of the list that it was opened from, and after the last one begins anew. */
  private step(by: number): void {
    const wanted = this.other ?? EVERYONE;
    const list = this.isOwn ? heroDataHelper.getHeroList(wanted) : heroDataHelper.getHandbookList(wanted);
    const isShown = ({ id, data }: HeroListEntry): boolean =>
      this.isOwn ? data?.idAlias === this.unit.idAlias : id === this.unit.id;
    const next = list.at((list.findIndex(isShown) + by) % list.length);
    if (next) this.setData(next, 0, [], wanted);
  }
}
