import { EventKeyEnum } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { pageQuery } from '@/core/pageQuery';
import { heroVoiceType, musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component, type NodeTouchEvent, type TouchPoint } from '@/engine';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { UIHelper } from '@/ui/UIHelper';
import { showLevel } from '@/units/cells/showLevel';
import { CurEmbattleMgr as Cur } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import { HeroLayer } from './HeroLayer';
import { showQueueBadge } from './queueBadge';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<AddMoveEvent, [move: AddMove]> {
    [EventKeyEnum.battle_add_mecha_to_null_pos]: [order: AddOrder];
    [EventKeyEnum.battle_del_mecha_by_idAlias]: [order: RemoveOrder];
  }
}

type AddMoveEvent =
  | EventKeyEnum.battle_drag_add_mecha_start
  | EventKeyEnum.battle_drag_add_mecha_move
  | EventKeyEnum.battle_drag_add_mecha_end;

export interface AddOrder {
  heroData: EmbattleHeroInfo;
  callChangeHeros?: boolean;
}

export interface RemoveOrder {
  idAlias: string;
  callChangeHeros?: boolean;
  bHeroNullTip?: boolean;
}

/** What takes a unit from the list into the field. */
export interface AddMove {
  heroData: EmbattleHeroInfo;
  posWorld: { x: number; y: number };
  posWorldStart: { x: number; y: number };
}

/** The top layer of a unit's cell: what is to be known of it. A tap places the unit, a long press takes it along. */
@component('embattleHero')
export class embattleHero extends HeroLayer {
  /** The queue in which the unit stands; 0 for none. */
  private queueId = 0;
  /** The finger that takes the unit along. */
  private dragging: TouchPoint | null = null;

  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.embattle_changeHeros, this.updateQueue, this);
  }

  protected show(info: EmbattleHeroInfo): void {
    super.show(info);
    const { Card, Loader } = Invoke;
    const { _labLv, _imgRace, _imgGrade, _starsPrefab, _imgFriendhelp, _imgTry, _imgMemoryTry, _imgLock } = this.$ui;
    showLevel(_labLv, info, pageQuery('showHeroId') === '1' ? `(${info.id})` : '');
    Loader.loadSpriteFrame(`$bundleRes/public/preload/race/${Card.GetRaceById(info.id)}`, _imgRace.$Sprite);
    const grade = `$bundleRes/public/preload/card/img_grade_${Card.GetRarityById(info.id)}`;
    Loader.loadSpriteFrame(grade, _imgGrade.$Sprite);
    _starsPrefab.$starsPrefab.setStar(info.star);
    _imgFriendhelp.active = Boolean(info.isFriendHelp);
    _imgTry.active = Boolean(info.c_isTry);
    _imgMemoryTry.active = Boolean(info.c_isTryMemory);
    _imgLock.active = !info.c_isShow && Cur.isEmbattleLockHeroId(info.id);
    this.updateQueue();
    this.showHp(info);
  }

  /** Marks those who stand in a queue. */
  private updateQueue(): void {
    const info = this.data;
    if (!info || !this.isStarted) return;
    this.queueId = info.c_isShow || this.isDead ? 0 : Cur.getQueueByIdAlias(info.idAlias);
    const { _imgSelect, _imgSelectOther, _imgQueue, _labQueue } = this.$ui;
    const isHere = this.queueId === Cur.getCurEmbattleQueueId();
    _imgSelect.active = this.queueId > 0 && isHere;
    _imgSelectOther.active = this.queueId > 0 && !isHere;
    showQueueBadge(_imgQueue, _labQueue, this.queueId);
  }

  /** In the dimension war units keep their damage. */
  private showHp({ hpRate, c_isShow }: EmbattleHeroInfo): void {
    const { _progressBarRift, _labHprateRift } = this.$ui;
    _progressBarRift.active = HeroLayer.isDimensionWar() && !c_isShow;
    if (!_progressBarRift.active) return;
    _progressBarRift.$ProgressBar.progress = hpRate;
    _labHprateRift.$Label.string = `${Math.floor(100 * hpRate)}%`;
  }

  @holdsBack()
  _onImgTouchTouchEnd(): void {
    const info = this.data;
    if (!info || info.c_isShow || this.isDead) return;
    if (Cur.isEmbattleLockHeroId(info.id)) {
      TooltipText.i18nShow('5_embattle_12');
      return;
    }
    UIHelper.playAudioById(musicType.battle_btn_hero);
    if (this.queueId === 0) this.addFree(info);
    else if (this.queueId === Cur.getCurEmbattleQueueId()) this.takeOff(info);
    else this.askToMove(info, this.queueId);
  }

  private addFree(info: EmbattleHeroInfo): void {
    const refusal = refusalOf(info);
    if (refusal) {
      TooltipText.i18nShow(refusal);
      return;
    }
    UIHelper.playHeroVoice(info.id, heroVoiceType.hero_team);
    this.add(info);
  }

  private add(heroData: EmbattleHeroInfo): void {
    Invoke.Event.emit(EventKeyEnum.battle_add_mecha_to_null_pos, { heroData, callChangeHeros: true });
  }

  private takeOff({ idAlias }: EmbattleHeroInfo): void {
    const order = { idAlias, callChangeHeros: true, bHeroNullTip: true };
    Invoke.Event.emit(EventKeyEnum.battle_del_mecha_by_idAlias, order);
  }

  private askToMove(info: EmbattleHeroInfo, from: number): void {
    if (Cur.isOut(from)) return;
    Confirm.show({
      strTip: '5_pveTactic_32',
      strTipParams: [from],
      cbClickR: () => {
        // It may have grown on another page meanwhile, or been used up.
        const unit = Cur.getEmbattleHeroInfoByIdAlias(info.idAlias);
        if (!unit) return;
        this.add(unit);
        // It stays where it is as long as there is no room for it here.
        if (!Cur.getCurBattleData_heroIdAliasList(Cur.getCurEmbattleQueueId()).includes(info.idAlias)) return;
        const rest = Cur.getCurBattleData_heroIdAliasList(from).map((alias) => (alias === info.idAlias ? null : alias));
        Cur.setCurBattleData_heroIdAliasList(from, rest);
        Invoke.Event.emit(EventKeyEnum.embattle_changeHeros);
      },
    });
  }

  // ---- Dragging into the field

  _onImgTouchTouchLong(_node: unknown, { touch, anotherDrags }: NodeTouchEvent): void {
    if (anotherDrags) return;
    const info = this.data;
    if (!info || info.c_isShow || this.isDead || this.queueId > 0 || Cur.isEmbattleLockHeroId(info.id)) return;
    const refusal = refusalOf(info);
    if (refusal) {
      TooltipText.i18nShow(refusal);
      return;
    }
    touch.claim(this.$ui._imgTouch);
    this.dragging = touch;
    this.tellDrag(EventKeyEnum.battle_drag_add_mecha_start, touch);
  }

  _onImgTouchTouchMove(_node: unknown, { touch }: NodeTouchEvent): void {
    if (this.dragging === touch) this.tellDrag(EventKeyEnum.battle_drag_add_mecha_move, touch);
  }

  /** A long press never ends as a tap. */
  _onImgTouchTouchCancel(_node: unknown, { touch, simulated }: NodeTouchEvent): void {
    if (this.dragging !== touch || simulated) return;
    this.dragging = null;
    this.tellDrag(EventKeyEnum.battle_drag_add_mecha_end, touch);
  }

  private tellDrag(event: AddMoveEvent, { location, start }: NodeTouchEvent['touch']): void {
    const move: AddMove = { heroData: this.data!, posWorld: location, posWorldStart: start };
    Invoke.Event.emit(event, move);
  }
}

/** The text key of why a free unit can't join the current queue. */
function refusalOf(info: EmbattleHeroInfo): string | null {
  if (Cur.isExistHeroEmbattleHeroIdMap(info.id) || Cur.isExistHeroEmbattleIdAliasMap(info.idAlias)) {
    return '3_embattleHeroSelect16';
  }
  if (Cur.isLimitFriendHelpCountByCurQueue(info)) return '5_embattle_14';
  if (Cur.isLimitFriendHelpCountByScene(info)) return '5_embattle_15';
  return Cur.isLimitOneTry(info) ? '5_embattle_19' : null;
}
