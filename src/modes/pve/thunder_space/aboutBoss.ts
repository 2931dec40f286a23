/*
 * Fills two popups about the current cycle of thunder space: one with a boss and his traits, one
 * with the buffs that apply to the player's next floor and to the week. Both read the helper anew
 * whenever they draw and keep no copy of its data; the chosen tab is the one thing held here. Rows
 * of the lists are drawn by prefabs named in the calls, among them the small buff row at the end.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { skillsOf } from '../hub/bossSkills';
import '../hub/formationCell';
import { pveThunderSpaceHelper as thunder } from './pveThunderSpaceHelper';
import { unitIcons } from './pveThunderSpacePrefab';

/** This season's boss and the next one. */
@component('pveThunderSpaceBossPrefab')
export class pveThunderSpaceBossPrefab extends Popup {
  /** The boss of this week, or the next one. */
  private tab: 1 | 2 = 1;

  start(): void {
    this.updateUI();
  }

  /**
   * Stores the tab before drawing, because updateUI takes the boss and both toggles from it.
   */
  private choose(tab: 1 | 2): void {
    this.tab = tab;
    this.updateUI();
  }

  protected updateUI(): void {
    const { tab } = this;
    const boss = tab === 1 ? thunder.getBossConfig() : thunder.getNextBossConfig();
    const { _cunrrent, _next, _race, _imgBoss, _labName, _add, _reduce, _skills, _formations, _units } = this.$ui;
    _cunrrent.$Toggle.isChecked = tab === 1;
    _next.$Toggle.isChecked = tab === 2;
    // The toggles are set by now, so without a boss the tab still follows the tap while the rest
    // stays as it was.
    if (!boss) return;
    const { Bag, Card, Loader } = Invoke;
    Loader.loadSpriteFrame(`$bundleRes/public/preload/raceIcon/${Card.GetRaceById(boss.hero_id)}`, _race.$Sprite);
    Loader.loadSpriteFrame(`$bundleRes/public/userImageBust/${boss.hero_id}`, _imgBoss.$Sprite);
    _labName.$i18nLabel.init(Card.GetNameById(boss.hero_id));
    Bag.setQualityColor(_labName, boss.hero_id);
    _add.$i18nLabel.init(boss.qualitiesDes1);
    _reduce.$i18nLabel.init(boss.qualitiesDes2);
    _skills.$ScrollViewE.initScrollview(skillsOf(boss.skill, boss.hero_id), 'pveSkillPrefab');
    _formations.$ScrollViewE.initScrollview(boss.recom_formation, 'pveThunderSpaceFormationItemPrefab');
    _units.$ScrollViewE.initScrollview(unitIcons(boss.recom_hero), 'itemIconPrefab');
  }

  _onCunrrentTouchEnd(): void {
    this.choose(1);
  }

  _onNextTouchEnd(): void {
    this.choose(2);
  }
}

/** The buffs of the floor to clear next, and of the week. */
@component('pveThunderSpaceBuffPrefab')
export class pveThunderSpaceBuffPrefab extends Popup {
  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const floors = thunder.getFbFloorType(thunder.getCurCycleId());
    // Once every floor is cleared, the next floor is no longer in the table, so the last row
    // stands in: with 30 floors and 31 to come, floor 30 is shown.
    const floor = floors.find((one) => one.floor === thunder.getCurFloor()) ?? floors.at(-1);
    const { week_buff_des = '', recom_hero = [] } = thunder.getBossConfig() ?? {};
    const { _labFloor, _buffs, _labWeek, _units } = this.$ui;
    _labFloor.$i18nLabel.init('7_thunder13', [floor?.floor ?? 1]);
    // The || also replaces a falsy value that is not null, which ?? would hand on to the list.
    _buffs.$ScrollViewE.initScrollview(floor?.floor_buff_des || [], 'pveThunderSpaceBuffItemPrefab');
    _labWeek.$i18nLabel.init(week_buff_des);
    _units.$ScrollViewE.initScrollview(unitIcons(recom_hero), 'itemIconPrefab');
  }
}

@component('pveThunderSpaceBuffItemPrefab')
export class pveThunderSpaceBuffItemPrefab extends DizaView<string> {
  protected show(text: string): void {
    this.$ui._labBuff.$i18nLabel.init(text);
  }
}
