import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { basisInPercent } from '@/core/MathTool';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { type FacilityAddSpeedInfo, type HeroAddSpeedInfo, heroRatio, sumTasks } from './facilitySpeeds';
import './workshopFacilitiesHero';
import './workshopFacilitiesTask';
import { workshopHelper } from './workshopHelper';

const FACILITIES = [1, 2, 3, 4, 5] as const;
const REDS = [
  Red.WorkshopFacilitiesId1,
  Red.WorkshopFacilitiesId2,
  Red.WorkshopFacilitiesId3,
  Red.WorkshopFacilitiesId4,
  Red.WorkshopFacilitiesId5,
] as const;
const SLOTS = [0, 1, 2, 3] as const;
/** The way of the panel into the screen. */
const WAY = 550;

/** The workshop's facilities: units and tasks make each of them faster. */
@component('workshopFacilities')
export class workshopFacilities extends FullScreen {
  private selectFacilitiesId = 0;
  private unlockFacilitiesIds: number[] = [];
  private btnFacilities: Node[] = [];
  private addHeroList: (HeroAddSpeedInfo | null)[] = [];

  start(): void {
    const { _img_bg_facilities } = this.$ui;
    _img_bg_facilities.active = false;
    this.btnFacilities = FACILITIES.map((id) => this.$ui[`_btnFacilities${id}`]);
    for (const [i, button] of this.btnFacilities.entries()) button.$Reminder.refreshReminder(REDS[i]);
    Invoke.Event.on(Event.workshop_upgrade, this.onEventWorkshopUpgrade, this);
    Invoke.Event.on(Event.workshop_updateFacilitiesAddSpeedList, this.onEventFacilitiesAddSpeed, this);
    this.sortBtnFacilities();
    this.updateFacilitiesStatus();
    const [first] = this.unlockFacilitiesIds;
    if (first) this.selectFacilities(first);
    tween(_img_bg_facilities)
      .to(0.4, { x: _img_bg_facilities.x - WAY }, 'quadInOut')
      .start();
  }

  // ---- Which facility

  /** Those that open first stand first. */
  private sortBtnFacilities(): void {
    const places = this.btnFacilities.map(({ x, y }) => ({ x, y }));
    const order = [...FACILITIES].sort((a, b) => unlockLevel(a) - unlockLevel(b) || a - b);
    for (const [place, id] of order.entries()) Object.assign(this.btnFacilities[id - 1], places[place]);
  }

  private updateFacilitiesStatus(): void {
    const { level } = workshopHelper.getWorkShopInfo();
    this.unlockFacilitiesIds = FACILITIES.filter((id) => level >= unlockLevel(id));
    for (const id of FACILITIES) {
      GrayTool.grayNode(this.btnFacilities[id - 1], !this.unlockFacilitiesIds.includes(id));
      this.$ui[`_imgFacilitiesSelect${id}`].active = id === this.selectFacilitiesId;
      this.$ui[`_imgFacilitiesNormal${id}`].active = id !== this.selectFacilitiesId;
    }
  }

  selectFacilities(id: number): void {
    this.selectFacilitiesId = id;
    this.$ui._img_bg_facilities.active = true;
    this.updateFacilitiesStatus();
    this.updateFacilitiesAddSpeed();
  }

  private choose(id: number): void {
    if (this.unlockFacilitiesIds.includes(id)) this.selectFacilities(id);
    else TooltipText.i18nShow('sys_unlock_tips', [unlockLevel(id)]);
  }

  private onEventWorkshopUpgrade(): void {
    this.updateFacilitiesStatus();
    const [first] = this.unlockFacilitiesIds;
    if (!this.selectFacilitiesId && first) this.selectFacilities(first);
  }

  private onEventFacilitiesAddSpeed(): void {
    this.updateFacilitiesAddSpeed();
  }

  // ---- The facility

  private updateFacilitiesAddSpeed(): void {
    const facility = workshopHelper.getFacilitiesAddSpeed(this.selectFacilitiesId);
    if (!facility) return;
    const { facilitiesId, addSpeedItemId, addSpeedRatioMax, heroAddSpeedList, taskAddSpeedList } = facility;
    const { level } = workshopHelper.getWorkShopInfo();
    const base = workshopHelper.getResBaseSpeedByLvAndId(level, addSpeedItemId);
    const ratio = heroRatio(facility) + sumTasks(taskAddSpeedList);
    const ui = this.$ui;
    ui._labFacility.$i18nLabel.init(`workshop_facility${facilitiesId}`);
    showItemPicture(ui._imgAddItem.$Sprite, addSpeedItemId, true);
    ui._labAddItemBase.$Label.string = `${base}+`;
    ui._labAddItem.$Label.string = `${Math.floor((base * ratio) / 10_000)}`;
    ui._labAddRatioSumItem.$Label.string = `+${basisInPercent(ratio)}`;
    ui._labAddRatioSumMaxItem.$Label.string = basisInPercent(addSpeedRatioMax);
    this.updateHeroInfo(heroAddSpeedList, facility);
    this.updateTaskInfo(facility);
  }

  private updateHeroInfo(heroes: readonly HeroAddSpeedInfo[], facility: FacilityAddSpeedInfo): void {
    const { _labHeroSumStar, _labHeroRatioSum, _scrollviewHeros, _btnQuickAddHero } = this.$ui;
    const { facilitiesId } = facility;
    _labHeroSumStar.$i18nLabel.init('3_workshopFacilities6', [heroes.reduce((sum, { heroStar }) => sum + heroStar, 0)]);
    _labHeroRatioSum.$Label.string = `+${basisInPercent(heroRatio(facility))}`;
    this.addHeroList = SLOTS.map((index) => heroes.find(({ pos }) => pos === index + 1) ?? null);
    _scrollviewHeros.$ScrollViewE.setScrollviewDatas(
      this.addHeroList.map((hero, index) => ({ hero, facilitiesId, index })),
    );
    _btnQuickAddHero.active = SLOTS.some((index) => workshopHelper.isUnlockLatticeByFacilitiesId(facilitiesId, index));
    _btnQuickAddHero.$Reminder.refreshReminder(Red.WorkshopFacilitiesIdAddHero, facilitiesId);
  }

  private updateTaskInfo({ taskAddSpeedList }: FacilityAddSpeedInfo): void {
    this.$ui._scrollviewTask.$ScrollViewE.setScrollviewDatas(taskAddSpeedList);
  }

  // ---- Buttons

  _onBtnQuickAddHeroTouchEnd(): void {
    const id = this.selectFacilitiesId;
    workshopHelper.dispatchHero({ id, heroIds: workshopHelper.selectHeroes(id) });
  }

  _onBtnFacilities1TouchEnd(): void {
    this.choose(1);
  }

  _onBtnFacilities2TouchEnd(): void {
    this.choose(2);
  }

  _onBtnFacilities3TouchEnd(): void {
    this.choose(3);
  }

  _onBtnFacilities4TouchEnd(): void {
    this.choose(4);
  }

  _onBtnFacilities5TouchEnd(): void {
    this.choose(5);
  }
}

const unlockLevel = (id: number): number => Invoke.Config.getRowAttr('hangup_sys', 'id', id, 'unlock') ?? 0;
