/*
 * Shows a popup with one unit's level, stars, combat, attributes, skills and gear. The player's
 * own unit is read from heroData and opens at once, while that of another player is first asked
 * for and merged with the reply. Both ways end in open, which loads the prefab and hands the unit
 * over; show then fills the header and passes the same data on to the attribute, skill and gear
 * parts.
 */
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import { showAttrs } from '@/player/attrLine';
import { askToOpen } from '@/ui/askToOpen';
import '@/bag/itemIconPrefab';
import '@/ui/widgets/starsPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import '@/units/chips/chipIconPrefab';
import '../cells/heroRaceAndName';
import { showPortrait } from '../cells/showPortrait';
import { getAttrCombat, toTableAttr } from '../data/attributes';
import type { AttrMap } from '../data/HeroRecord';
import '../data/heroData';
import { GetHeroSkillArryById } from '../data/heroSkills';
import type { ChipRecord } from '../gear/chipData';
import type { EquipRecord } from '../gear/equipData';
import { MAIN_ATTRS } from '../results/showGrowth';
import '../skills/skillPrefab';
import { asWorn, ownGear, type WornGear } from './asWorn';

/** A unit as others see it; gear may be missing. */
export interface UnitInfo extends Partial<WornGear> {
  id: number;
  skin?: number;
  star: number;
  level: number;
  syncLevel?: number;
  /** What the attributes are worth, unless it is told. */
  combat?: number;
  attr?: AttrMap;
  c_isTry?: boolean;
}

/** What the server tells of another player's unit. */
interface UnitDetail {
  heroId: number;
  attr: AttrMap;
  equipArr?: EquipRecord[];
  chipArr?: ChipRecord[];
}

const PREFAB = 'public/prefabs/userHeroInfo';
/**
 * The prefab needs a node for each slot under both names, from _equip0 and _chip0 up to _equip3
 * and _chip3.
 */
const SLOTS = 4;

/** What a player's unit can do and what it wears. */
@component('userHeroInfo')
export class userHeroInfo extends PopupView<UnitInfo> {
  /** Shows any player's unit; those of others are asked for. */
  static openUserHeroInfo(userId: number, idAlias: string, unit: UnitInfo, opened?: () => void): void {
    const isOwn = userId === Invoke.userData.getUserInfo().userId;
    // If heroData has no record under this alias, even the player's own unit is asked for like
    // that of another player.
    const own = isOwn && Invoke.heroData.getDataByIdAlias(idAlias);
    if (own) {
      userHeroInfo.open({ ...own, ...ownGear(own) }, opened);
      return;
    }
    const request = { userId, idAliasArr: [idAlias] };
    askToOpen((isWanted) =>
      ask<UnitDetail[]>('game.currencyHandler.getBagDataHeroDetail', request, (details = []) => {
        // The reply may come when nobody waits for it any more; then neither the popup nor the
        // message may appear.
        if (!isWanted()) return;
        // The request goes by alias but the reply is matched by unit id, and of several details
        // with the same id the last one counts.
        const detail = details.findLast(({ heroId }) => heroId === unit.id);
        // The attributes of the reply replace those of the given unit, since they come after its
        // spread.
        if (!detail) TooltipText.i18nShow('userHeroInfo_unknown');
        else userHeroInfo.open({ ...unit, attr: detail.attr, ...asWorn(detail.equipArr, detail.chipArr) }, opened);
      }),
    );
  }

  static open(unit: UnitInfo, opened?: () => void): void {
    LoaderManager.getInstance().loadPrefab(PREFAB, 'Canvas', (node) => {
      node.getComponent(userHeroInfo)!.setData(unit);
      opened?.();
    });
  }

  protected show(unit: UnitInfo): void {
    const { id, skin, star, level, syncLevel, combat, attr = {} } = unit;
    const { $ui } = this;
    $ui._heroRaceAndName.$heroRaceAndName.setData({ id });
    // A sync level of 0 counts as none: level 40 with sync level 230 shows Lv.230, with 0 it shows
    // Lv.40.
    $ui._labLevel.$Label.string = `Lv.${syncLevel || level}`;
    $ui._starsPrefab.$starsPrefab.setStar(star);
    // A combat of 0 is treated like a missing one and worked out from the attributes.
    $ui._labCombat.$Label.string = `${Math.floor(combat || getAttrCombat(attr, true))}`;
    $ui._imgTry.active = Boolean(unit.c_isTry);
    showPortrait(skin || id, $ui._portrait, $ui._picture);
    this.showAttributes(attr);
    this.showSkills(unit);
    this.showGear(unit);
  }

  /** The main attributes, and what else it has. */
  private showAttributes(attr: AttrMap): void {
    const named = toTableAttr(attr);
    // Only the others are dropped when they are zero or missing; the main attributes stay in the
    // list whatever their value. The names must be table names here, so toTableAttr has to come
    // first.
    const others = Object.keys(named).filter((name) => named[name] && !MAIN_ATTRS.includes(name));
    showAttrs(this.$ui._attrs.children, [...MAIN_ATTRS, ...others], named, { isSum: true });
  }

  private showSkills({ id, star, level, syncLevel }: UnitInfo): void {
    const hero_level = syncLevel || level;
    const skills = GetHeroSkillArryById(id).map((skillId, index) => {
      return { heroID: id, index, skillId, hero_level, hero_star: star };
    });
    this.$ui._skills.$ScrollViewE.initScrollview(skills, 'skillPrefab');
  }

  private showGear({ wearEquipMap = {}, wearChipMap = {} }: UnitInfo): void {
    const [pieces, chips] = [Object.values(wearEquipMap), Object.values(wearChipMap)];
    for (let slot = 0; slot < SLOTS; slot++) {
      // Equipment counts its positions from 1 and chips from 0, so slot 0 takes the piece with pos
      // 1 but the chip with pos 0, and slot 3 takes pos 4 and pos 3.
      const piece = pieces.find(({ pos }) => pos === slot + 1);
      const icon = this.$ui[`_equip${slot}`];
      icon.active = piece !== undefined;
      if (piece) {
        const { id, strong } = piece;
        icon.$itemIconPrefab.setData({ id, fixEquipStrongLevel: strong, isClickShowInfo: true });
      }
      const chip = chips.find(({ pos }) => pos === slot);
      this.$ui[`_chip${slot}`].active = chip !== undefined;
      if (chip) this.$ui[`_chip${slot}`].$chipIconPrefab.setData(chip);
    }
  }
}
