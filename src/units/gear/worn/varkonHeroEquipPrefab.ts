/*
 * Shows the equipment, chips, companions and exclusive piece of one selected unit, and turns taps
 * into further screens or requests. What is drawn comes from `selectHeroInfo`, which setData
 * replaces before it redraws. Events either renew that record and redraw the whole panel, or
 * repaint just the part they concern. A unit on trial can be looked at, but gets no buttons for
 * changing its gear and no choice for an empty place.
 */
import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, TouchType, touchInput } from '@/engine';
import '@/units/gear/chipData';
import '@/units/gear/equipData';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { playOnce } from '@/ui/motion/playOnce';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { inFront } from '@/ui/screens/inFront';
import { openScreen } from '@/ui/screens/openScreen';
import '@/units/awake/HeroAwakeManager';
import type { varkonAwakeEqpActInfoPrefab } from '@/units/awake/varkonAwakeEqpActInfoPrefab';
import type { cardChipDetailsPrefab } from '@/units/chips/cardChipDetailsPrefab';
import type { cardWearChipPrefab } from '@/units/chips/worn/cardWearChipPrefab';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { ListedUnit } from '@/units/hub/varkonItem';
import { hear, UNCHANGED, unitToShow } from '@/units/unitNews';
import { DetailsType, type equip_details } from '../promote/equip_details';
import type { equipWakeDetails } from '../promote/equipWakeDetails';
import type { varkonOneKeyForge } from '../promote/varkonOneKeyForge';
import { CHIP_SLOTS, isChipSlotOpen } from './chipSlots';
import type { varkonEquipPrefab } from './varkonEquipPrefab';
import { EQUIP_PLACES, shouldDress, wearBest, wearNothing } from './wearBest';

const HUB = 'mainScene/prefabs/varkonPrefab/';
const EQUIP = 'mainScene/prefabs/CardDetails/cardEquip/';
const AWAKE_ART = 'mainScene/img/varkonAwakePrefab/';

/** All that the selected unit carries, and the way to put it on and off. */
@component('varkonHeroEquipPrefab')
export class varkonHeroEquipPrefab extends Diza {
  /** `selectIndex` is the chip slot that was touched last. */
  selectHeroInfo: (ListedUnit & { selectIndex?: number }) | null = null;

  start(): void {
    this.listen();
    // Equipment places count from 1 like their nodes, while chip slots count from 0 and their
    // nodes from 1, hence the added 1 below.
    for (const pos of EQUIP_PLACES) this.$ui[`_btn_equip${pos}`].on(TouchType.End, () => this.openeEquipPrefab(pos));
    for (const slot of CHIP_SLOTS) this.$ui[`_btn_chip${slot + 1}`].on(TouchType.End, () => this.openChip(slot));
    this.updateUI();
  }

  private listen(): void {
    const { Event } = Invoke;
    // Keeps the selection but has unitToShow settle the record again, for events after which the
    // present one may be out of date.
    const renew = () => this.setData(UNCHANGED);
    hear(EventKeyEnum.VARKONUPDATE, this, {
      updateHeroData: renew,
      refreshReminderHandler: () => this.refreshReminderHandler(),
    });
    // The first of these repaints the places from the record at hand; the second renews the record
    // first.
    hear(EventKeyEnum.VARKONUPDATEUPDATEEQUIP, this, {
      updateEquipInfomation: () => this.updateEquipInfomation(),
      updateResetEquipShowUI: renew,
    });
    hear(EventKeyEnum.VARKONAWAKEACTIVE, this, { udpateToggleAwakeState: () => this.updateHeroEquipAwakeState() });
    Event.on(EventKeyEnum.PILOT_SELECT, renew, this);
    Event.on(EventKeyEnum.change_bag_chipList, () => this.updateChkOpenChipPos(), this);

    const play = inFront(this, this.play);
    const effects = {
      VARKONHEROUPGRADEEFFECT: '0048_yxsj1',
      VARKONHEROUPGRADSTAREEFFECT: '0049_yxsx',
      UPDATEHEROSTEPS: '0050_yxtp',
    };
    // The keys above double as names in EventKeyEnum. Object.entries widens them to plain strings,
    // which is why the cast is needed.
    for (const [event, effect] of Object.entries(effects)) {
      Event.on(EventKeyEnum[event as keyof typeof effects], () => play(effect), this);
    }
  }

  private play(effect: string): void {
    playOnce(this.$ui._spine_node, `spine/uiSpine/${effect}`);
  }

  /**
   * May be called before the panel has started: updateUI then returns early, and the call at the
   * end of start draws the unit.
   */
  setData(idAlias: string): void {
    this.selectHeroInfo = unitToShow(idAlias, this.selectHeroInfo);
    this.updateUI();
  }

  updateUI(): void {
    const unit = this.selectHeroInfo;
    if (!unit || !this.isStarted) return;
    this.updateEquipInfomation();
    this.refreshReminderHandler();
    this.updateHeroEquipAwakeState();
    const { _companions, _nodeTry, _btn_oneWear, _btn_oneUnWear, _btn_oneForge } = this.$ui;
    _companions.$unitCompanions.setData(unit);
    const isOwn = !unit.c_isTry;
    _nodeTry.active = !isOwn;
    // Has to be read before the next line overwrites it. Only a change from dressing to undressing
    // within this one pass holds the touch back.
    const wasBare = _btn_oneWear.active;
    // At most one of the two buttons shows. A bare unit gets the one for dressing; a unit with
    // four pieces and nothing better free gets the one for undressing; a unit on trial gets
    // neither.
    _btn_oneWear.active = isOwn && shouldDress(unit);
    _btn_oneUnWear.active = isOwn && !_btn_oneWear.active;
    // The next tap would take off what this one has put on.
    if (wasBare && _btn_oneUnWear.active) touchInput.holdBack(_btn_oneUnWear);
    _btn_oneForge.active = isOwn;
  }

  private refreshReminderHandler(): void {
    const { idAlias } = this.selectHeroInfo ?? {};
    if (!idAlias) return;
    const { _btn_oneWear, _btn_oneForge } = this.$ui;
    const at = (pos: number) => ({ heroIdAlias: idAlias, pos, isAllHero: true });
    for (const slot of CHIP_SLOTS) {
      // The two lists are paired by position: the first reminder gets the unit with its slot, the
      // second the key of the worn chip, which is undefined for an empty slot.
      const { $Reminder } = this.$ui[`_node_chipRed${slot + 1}`];
      const worn = Invoke.heroData.getHeroWearChipInfo(this.selectHeroInfo!, slot)?.idAlias;
      $Reminder.refreshReminder([Red.MainHeroChipByHeroIdAliasAndPos, Red.chipDevelop], [at(slot), worn], true);
    }
    for (const pos of EQUIP_PLACES) {
      this.$ui[`_btn_equip${pos}`].$Reminder.refreshReminder(Red.MainHeroEquipByHeroIdAliasAndPos, at(pos));
    }
    _btn_oneWear.$Reminder.refreshReminder(Red.HeroEquipAllPosWear, idAlias);
    _btn_oneForge.$Reminder.refreshReminder(Red.ONEKEYFORGEREDPOINT, { idAlias });
  }

  // ---- Equipment

  updateEquipInfomation(): void {
    // Events can arrive while no unit is selected, so the methods that repaint a part check this
    // for themselves.
    const unit = this.selectHeroInfo;
    if (!unit) return;
    for (const pos of EQUIP_PLACES) {
      const slot = this.$ui[`_btn_equip${pos}`];
      // Null both for an empty place and for a worn piece that is not among the player's
      // equipment; either way the placeholder shows and the icon and lock are hidden.
      const piece = pieceAt(unit, pos);
      slot.getChildByName('_img')!.active = !piece;
      slot.getChildByName('equip_lock')!.active = Boolean(piece?.lock);
      showIcon(slot.getChildByName('_itemIconPrefab')!, piece);
    }
    // Chips are repainted along with the equipment, so updateUI needs no call of its own for them.
    this.updateChkOpenChipPos();
  }

  openeEquipPrefab(pos: number): void {
    const heroInfo = this.selectHeroInfo;
    if (!heroInfo) return;
    const { c_isTry } = heroInfo;
    // A filled place opens the details, in the `shown` type for a unit on trial. An empty one
    // opens the list of pieces, or nothing for a unit on trial.
    if (pieceAt(heroInfo, pos)) {
      openScreen<equip_details>(`${EQUIP}equip_details`, 'Canvas', {
        info: heroInfo,
        pos,
        type: c_isTry ? DetailsType.shown : DetailsType.unit,
      });
    } else if (!c_isTry)
      openScreen<varkonEquipPrefab>(`${HUB}varkonEquipPrefab`, 'Canvas', { heroInfo, equipPos: pos });
  }

  _onBtn_oneWearTouchEnd(): void {
    if (this.selectHeroInfo) wearBest(this.selectHeroInfo);
  }

  _onBtn_oneUnWearTouchEnd(): void {
    if (this.selectHeroInfo) wearNothing(this.selectHeroInfo);
  }

  _onBtn_oneForgeTouchEnd(): void {
    if (this.selectHeroInfo) openScreen<varkonOneKeyForge>(`${HUB}varkonOneKeyForge`, 'Canvas', this.selectHeroInfo);
  }

  // ---- Chips

  updateChkOpenChipPos(): void {
    const unit = this.selectHeroInfo;
    if (!unit) return;
    for (const slot of CHIP_SLOTS) {
      const node = this.$ui[`_btn_chip${slot + 1}`];
      // Open also when the unit is too weak but wears a chip there, so that this chip stays
      // visible.
      const isOpen = canTouchChip(unit, slot);
      const worn = Invoke.heroData.getHeroWearChipInfo(unit, slot);
      const chip = worn && Invoke.chipData.getDataByIdAlias(worn.idAlias, true);
      node.getChildByName('lock')!.active = !isOpen;
      // The sign for adding needs an open slot, no chip and a unit that is not on trial.
      node.getChildByName('add')!.active = isOpen && !chip && !unit.c_isTry;
      showIcon(node.getChildByName('_itemIconPrefab')!, isOpen ? chip : null);
    }
  }

  private openChip(slot: number): void {
    const unit = this.selectHeroInfo;
    if (!unit) return;
    // The same test as for the lock sign, so a slot drawn as locked answers with the toast and
    // nothing else.
    if (!canTouchChip(unit, slot)) {
      TooltipText.i18nShow(`chipunlockdesc${slot + 1}`);
      return;
    }
    // Writes the slot into the selected record itself, not into a copy, so the screens opened
    // below learn from the unit which slot was meant.
    const heroInfo = Object.assign(unit, { selectIndex: slot });
    const chipData = Invoke.heroData.getHeroWearChipInfo(unit, slot);
    if (chipData) {
      openScreen<cardChipDetailsPrefab>('public/prefabs/cardChipDetailsPrefab', 'Canvas', {
        chipData,
        heroInfo,
        userType: 2,
      });
    } else if (!unit.c_isTry)
      openScreen<cardWearChipPrefab>('mainScene/prefabs/CardDetails/cardChip/cardWearChipPrefab', 'Canvas', heroInfo);
  }

  // ---- Exclusive equipment

  private get exclusive() {
    // Callers must make sure that a unit is selected, since the null check is waived here.
    const { id, c_isTry } = this.selectHeroInfo!;
    if (c_isTry || AppConst.isIntlVersion()) return null;
    // Units without an exclusive piece are normal, so a missing row is allowed and leads to null.
    return Invoke.Config.getRow('exclusive', { key: 'hero_id', value: id, isAllowRowNull: true });
  }

  updateHeroEquipAwakeState(): void {
    const unit = this.selectHeroInfo;
    if (!unit) return;
    const { _img_equipQua, _img_mask, _img_awakeEq } = this.$ui;
    const row = this.exclusive;
    _img_equipQua.active = row !== null;
    // Nothing below is touched without a row; the hidden frame is the only change.
    if (!row) return;
    const { HeroAwakeManager, Loader } = Invoke;
    const isComing = row.getValFromColName('unlock') === 1;
    // The mask lies over the piece while it is still to come, or while the unit has too few stars.
    // If the limit were 6, a unit with 5 stars would keep the mask and one with 6 would lose it.
    _img_mask.active = isComing || unit.star < HeroAwakeManager.getAwakeLimitMaxStar();
    _img_awakeEq.active = !isComing;
    // An empty column leads to the same picture that the loader gets as its second path below.
    const icon = row.getValFromColName('icon') || 'exclusive_0';
    const folder = `${AWAKE_ART}awakeEquip/`;
    Loader.loadSpriteFrameOr(folder + icon, `${folder}exclusive_0`, _img_awakeEq.$Sprite);
    const star = HeroAwakeManager.getHeroAwakeStrongStar(unit.idAlias);
    // The star is part of the file name: star 3 loads img_awakeQuaEq3.
    Loader.loadSpriteFrame(`${AWAKE_ART}img_awakeQuaEq${star}`, _img_equipQua.$Sprite);
  }

  _onImg_equipQuaTouchEnd(): void {
    // The mask's state decides which screen a tap may open; while it shows, its own handler is the
    // one to act.
    if (this.$ui._img_mask.active || !this.selectHeroInfo) return;
    openScreen<varkonAwakeEqpActInfoPrefab>(`${HUB}varkonAwakeEqpActInfoPrefab`, 'Canvas', this.selectHeroInfo.idAlias);
  }

  _onImg_maskTouchEnd(): void {
    // The check of the unit comes first because the getter reads the unit's fields without one.
    const row = this.selectHeroInfo && this.exclusive;
    if (!row) return;
    // A piece still to come only shows its description; otherwise the mask stands for missing
    // stars, and the details of waking open.
    if (row.getValFromColName('unlock') === 1) TooltipText.i18nShow(row.getValFromColName('des'));
    else openScreen<equipWakeDetails>(`${EQUIP}equipWakeDetails`, 'Canvas', { idAlias: this.selectHeroInfo!.idAlias });
  }
}

/** After a reset a unit may wear a chip for which it is too weak again; the player can still take it off. */
const canTouchChip = (unit: HeroRecord, slot: number): boolean =>
  isChipSlotOpen(unit, slot) || Invoke.heroData.getHeroWearChipInfo(unit, slot) !== null;

/** What the player's equipment has of the piece; units on trial may wear some of their lender's. */
function pieceAt(unit: HeroRecord, pos: number) {
  // Two steps: the unit's own entry gives the key, and the player's equipment gives the record
  // with the lock and the id.
  const worn = Invoke.heroData.getHeroWearEquipInfo(unit, pos);
  return worn && Invoke.equipData.getDataByIdAlias(worn.idAlias, true);
}

/** An icon of something owned, or none. */
function showIcon(icon: Node, piece: { id: number; idAlias: string } | null): void {
  // A hidden icon keeps its former data, which does no harm as setData runs whenever a piece is
  // shown again.
  icon.active = piece !== null;
  if (piece) icon.$itemIconPrefab.setData({ id: piece.id, idAlias: piece.idAlias });
}
