import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { SIDE_LAYERS, SlidingScreen, TOP_GROUPS } from '@/ui/screens/SlidingScreen';
import { skillsOf } from '../hub/bossSkills';
import '../hub/formationCell';
import { type AbyssFloorEntry, prizesOf } from './abyssTables';
import { pveAbyssHelper } from './pveAbyssHelper';
import type { pveAbyssInvitePrefab } from './pveAbyssInvitePrefab';
import type { pveAbyssRewardsPrefab } from './pveAbyssRewardsPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.ABYSS_LEFT_LIST]: [index: number];
  }
}

const FOLDER = 'mainScene/prefabs/pveAbyss/';
const PICTURES = 'mainScene/img/pveAbyss/';
const [LOCKED, OPEN] = [hex('#7b7b7b'), hex('#d42bd1')];

/** The floors of the abyss: who waits there, what is good against them, and what that brings. */
@component('pveAbyssPrefab')
export class pveAbyssPrefab extends SlidingScreen {
  protected readonly hidden = {
    ...TOP_GROUPS,
    ...SIDE_LAYERS,
    _centerLayer: () => ({ scaleX: 3, scaleY: 3, opacity: 0 }),
  };
  private floors: AbyssFloorEntry[] = [];
  private index = 0;

  start(): void {
    super.start();
    Invoke.Event.on(Event.ABYSS_LEFT_LIST, this.choose, this);
    Invoke.Event.on(Event.ABYSS_NEW_TEAM_REFRESH, this.refresh, this);
    const { _tabs, _btn_flip, _btnTeam } = this.$ui;
    _btn_flip.$Reminder.refreshReminder(Red.pveAbyssFlipRewardCount);
    _btnTeam.$Reminder.refreshReminder(Red.pveAbyssRewardCount);
    this.floors = pveAbyssHelper.getFbConfig();
    _tabs.$ScrollViewE.initScrollview(this.floors, 'pveAbyssTabItemPrefab');
    const current = this.floors.findIndex(({ select }) => select);
    this.choose(Math.max(0, current));
    _tabs.$ScrollViewE.scrollToIndex(this.index, 0);
  }

  private refresh(): void {
    this.choose(this.index);
  }

  private choose(index: number): void {
    this.index = index;
    this.floors = pveAbyssHelper.getFbConfig(index);
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(this.floors);
    const floor = this.floors[index];
    if (floor) this.initBoss(floor);
    this.showBtn();
  }

  private initBoss({ boss_icon, fighting, des, camp_icon, weakness_icon, ...floor }: AbyssFloorEntry): void {
    const { Config, Loader } = Invoke;
    const { _labBoss, _imgBoss, _labPower, _labDes, _imgCamp, _imgWeakness } = this.$ui;
    const bossId = boss_icon.at(-1);
    const boss = Config.getRowInfo('monster', 'bid', bossId);
    _labBoss.$i18nLabel.init(boss?.name ?? '');
    if (boss) Loader.loadSpriteFrame(`$bundleRes/public/heroPicture/${boss.head}`, _imgBoss.$Sprite);
    Loader.loadSpriteFrame(`${PICTURES}type${camp_icon}`, _imgCamp.$Sprite);
    Loader.loadSpriteFrame(`$bundleRes/public/preload/raceIcon/${weakness_icon}`, _imgWeakness.$Sprite);
    _labPower.$i18nLabel.init('7_abyss43', [fighting]);
    _labDes.$i18nLabel.init(des);
    const units = floor.recom_hero.flatMap((id) => (id ? { id, bHideStar: true, isClickShowInfo: true } : []));
    const best = floor.challenge_reward.at(-1)?.[1];
    const prizes = best === undefined ? [] : prizesOf(best);
    const lists: [name: string, cell: string, datas: readonly unknown[]][] = [
      ['_skills', 'pveSkillPrefab', skillsOf(boss?.skill_show, bossId)],
      ['_units', 'itemIconPrefab', units],
      ['_formations', 'pveThunderSpaceFormationItemPrefab', floor.recom_formation],
      ['_rewards', 'itemIconPrefab', explained(prizes.map(({ reward }) => reward))],
    ];
    for (const [name, cell, datas] of lists) this.$ui[name].$ScrollViewE.initScrollview(datas, cell);
  }

  /** Who can't fight here yet learns when. */
  private showBtn(): void {
    const { _btnLayer, _labTip, _labRewardNum } = this.$ui;
    const isOpen = pveAbyssHelper.getCurCycleId() > this.index;
    _btnLayer.active = isOpen;
    _labTip.active = !isOpen;
    const isSoon = pveAbyssHelper.getNextDifficulty() > this.index;
    _labTip.$i18nLabel.init(isSoon ? 'abyssBattle_tips2' : 'abyssBattle_tips1');
    const { left, total } = pveAbyssHelper.getRewardsLeft();
    _labRewardNum.$i18nLabel.init('7_abyss44', [`${left}/${total}`]);
  }

  // ---- Buttons

  /** To the teams of this floor. */
  _onBtnTeamTouchEnd(): void {
    openScreen<pveAbyssInvitePrefab>(`${FOLDER}pveAbyssInvitePrefab`, 'TopFullScreen', this.index);
  }

  _onBtn_flipTouchEnd(): void {
    openScreen(`${FOLDER}pveAbyssFlipPrefab`, 'Canvas');
  }

  _onBtnRewardTouchEnd(): void {
    openScreen<pveAbyssRewardsPrefab>(`${FOLDER}pveAbyssRewardsPrefab`, 'Canvas', this.floors[this.index]);
  }
}

@component('pveAbyssTabItemPrefab')
export class pveAbyssTabItemPrefab extends DizaView<AbyssFloorEntry> {
  protected show({ difficulty, select }: AbyssFloorEntry): void {
    const { _bg, _labDifficulty } = this.$ui;
    const isLocked = difficulty > pveAbyssHelper.getCurCycleId();
    const state = select ? 'sel' : isLocked ? 'lock' : 'nor';
    Invoke.Loader.loadSpriteFrame(`${PICTURES}tab_${state}`, _bg.$Sprite);
    _labDifficulty.$i18nLabel.init('7_abyss19', [difficulty]);
    _labDifficulty.$Label.color = isLocked ? LOCKED : OPEN;
  }

  _onBgTouchEnd(): void {
    Invoke.Event.emit(Event.ABYSS_LEFT_LIST, this.index);
  }
}
