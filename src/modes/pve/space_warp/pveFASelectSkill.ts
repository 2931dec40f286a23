import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { askOr } from '@/net/ask';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { fortOf } from './FortStore';
import { showFortSkill } from './fortSkill';
import './pveFortHelper';
import './pveSoloFortHelper';

/** Lets the player choose one of a few skills for the rest of a run through a fort. */
@component('pveFASelectSkill')
export class pveFASelectSkill extends Popup {
  private scene = BATTLE_SCENE.PVE_FORT;
  /** The skill that is marked. */
  private selected = 0;

  start(): void {
    // It comes by itself, with the first one marked.
    this.$ui._btnSelect.awaitsRest = true;
  }

  setBattleScene(scene: BATTLE_SCENE): void {
    this.scene = scene;
    this.selected = 0;
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const offers = fortOf(this.scene)?.getPveFortData().offers ?? [];
    if (!offers.includes(this.selected)) this.selected = offers[0] ?? 0;
    const select = (skillId: number): void => {
      this.selected = skillId;
      this.updateUI();
    };
    this.$ui._skills.$ScrollViewE.setScrollviewDatas(offers, { selected: this.selected, select });
    // It was chosen before the run was taken up again, or only the answer got lost.
    if (offers.length === 0) this.chosen();
  }

  _onBtnSelectTouchEnd(): void {
    const request = { scene: this.scene, skillId: this.selected };
    askOr(
      'game.fortHandler.selectSkill',
      request,
      () => this.chosen(),
      () => this.updateUI(),
    );
  }

  /** A run that waited for the choice goes on. */
  @isComponentValid()
  private chosen(): void {
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    if (place?.battleScene === this.scene) BattleSceneStartMgr.nextWave(place);
    this.node.destroy();
  }
}

/** The same between two waves, which go on only with a choice. */
@component('pveSWSelectSkill')
export class pveSWSelectSkill extends pveFASelectSkill {
  override start(): void {
    super.start();
    this.$ui._mask.click_sound = '';
  }

  override _onMaskTouchEnd(): void {}
}

interface Selection {
  selected: number;
  select(skillId: number): void;
}

@component('pveFASelectSkillItem')
export class pveFASelectSkillItem extends DizaView<number, Selection> {
  protected show(skillId: number): void {
    showFortSkill(this.$ui, skillId);
    this.$ui._select.active = skillId === this.other?.selected;
  }

  _onTouchEnd(): void {
    if (this.data) this.other?.select(this.data);
  }
}
