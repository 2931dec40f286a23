import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { fortOf } from './FortStore';
import { showFortSkill } from './fortSkill';
import './pveFortHelper';
import './pveSoloFortHelper';

/** Lets the player choose one of a few skills for the rest of a run through a fort. */
@component('pveFASelectSkill')
@ofPlayer
export class pveFASelectSkill extends Popup {
  /** The skill that is marked. */
  static selectSkillId = 0;
  private scene = BATTLE_SCENE.PVE_FORT;

  setBattleScene(scene: BATTLE_SCENE): void {
    this.scene = scene;
    pveFASelectSkill.selectSkillId = 0;
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const offers = fortOf(this.scene)?.getPveFortData().offers ?? [];
    if (!offers.includes(pveFASelectSkill.selectSkillId)) pveFASelectSkill.selectSkillId = offers[0] ?? 0;
    this.$ui._skills!.$ScrollViewE.initScrollview(offers, 'pveFASelectSkillItem');
    // It was chosen before the run was taken up again, or only the answer got lost.
    if (offers.length === 0) this.chosen();
  }

  _onBtnSelectTouchEnd(): void {
    const request = { scene: this.scene, skillId: pveFASelectSkill.selectSkillId };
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
  override _onMaskTouchEnd(): void {}
}

@component('pveFASelectSkillItem')
export class pveFASelectSkillItem extends DizaView<number> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.fortSelectSkill, this.showMark, this);
    super.start();
  }

  protected show(skillId: number): void {
    showFortSkill(this.$ui, skillId);
    this.showMark();
  }

  private showMark(): void {
    this.$ui._select!.active = this.data === pveFASelectSkill.selectSkillId;
  }

  _onTouchEnd(): void {
    pveFASelectSkill.selectSkillId = this.data ?? 0;
    Invoke.Event.emit(EventKeyEnum.fortSelectSkill);
  }
}
