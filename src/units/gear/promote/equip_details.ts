import { showItemBanner, showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { EquipRecord } from '@/units/gear/equipData';
import { equipConfig } from '@/units/gear/forge';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { unitChanged } from '@/units/unitNews';
import { suitSkills, type WornPieces } from '../suits';
import type { varkonEquipPrefab } from '../worn/varkonEquipPrefab';
import { pairAttributes, showAttrPairs } from './attrPairs';
import type { equipPromotePrefab } from './equipPromotePrefab';
import { showBlessSkill } from './equipSkills';
import { lightStars } from './refineStars';

interface EquipDetails {
  /** Either the piece itself, or a unit and the place where it wears it. */
  equipdata?: Pick<EquipRecord, 'id' | 'idAlias'> & Partial<EquipRecord>;
  info?: HeroRecord;
  pos?: number;
  type: DetailsType;
  wearEquipMap?: WornPieces;
}

export enum DetailsType {
  unit = 0,
  /** Nothing can be done with the piece. */
  info = 4,
  /** Nor here, but the row of buttons stays. */
  shown = 5,
}

const EQUIP = 'mainScene/prefabs/CardDetails/cardEquip/';
const PICKER = 'mainScene/prefabs/varkonPrefab/varkonEquipPrefab';
const TAKE_OFF = 1;

/** The heights of the window, with skills and without. */
export const TALL = 680;
const SHORT = 330;
/** From its lower edge to the buttons. */
const BUTTONS = 52;

/** All about one piece of equipment, and the ways to change it. */
@component('equip_details')
export class equip_details extends DizaView<EquipDetails> {
  private piece: EquipRecord | null = null;

  protected show(data: EquipDetails): void {
    const piece = pieceOf(data);
    this.piece = piece;
    if (!piece) return;
    const { _icon, _color, _labName, _btnnode, _btn_up, _btn_wear, _btn_unwear } = this.$ui;
    showItemPicture(_icon.$Sprite, piece.id);
    showItemBanner(_color.$Sprite, piece.id);
    _labName.$i18nLabel.init(Invoke.Config.getRowAttr('itemEquip', 'id', piece.id, 'name') ?? '');
    showAttrPairs(this.$ui, pairAttributes(piece.attr ?? [], piece.secondAttrArr ?? []));
    this.showSkills(piece, data.wearEquipMap);

    _btnnode.active = data.type !== DetailsType.info;
    const canAct = data.type !== DetailsType.info && data.type !== DetailsType.shown;
    for (const button of [_btn_up, _btn_wear, _btn_unwear]) button.active = canAct;
    if (!canAct) return;
    const at = { heroIdAlias: piece.toHeroIdAlias, pos: piece.pos ?? data.pos };
    this.$ui._labUp.$i18nLabel.init(this.hasSuit ? 'equip_11' : 'equip_10');
    _btn_up.$Reminder.refreshReminder(Red.MainHeroEquipByHeroIdAliasCostItem, at);
    _btn_wear.$Reminder.refreshReminder(Red.HeroEquipPosWear, at);
  }

  private get hasSuit(): boolean {
    return Boolean(Invoke.Config.getRowAttr('itemEquip', 'id', this.piece!.id, 'suit', true, true));
  }

  private showSkills(piece: EquipRecord, wearEquipMap?: WornPieces): void {
    const { _secondInfo, _bless3, _bless4, _bgProperty, _labHint, _suits, _stars, _strong } = this.$ui;
    const { hasSuit } = this;
    const skills = piece.skill ?? [];
    const opensAt = equipConfig('recast_openlev4') ?? 0;
    const isBlessable = !hasSuit || piece.star >= opensAt;
    _secondInfo.active = hasSuit || skills.some(Boolean);
    this.fitWindow(_secondInfo.active ? TALL : SHORT);
    _labHint.active = !skills.some(Boolean);
    _bgProperty.active = isBlessable;
    _bless3.active = !isBlessable || Boolean(skills[0]);
    _bless4.active = isBlessable && Boolean(skills[1]);
    _suits.active = _stars.active = _strong.active = hasSuit;
    for (const [slot, place] of [3, 4].entries()) {
      const parts = [`_blessIcon${place}`, `_blessName${place}`, `_blessText${place}`].map((name) => this.$ui[name]);
      for (const part of parts) part.active = Boolean(skills[slot]);
      if (skills[slot]) showBlessSkill(parts as never, skills[slot]);
    }
    _labHint.$i18nLabel.init(isBlessable ? 'equipPromote_noSkill' : 'equip_32', [opensAt]);
    if (!hasSuit) return;
    lightStars(this.$ui, '_img_star', piece.star);
    this.$ui._labStrong.$Label.string = `+${piece.strong}`;
    const { toHeroIdAlias = '', id: equipId } = piece;
    const rows = suitSkills(equipId).map((skill) => ({ ...skill, toHeroIdAlias, equipId, wearEquipMap }));
    _suits.$ScrollViewE.initScrollview(rows, 'equip_detailsItem');
  }

  private fitWindow(height: number): void {
    const { _box, _content, _btnnode } = this.$ui;
    _box.height = height;
    _content.y = (height - TALL) / 2;
    _btnnode.y = BUTTONS - height / 2 - _content.y;
  }

  // ---- Buttons

  _onBtn_upTouchEnd(): void {
    const { piece } = this;
    if (!piece) return;
    if (this.isLast(piece)) {
      TooltipText.i18nShow('10_equipPromote_10031');
      return;
    }
    openScreen<equipPromotePrefab>(`${EQUIP}equipPromotePrefab`, 'Canvas', piece);
    this.node.destroy();
  }

  /** Pieces of a suit have several ways to grow, and each says itself when it ends. */
  private isLast({ id }: EquipRecord): boolean {
    return !this.hasSuit && !Invoke.Config.getRowAttr('itemEquip', 'id', id, 'next', true, true);
  }

  _onBtn_wearTouchEnd(): void {
    const { info: heroInfo, pos: equipPos } = this.data!;
    openScreen<varkonEquipPrefab>(PICKER, 'Canvas', { heroInfo: heroInfo!, equipPos: equipPos! });
    this.node.destroy();
  }

  _onBtn_unwearTouchEnd(): void {
    const unit = this.data?.info?.idAlias ?? this.piece?.toHeroIdAlias;
    if (!unit || !this.piece) return;
    cardHelper.wearEquip(unit, TAKE_OFF, [this.piece.idAlias], () => {
      Invoke.Event.emit(EventKeyEnum.update_card_equip);
      this.leave(unit);
    });
  }

  @isComponentValid()
  private leave(unit: string): void {
    unitChanged(unit);
    this.node.destroy();
  }

  _onImg_maskTouchEnd(): void {
    this.node.destroy();
  }
}

/** The bag hands in what it knows of the piece, which may be no more than its key. */
function pieceOf({ equipdata, info, pos }: EquipDetails): EquipRecord | null {
  const { equipData, heroData } = Invoke;
  const key = equipdata?.idAlias ?? (info && heroData.getHeroWearEquipInfo(info, pos ?? 0)?.idAlias);
  const stored = key ? equipData.getDataByIdAlias(key) : null;
  return equipdata ? ({ ...stored, ...equipdata } as EquipRecord) : stored;
}
