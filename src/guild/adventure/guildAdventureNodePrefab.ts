import { sum } from 'es-toolkit';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { Position } from '../core/GuildRecord';
import './adventureBattleHelper';
import { type AdventureSlot, type AdventureStageRow, EnemyType } from './adventureMap';
import { cellName } from './adventureRecords';
import type { Difficulty } from './adventureState';
import { guildAdventureData } from './guildAdventureData';
import { guildAdventureHelper } from './guildAdventureHelper';
import './guildAdventureToneUpItem';

const { GUILD_ADV } = BATTLE_SCENE;

/** An enemy of the adventure. Members wear it down together, by fights of the difficulty that each prefers. */
@component('guildAdventureNodePrefab')
export class guildAdventureNodePrefab extends Popup {
  private slot!: AdventureSlot;
  private stageInfo!: AdventureStageRow;
  private difficulty: Difficulty = 1;

  setData(slot: AdventureSlot, stageInfo: AdventureStageRow): void {
    this.slot = slot;
    this.stageInfo = stageInfo;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    for (const event of [EventKeyEnum.GUILDADVENTURE_NODE_REFESH, EventKeyEnum.GUILDADVENTURE_USERDATA_REFESH]) {
      Invoke.Event.on(event, this.refresh, this);
    }
    // The player's position may be another one.
    Invoke.Event.on(EventKeyEnum.GUILD_UPDATE_FLAG, this.showSign, this);
    useTabs(this.$ui._difficulties, '1', (name) => this.choose(Number(name) as Difficulty));
  }

  private refresh(): void {
    this.slot = guildAdventureData.getMapDataByPosXy(this.slot.keyId) ?? this.slot;
    this.updateUI();
  }

  private get enemy() {
    return Invoke.Config.getRowInfo('guild_adv_enemy', 'enemy_id', this.slot.enemyId ?? 0, true);
  }

  protected updateUI(): void {
    const { slot, enemy } = this;
    const { enemy_max_score } = this.stageInfo;
    const { _head, _labEnemy, _labPlace, _progress, _barScore, _labScore } = this.$ui;
    const { _gain, _buff, _btnFight, _labFight, _labFights } = this.$ui;
    if (enemy) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroHead/${enemy.monster}`, _head.$Sprite);
    _labEnemy.$i18nLabel.init(slot.enemy_name ?? '');
    _labPlace.$Label.string = cellName(slot.id_x, slot.id_y);
    const score = Math.min(enemy_max_score, sum(Object.values(slot.userMap ?? {})));
    // The endless boss never falls.
    _progress.active = !slot.isEndlessBoss;
    _barScore.$ProgressBar.progress = score / enemy_max_score;
    _labScore.$Label.string = `${score}/${enemy_max_score}`;
    _gain.active = Boolean(slot.buffId);
    if (slot.buffId) _buff.$guildAdventureToneUpItem.setData(slot.buffId);
    GrayTool.enableButton(_btnFight, slot.isOpen);
    _labFight.$i18nLabel.init(slot.clear ? 'adventure_beaten' : 'guildBoss_challenge');
    _labFights.$i18nLabel.init('9_guild_14', [guildAdventureHelper.getFightsLeft()]);
    this.showDifficulty();
    this.showSign();
  }

  private choose(difficulty: Difficulty): void {
    this.difficulty = difficulty;
    this.updateUI();
  }

  private showDifficulty(): void {
    const { difficulty, enemy } = this;
    const { _labPower, _labGain } = this.$ui;
    _labPower.$i18nLabel.init('adventure_power', [enemy?.power[difficulty - 1] ?? 0]);
    if (this.slot.isEndlessBoss) _labGain.$i18nLabel.init('adventure_endless');
    else _labGain.$i18nLabel.init('adventure_score', [enemy?.score[difficulty - 1] ?? 0]);
  }

  _onBtnFightTouchEnd(): void {
    if (BattlingDataMgr.checkBackBattling(GUILD_ADV)) return;
    const { slot, difficulty, enemy } = this;
    const refusal = this.refusal();
    if (refusal) TooltipText.i18nShow(refusal);
    else if (enemy) {
      const guildAdvInfo = { enemyId: enemy.enemy_id, xy: slot.keyId, difficulty };
      CurEmbattleMgr.goEmbattle({ battleScene: GUILD_ADV, npcGroup: enemy.npc[difficulty - 1], guildAdvInfo });
    }
  }

  /** Why the player can't fight there. */
  private refusal(): string | undefined {
    if (guildAdventureHelper.isCalculateTime()) return '9_guild_48';
    if (!guildAdventureHelper.getCurrentAdventureId()) return 'adventure_notStarted';
    if (this.slot.enemy_type === EnemyType.boss && guildAdventureHelper.isBossLimit()) return 'adventure_guardsFirst';
    if (guildAdventureHelper.isTimesLimit(this.slot.keyId)) return 'adventure_slotDone';
    if (!guildAdventureHelper.isHaveChallengeTime()) return 'adventure_noFights';
    return undefined;
  }

  // ---- The mark by which leaders call members to a slot

  private showSign(): void {
    const { _btnSign, _labSign } = this.$ui;
    _btnSign.active = Invoke.guildData.getOwnPosition() <= Position.submaster;
    _labSign.$i18nLabel.init(guildAdventureHelper.getIsSign(this.slot.keyId) ? 'adventure_unmark' : 'adventure_mark');
  }

  @holdsBack()
  _onBtnSignTouchEnd(): void {
    const { id_x, id_y, keyId } = this.slot;
    guildAdventureHelper.sign(id_x, id_y, guildAdventureHelper.getIsSign(keyId));
  }
}
