import { BattleData } from '@/battle/BattleData';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { ParseBattleData } from '@/battle/ParseBattleData';
import type { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { BATTLE_PROCESS } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, loadScene, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { nodes } from '@/ui/screens/nodes';
import { endBattle, leaveBattle } from '../ui/hud/battleEnd';
import '../ui/hud/battleShipSkillIcon';
import { isFort } from '../ui/hud/wayOut';

const SIDE = 1;
/** Seconds that the last blow is still seen. */
const BEFORE_END = 0.5;

/** Lies over a battle that is seen flat: the round, the player's ship, the speed and the ways out. */
@component('battleUI')
export class battleUI extends Diza {
  private nodeShipSkillIcons: readonly Node[] = [];
  private isResumed = false;

  start(): void {
    this.nodeShipSkillIcons = nodes(this.$ui, '_battleShipSkillIcon_', 4);
    this.isResumed = BattleStateMgr.getBattleProcess() === BATTLE_PROCESS.backBattleing;
    const { Event: events } = Invoke;
    events.on(Event.motherShip_changeEnergy, this.showShip, this);
    events.on(Event.newBattleReset, this.showShip, this);
    events.on(Event.battle_set_round, this.showRound, this);
    events.on(Event.battle_end, this.onBattleEnd, this);
    events.on(Event.battleMain_destroy, () => this.node.destroy(), this);
    this.showRound(1);
    this.$ui._btnSkip.active = !isFort();
    this.showShip();
  }

  private showRound(round: number): void {
    this.$ui._labRound.$i18nLabel.init('3_battleUI2', [round]);
  }

  /** Of the player's ship, if there is one. */
  private showShip(): void {
    const fight = BattleInfoMgr.getCurPlayBattleData();
    const { _nodeShipSkillInfo, _labShipEnergy } = this.$ui;
    _nodeShipSkillInfo.active = Boolean(fight && ParseBattleData.isExistShip1(fight.getBattleData()));
    if (!fight || !_nodeShipSkillInfo.active) return;
    const shipEnergy = fight.getShipEnergy(SIDE);
    const skills = ParseBattleData.getShip1SkillGroupIds(fight.getBattleData());
    _labShipEnergy.$Label.string = String(shipEnergy);
    for (const [i, icon] of this.nodeShipSkillIcons.entries()) {
      const skillId = skills[i];
      icon.active = skillId !== undefined;
      if (skillId !== undefined) icon.$battleShipSkillIcon.setData({ id: SIDE, skillId, shipEnergy });
    }
  }

  // ---- Speed

  onPlayToggled(): void {
    if (this.$ui._btnplay.$Toggle.isChecked) BattleData.resume();
    else BattleData.pause();
  }

  onSpeedToggled(): void {
    const isUsual = this.$ui._btnAnimePlaySpeed.$Toggle.isChecked;
    BattleData.setTimeScale(isUsual ? BattleData.timeScale1 : BattleData.timeScale2);
    this.$ui._btnplay.$Toggle.isChecked = true;
  }

  // ---- Ways out

  /** The battle can be taken up again later. */
  _onBtnLeaveTouchEnd(): void {
    if (!BattleStateMgr.isPlayVideo()) BattlingDataMgr.setCurPlayBattleProgress();
    if (Invoke.getCurSceneName() === 'mainScene') Invoke.Event.emit(Event.switch_main, 'home');
    else void loadScene('mainScene');
    leaveBattle();
  }

  /** Nothing more is shown; what plays right now still comes to its end. */
  _onBtnSkipTouchEnd(): void {
    BattleData.resume();
    Invoke.Event.emit(Event.battle_skip);
    BattleInfoMgr.getCurPlayBattleInfo()?.toEnd();
  }

  private onBattleEnd(info: PlayBattleInfo): void {
    this.scheduleOnce(() => endBattle(info, this.isResumed), BEFORE_END);
  }
}
