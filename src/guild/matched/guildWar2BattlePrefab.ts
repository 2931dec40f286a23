import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { SLOTS } from '@/core/BattleGNS';
import { EventKeyEnum as Event, eventOf } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { type EmbattleHeroInfo, heroInfo } from '@/formation/EmbattleHeroInfo';
import type { EnemySlot } from '@/formation/embattle/embattleEnemyFormation';
import type { OtherLineUp } from '@/player/battleDataHelper';
import { asName, playerName } from '@/player/playerName';
import '@/formation/embattle/embattleEnemyFormationItem';
import { explained } from '@/bag/ItemAmount';
import { formationPosHelper } from '@/formation/formationPosHelper';
import '@/bag/itemIconPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { nodes } from '@/ui/screens/nodes';
import { Popup } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { whenUnitsChange } from '@/units/unitNews';
import type { GuildWar2Member } from './GuildMatchWar';
import { guildWar2Helper } from './guildWar2Helper';
import { HIT_POINTS, lostPoints, showHitPoints } from './hitPoints';
import { combatOf, loadWarTeam, MATCH_LINE_UP, unitsOf } from './matchLineUp';
import type { Enemy } from './matchPages';

/** How strong the enemy is made, in percent; the server knows these as layers 1 to 3. */
const OPTIONS = [80, 100, 120];
const PLAIN = 1;

/** Attacks a member of the enemy's guild, at one of three strengths: each lost point takes away the hardest one left. */
@component('guildWar2BattlePrefab')
export class guildWar2BattlePrefab extends Popup {
  private enemy: Enemy | null = null;
  private lineUp: OtherLineUp = {};

  setData(enemy: Enemy, lineUp: OtherLineUp = {}): void {
    [this.enemy, this.lineUp] = [enemy, lineUp];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
    for (const event of [Event.start_battle, Event.GUILD_NEW_WAR_CLOSE_TIP, Event.GUILD_NEW_WAR_NEW])
      Invoke.Event.on(event, () => this.node.destroy(), this);
    Invoke.Event.on(Event.GUILD_NEW_WAR_HP, this.refreshUI, this);
    Invoke.Event.on(Event.GUILD_NEW_WAR_UPDATE, this.catchUp, this);
    Invoke.Event.on(eventOf.closeUI('embattle'), () => this.loadOwnTeam(), this);
    whenUnitsChange(this, () => this.loadOwnTeam());
  }

  protected updateUI(): void {
    if (!this.enemy) return;
    this.updatePlayerInfo(this.enemy);
    this.initHp(this.enemy);
    const rewards = guildWar2Helper.getRobotConfigData('player_win_reward');
    this.$ui._titleReward.active = rewards.length > 0;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(explained(rewards));
    const queue = this.lineUp.list?.[0];
    if (queue) {
      const units = queue.heroList.map((unit) => unit && heroInfo({ ...unit, id: unit.heroId }));
      showFormation(this.$ui._scrollviewEnemy, queue.formationId, units);
    }
    this.loadOwnTeam();
  }

  private updatePlayerInfo({ nickname, combat = 0, flag, headFrame, userId }: Enemy): void {
    const { _nickName1, _nickName2, _combat2, _head1, _head2 } = this.$ui;
    const own = Invoke.userData.getUserInfo();
    _nickName1.$Label.string = playerName(own.nickname);
    _nickName2.$i18nLabel.init(asName(nickname));
    _combat2.$Label.string = `${combat}`;
    _head1.$headPrefab.setData({ flag: own.flag, headFrame: own.headFrame });
    _head2.$headPrefab.setData({ flag, headFrame, userId });
  }

  private loadOwnTeam(): void {
    loadWarTeam({ enemies: this.lineUp.list }, (own) => {
      if (!this.isValid) return;
      showFormation(this.$ui._scrollviewMy, own.param.battleData[0].formationId, unitsOf(own));
      this.$ui._combat1.$Label.string = `${combatOf(own)}`;
    });
  }

  // ---- Hit points

  private initHp(enemy: Enemy): void {
    for (const [i, option] of this.options.entries()) {
      this.$ui[`_lab_up_level${i}`].$i18nLabel.init('7_guildwar7', [`${OPTIONS[i]}`]);
      option.active = enemy.hp > 0 || this.isOpen(i, enemy);
    }
    this.closeOptions(enemy);
  }

  private closeOptions(member: Pick<GuildWar2Member, 'hp' | 'totalHp'>): void {
    showHitPoints(this.$ui, member);
    for (const [i, option] of this.options.entries()) GrayTool.grayNode(option, !this.isOpen(i, member), 1);
    this.$ui._encourageLayer.active = member.hp <= 0;
  }

  /** Somebody who is defeated can be fought for morale, at plain strength. */
  private isOpen(option: number, member: Pick<GuildWar2Member, 'hp' | 'totalHp'>): boolean {
    return member.hp > 0 ? option < HIT_POINTS - lostPoints(member) : option === PLAIN;
  }

  private get options(): Node[] {
    return nodes(this.$ui, '_btn_property', OPTIONS.length);
  }

  /** Others have fought the same member. */
  private refreshUI(key: string, { hp }: Partial<GuildWar2Member>): void {
    if (!this.enemy || key !== this.enemy.strEnemyKey || hp === undefined || hp < 0) return;
    this.enemy = { ...this.enemy, hp };
    this.closeOptions(this.enemy);
  }

  /** They may have done so while the player was away. */
  private catchUp(): void {
    const { strEnemyKey = '' } = this.enemy ?? {};
    const member = guildWar2Helper.getPairs()?.attack.enemyMemberData?.[strEnemyKey];
    if (member) this.refreshUI(strEnemyKey, { hp: Math.max(0, member.hp) });
  }

  // ---- Buttons

  _onBtn_property0TouchEnd(): void {
    this.attack(0);
  }

  _onBtn_property1TouchEnd(): void {
    this.attack(1);
  }

  _onBtn_property2TouchEnd(): void {
    this.attack(2);
  }

  private attack(option: number): void {
    const enemy = this.enemy!;
    if (!this.isOpen(option, enemy)) return;
    // One that was left half-way goes on, lest it be lost with its try.
    if (BattlingDataMgr.checkBackBattling(MATCH_LINE_UP.scene)) return;
    const guildWarInfo = { strEnemyKey: enemy.strEnemyKey, layer: option + 1, bSkip: false };
    loadWarTeam({ guildWarInfo, enemies: this.lineUp.list }, ({ param }) => {
      if (this.isValid && BattleSceneStartMgr.fight(param)) this.node.destroy();
    });
  }

  _onBtnBzTouchEnd(): void {
    CurEmbattleMgr.goEmbattle({
      battleScene: MATCH_LINE_UP.scene,
      battleMode: MATCH_LINE_UP.mode,
      attackOnlySave: true,
    });
  }
}

/** Units in the order of the formation's places; those beyond the last one have none. */
function showFormation(grid: Node, formationId: number, units: readonly (EmbattleHeroInfo | null)[]): void {
  const posList = formationPosHelper.getFormationPosList(formationId);
  const slots = SLOTS.map((pos): EnemySlot => ({ pos, info: units[posList.indexOf(pos)] ?? null }));
  grid.$ScrollViewE.setScrollviewDatas(slots, { posList });
}
