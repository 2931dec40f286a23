import { orderBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { JumpManager } from '@/player/JumpManager';
import { shopPrefab } from '@/shops/shopPrefab';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { inFront } from '@/ui/screens/inFront';
import { openWanted } from '@/ui/screens/openScreen';
import '../data/CardManager';
import type { HeroRecord } from '../data/HeroRecord';
import { levelOf } from '../data/heroGrowth';
import { restrictionOf, wouldBeMissed } from '../growth/materials';
import { centreSetting } from '../growth/substitutes';
import { RACES } from '../hub/unitFilters';
import { offerRelease } from '../star/restrictions';
import { warningOf } from '../star/starUp';
import './asDisassembleItemPrefab';
import type { UnitChoice } from './asDisassembleItemPrefab';
import type { asDisassemblePrefab, Selection } from './asDisassemblePrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ASSEMBLING_DISASSEMBLE_NUM]: [selection: Selection];
  }
}

const PANEL = 'mainScene/prefabs/assemblingPrefab/asDisassemblePrefab';
const SHOP = 103;
/** The stars of those that can be chosen all at once. */
const COMMON_STARS = [2, 3];
const WORDS = { lent: '9_friendhelp_22', locked: '4_wish122' };

/** The player chooses surplus units here and has them taken apart: a screen of its own, and a page of the altar. */
@component('assemblingPrefab')
export class assemblingPrefab extends FullScreen implements UnitChoice {
  private units: HeroRecord[] = [];
  /** Those that the units have on the screen, by their keys. */
  private stars = new Map<string, number>();
  private race = 0;
  /** The keys of the chosen ones, in the order of the choice. */
  private chosen: string[] = [];

  start(): void {
    this.fitIn();
    for (const race of RACES) this.$ui[`_toggleRace_${race}`].on(TOGGLED, () => this.filter(race));
    Invoke.Event.on(EventKeyEnum.ASSEMBLING_REDUCTION_TAG, inFront(this, this.updataUI), this);
    Invoke.Event.on(EventKeyEnum.ASSEMBLING_ONEKEY_SELECT, inFront(this, this.chooseCommon), this);
    followCounts(this.node, () => this.follow());
    openWanted(PANEL, this.$ui._panel, (node) =>
      node.getComponent<asDisassemblePrefab>('asDisassemblePrefab')!.init(this.selection),
    );
  }

  /** The altar has a title bar and a background of its own. */
  private fitIn(): void {
    const isPage = !this.node.TopFullScreen;
    for (const name of ['bg', 'titleBar']) this.node.getChildByName(name)!.active = !isPage;
    if (isPage) this.$ui._content.x = 0;
  }

  // ---- The units

  private get limit(): number {
    return Number(centreSetting('extract_limit')[0] ?? 0);
  }

  private get selection(): Selection {
    const data = this.chosen.flatMap((key) => Invoke.heroData.getDataByIdAlias(key) ?? []);
    return { centre: this.node, data, persentAll: this.limit };
  }

  /** Something was taken apart: the choice begins anew. */
  updataUI(): void {
    this.chosen = [];
    this.follow();
  }

  /** Who was locked, lent or given stars meanwhile isn't taken apart without being chosen again. */
  private follow(): void {
    this.units = orderBy(
      Invoke.Card.GetHeroListByIndex(0),
      [({ idAlias }) => (restrictionOf({ idAlias, lock: 0 }) ? 1 : 0), 'star', levelOf, 'race', 'id'],
      ['asc', 'asc', 'asc', 'desc', 'asc'],
    );
    const same = this.units.filter((unit) => !restrictionOf(unit) && this.stars.get(unit.idAlias) === unit.star);
    const keys = same.map(({ idAlias }) => idAlias);
    this.stars = new Map(this.units.map(({ idAlias, star }) => [idAlias, star]));
    this.choose(this.chosen.filter((key) => keys.includes(key)));
  }

  private get shown(): HeroRecord[] {
    return this.units.filter(({ race }) => !this.race || race === this.race);
  }

  private filter(race: number): void {
    this.race = race;
    this.redraw();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }

  private redraw(): void {
    const { shown } = this;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(shown, this);
    this.$ui._labEmpty.active = shown.length === 0;
  }

  private choose(keys: string[]): void {
    this.chosen = keys;
    this.redraw();
    Invoke.Event.emit(EventKeyEnum.ASSEMBLING_DISASSEMBLE_NUM, this.selection);
  }

  isChosen({ idAlias }: HeroRecord): boolean {
    return this.chosen.includes(idAlias);
  }

  // ---- One by one

  tap(unit: HeroRecord): void {
    if (this.isChosen(unit)) {
      this.choose(this.chosen.filter((key) => key !== unit.idAlias));
      return;
    }
    const restriction = restrictionOf(unit);
    if (restriction) offerRelease(unit, restriction, () => this.isValid && this.redraw(), WORDS);
    else this.askAbout(unit);
  }

  private askAbout(unit: HeroRecord): void {
    const question = warningOf(unit);
    if (question) asToastPrefab.show(question, [], null, () => this.isValid && this.add(unit));
    else this.add(unit);
  }

  private add(unit: HeroRecord): void {
    if (this.chosen.length >= this.limit) TooltipText.i18nShow('4_wish82', [this.limit]);
    else if (!this.isChosen(unit)) {
      this.chosen.push(unit.idAlias);
      // The player may have locked it while he was asked.
      this.follow();
    }
  }

  // ---- All at once

  private chooseCommon(): void {
    const common = this.shown.filter(({ star }) => COMMON_STARS.includes(star));
    const free = common.filter((unit) => !restrictionOf(unit) && !wouldBeMissed(unit));
    this.choose(free.slice(0, this.limit).map(({ idAlias }) => idAlias));
    if (free.length > 0) return;
    const restrictions = common.map(restrictionOf);
    const kept = restrictions.includes('locked') ? '4_wish130' : restrictions.length > 0 ? '4_wish131' : '4_wish92';
    TooltipText.i18nShow(kept, ['<LAN>4_wish134</LAN>']);
  }

  // ---- Buttons

  _onBtnHelpTouchEnd(): void {
    const strText = 'massproduce_help_sale';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }

  _onBtnDrillTouchEnd(): void {
    JumpManager.cmdOpen('assemblyDrill');
  }

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }
}
