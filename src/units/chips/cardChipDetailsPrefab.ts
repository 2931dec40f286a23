import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { copyJson } from '@/core/copyJson';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { whenOutdated } from '@/net/missed';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { type ChipRecord, type ChipRow, ChipType } from '@/units/gear/chipData';
import type { HeroOfSlot } from './worn/cardWearChipListItem';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { unitChanged } from '../unitNews';
import { developLines } from './cardChipDetailsDevelopListItem';
import type { ShownSkill } from './cardChipDetailsSkillListItem';
import { cardChipHelper } from './cardChipHelper';
import type { cardChipResolvePrefab } from './cardChipResolvePrefab';
import { showChipHead } from './chipAttributes';
import { chipRowOf } from './chipIconPrefab';
import type { cardChipRecasePrefab } from './recast/cardChipRecasePrefab';
import type { cardWearChipPrefab } from './worn/cardWearChipPrefab';

/** Who shows the chip, which decides what can be done with it. */
export enum ChipUse {
  material = 0,
  owned = 1,
  worn = 2,
  wornElsewhere = 3,
  spare = 4,
  item = 5,
  itemSource = 6,
}

export interface ChipDetails {
  chipData: Partial<ChipRecord> & { idAlias: string };
  /** The unit whose slot holds the chip, and which slot that is. */
  heroInfo?: HeroRecord & { selectIndex?: number; c_isTry?: boolean };
  userType?: ChipUse;
  hideMask?: boolean;
  /** The item whose sources can be looked up. */
  id?: number;
}

const FOLDER = 'mainScene/prefabs/CardDetails/cardChip/';
const HUB = 'mainScene/prefabs/varkonPrefab/varkonPrefab';
const RECAST = '_btn_up';
const BUTTONS = ['_btn_unload', '_btn_changeChip', '_btn_unwear', '_btn_wear', RECAST, '_btn_compoound', '_btnDevelop'];
const OFFERED: Partial<Record<ChipUse, readonly string[]>> = {
  [ChipUse.owned]: [RECAST, '_btn_unwear', '_btn_wear'],
  [ChipUse.worn]: [RECAST, '_btn_unload', '_btn_changeChip'],
  [ChipUse.wornElsewhere]: [RECAST, '_btn_unload'],
  [ChipUse.spare]: ['_btn_unwear', '_btn_wear'],
};
/** The worst quality that can still be recast is one above. */
const PLAIN_QUALITY = 2;

/** All about one chip, and what can be done with it where it was opened. */
@component('cardChipDetailsPrefab')
export class cardChipDetailsPrefab extends Diza {
  private details!: ChipDetails;
  private chip!: ChipDetails['chipData'] & { id: number };
  private row!: ChipRow;

  setData(details: ChipDetails): void {
    this.details = details;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.closeCardChipDetailsUI, () => this.node.destroy(), this);
    const chip = this.findChip();
    const row = chip.id ? chipRowOf(chip.id) : null;
    if (!row) {
      this.node.destroy();
      return;
    }
    this.chip = { ...chip, id: row.id };
    this.row = row;
    showChipHead(this.$ui, row.id, row.icon);
    this.$ui._btn_close.active = !this.details.hideMask;
    this.showLock(Boolean(chip.lock));
    whenOutdated(this, () => this.showLock(Boolean(this.findChip().lock)));
    this.showButtons();
    this.showSkills();
  }

  /** The bag names a chip by its key alone; others may hand over one that belongs to somebody else. */
  private findChip(): ChipDetails['chipData'] {
    const { chipData, userType } = this.details;
    const isGiven = userType === ChipUse.item || userType === ChipUse.itemSource;
    if (isGiven && chipData.skill) return chipData;
    return Invoke.chipData.getDataByIdAlias(chipData.idAlias) ?? chipData;
  }

  private showLock(isLocked: boolean): void {
    this.$ui._locked.active = isLocked;
    this.$ui._unlocked.active = !isLocked;
  }

  private showButtons(): void {
    const { userType, heroInfo } = this.details;
    const { _buttons, _btn_lock, _btn_changeChip, _btnDevelop, _btnJumpPaths } = this.$ui;
    const offered = userType === undefined ? [] : (OFFERED[userType] ?? []);
    const isOwn = !heroInfo?.c_isTry;
    for (const name of BUTTONS) this.$ui[name].active = offered.includes(name);
    if (userType === ChipUse.worn) this.offerGrowth();
    const recast = this.$ui[RECAST];
    if (!this.row.ref_expend?.length) recast.active = false;
    recast.$Sprite.grayscale = this.row.quality <= PLAIN_QUALITY;
    _btn_lock.active = isOwn && offered.length > 0;
    _buttons.active = isOwn && offered.length > 0;
    _btnJumpPaths.active = userType === ChipUse.itemSource;
    if (_btnDevelop.active) _btnDevelop.$Reminder.refreshReminder(Red.chipDevelop, this.chip.idAlias);
    if (userType === ChipUse.worn && heroInfo) {
      const { idAlias: heroIdAlias, selectIndex: pos = 0 } = heroInfo;
      const slot = { heroIdAlias, pos, isAllHero: true };
      _btn_changeChip.$Reminder.refreshReminder(Red.MainHeroChipByHeroIdAliasAndPos, slot);
    }
  }

  private offerGrowth(): void {
    const isDeveloped = this.row.type === ChipType.develop;
    this.$ui._btnDevelop.active = isDeveloped;
    this.$ui._btn_compoound.active = !isDeveloped;
  }

  private showSkills(): void {
    const { _skillAttr, _skills, _developAttr, _developSkills, _labNoSkill } = this.$ui;
    const { skill = [], skillLevArr = [], cpSkill } = this.chip;
    const skills: ShownSkill[] = skill.map((id, i) => ({ id, lv: skillLevArr[i] ?? 1 }));
    if (cpSkill) skills.push({ id: cpSkill, lv: 1, bCP: true });
    const lines = this.row.type === ChipType.develop ? developLines(this.chip, this.row) : [];
    _skillAttr.active = skill.length > 0;
    showList(_skills, skills, 'cardChipDetailsSkillListItem');
    _developAttr.active = lines.length > 0;
    showList(_developSkills, lines, 'cardChipDetailsDevelopListItem');
    _labNoSkill.active = skills.length + lines.length === 0;
  }

  // ---- Buttons

  _onBtn_closeTouchEnd(): void {
    this.node.destroy();
  }

  @holdsBack()
  _onBtn_lockTouchEnd(): void {
    const isLocked = this.$ui._locked.active;
    this.showLock(!isLocked);
    cardChipHelper.lockChip(
      this.chip.idAlias,
      () => Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPDATEEQUIP, 'updateEquipInfomation'),
      () => this.isValid && this.showLock(isLocked),
    );
  }

  _onBtn_unloadTouchEnd(): void {
    const { heroInfo } = this.details;
    if (!heroInfo) return;
    const { idAlias, selectIndex: pos = 0 } = heroInfo;
    cardChipHelper.wearChip(idAlias, 1, [{ chipId: this.chip.idAlias, pos }], () => {
      Invoke.Event.emit(EventKeyEnum.drop_chip);
      unitChanged(idAlias);
      if (this.isValid) this.node.destroy();
    });
  }

  _onBtn_changeChipTouchEnd(): void {
    openScreen<cardWearChipPrefab>(`${FOLDER}cardWearChipPrefab`, 'Canvas', this.details.heroInfo as HeroOfSlot);
    this.node.destroy();
  }

  _onBtn_unwearTouchEnd(): void {
    const { idAlias, id } = this.chip;
    openScreen<cardChipResolvePrefab>('public/prefabs/cardChipResolvePrefab', 'Canvas', {
      chipAliasIds: [idAlias],
      chipIds: [id],
    });
  }

  _onBtn_wearTouchEnd(): void {
    openWanted(HUB, 'TopFullScreen', () => Invoke.Event.emit(EventKeyEnum.bagPrefab_CloseEvent));
    this.node.destroy();
  }

  _onBtn_upTouchEnd(): void {
    if (this.row.quality <= PLAIN_QUALITY) return;
    const { heroInfo = null } = this.details;
    openScreen<cardChipRecasePrefab>(
      `${FOLDER}cardChipRecasePrefab`,
      'Canvas',
      copyJson(this.chip as ChipRecord),
      copyJson(heroInfo),
    );
    this.node.destroy();
  }

  _onBtn_compooundTouchEnd(): void {
    openWanted(`${FOLDER}cardChipCompoundPrefab`, 'TopFullScreen');
  }

  _onBtnDevelopTouchEnd(): void {
    const { idAlias } = this.chip;
    openWanted(`${FOLDER}chipDevelop`, 'TopFullScreen', (node) => {
      node.$chipDevelop.setData({ idAlias });
      if (this.isValid) this.node.destroy();
    });
  }

  _onBtn_previewTouchEnd(): void {
    openWanted(`${FOLDER}cardPreviewChipPrefab`, 'Canvas');
  }

  _onBtnJumpPathsTouchEnd(): void {
    itemInfoOtherPrefab.show({ id: this.details.id ?? this.chip.id, idAlias: '' });
  }
}

function showList(list: Node, rows: readonly unknown[], item: string): void {
  list.active = rows.length > 0;
  list.$ScrollViewE.initScrollview(rows, item);
}
