import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { RankType } from '@/rankings/rankTypes';
import { showRanking } from '@/rankings/showRanking';
import '@/player/Reminder';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { inFront } from '@/ui/screens/inFront';
import { openScreen } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { countdown } from '@/ui/widgets/countdown';
import { pveConStarHelper } from '../hub/pveConStarHelper';
import '../hub/starConditions';
import { pveChaptersPrefab } from './pveChaptersPrefab';
import { pveForgottenLandHelper as land, SCREEN, SWEEPS_AGAIN } from './pveForgottenLandHelper';
import './pveForgottenLandItem';
import { chapterCells, levelOf } from './chapterTables';
import type { pveForgottenLandReward } from './pveForgottenLandReward';
import type { pveForgottenLandStarReward } from './pveForgottenLandStarReward';

const FOLDER = 'mainScene/prefabs/pveForgottenLand/';
const CHAPTERS = 'mainScene/prefabs/pveSpaceTimePrefab/pveChaptersPrefab';
const STARS = 30;
/** How many levels, with the chosen one, stay in sight above the next ones. */
const LEVELS_BEFORE = 3;

/** The chapters of the forgotten land, with the levels of one and what the chosen level is about. */
@component('pveForgottenLand')
export class pveForgottenLand extends FullScreen {
  private chapters?: pveChaptersPrefab;

  start(): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_PLANE)) {
      this.node.destroy();
      return;
    }
    Invoke.Event.on(Event.REFRESH_PVEST, this.getInfo, this);
    Invoke.Event.on(Event.PVESP_STARREWARDS, this.showRewards, this);
    Invoke.Event.on(Event.PVEST_CLICK_ITEM, inFront(this, this.showChapter), this);
    land.setChapterId(null);
    this.initScrollView();
    this.loadChapters();
    this.getInfo();
    this.scrollToLevel();
    this.showFlushTime();
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
    UIHelper.addButtonClickSound(this.$ui._btnChallenge, musicType.battle_btn_challenge);
  }

  initScrollView(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'pveForgottenLandItem');
  }

  private loadChapters(): void {
    Invoke.Loader.loadPrefab(CHAPTERS, this.$ui._chapters, (node) => {
      this.chapters = node.getComponent(pveChaptersPrefab)!;
      this.showChapters();
      this.chapters.setScrollviewIndex();
    });
  }

  private showFlushTime(): void {
    const show = () => this.showCountdown();
    if (land.getFlushTime() > Invoke.userData.getServerTime()) show();
    else land.getList({}, show);
  }

  @isComponentValid()
  private showCountdown(): void {
    countdown(this.$ui._labTime, land.getFlushTime(), {
      keys: SWEEPS_AGAIN,
      ended: () => this.showFlushTime(),
    });
  }

  // ---- The chapter

  private getInfo(): void {
    this.showChapters();
    this.showLevels();
    this.showRewards();
  }

  private showChapters(): void {
    const [chapterId] = land.getChapterId();
    const cells = chapterCells(land.getSerData(), chapterId).map((cell) => {
      return { ...cell, isPaying: land.getChapterRewardChapterId(cell.chapter_id) === 0 };
    });
    this.chapters?.setData(cells, chapterId);
  }

  private showChapter({ chapterId }: { chapterId: number }): void {
    const [frontier, lev] = land.getFrontier();
    land.setChapterId(chapterId, chapterId === frontier ? lev : 1);
    this.showLevels();
    this.showRewards();
    this.scrollToLevel();
  }

  private scrollToLevel(): void {
    this.$ui._scrollview.$ScrollViewE.scrollToIndex(Math.max(0, land.getChapterId()[1] - LEVELS_BEFORE));
  }

  private showLevels(): void {
    const [chapterId, selected] = land.getChapterId();
    const { $ScrollViewE } = this.$ui._scrollview;
    const select = (lev: number) => this.selectLevel(lev);
    $ScrollViewE.setScrollviewDatas(land.getLevels(chapterId), { selected, select });
    this.refreshChapterInfo();
  }

  private selectLevel(lev: number): void {
    land.setChapterId(land.getChapterId()[0], lev);
    this.showLevels();
  }

  private showRewards(): void {
    const [chapterId] = land.getChapterId();
    const { _btnStars, _btnChapter, _labStars } = this.$ui;
    _labStars.$Label.string = `${land.getStarByChapterId(chapterId)}/${STARS}`;
    _btnStars.$Reminder.setRedCount(land.getRewardsDataRed(chapterId));
    _btnChapter.$Reminder.setRedCount(land.getChapterRewardChapterId(chapterId) === 0 ? 1 : 0);
  }

  _onBtnStarsTouchEnd(): void {
    openScreen<pveForgottenLandStarReward>(`${FOLDER}pveForgottenLandStarReward`, 'Canvas', {
      chapter_id: land.getChapterId()[0],
    });
  }

  _onBtnChapterTouchEnd(): void {
    openScreen<pveForgottenLandReward>(`${FOLDER}pveForgottenLandReward`, 'Canvas', {
      chapter_id: land.getChapterId()[0],
    });
  }

  // ---- The chosen level

  private get level() {
    return levelOf(...land.getChapterId());
  }

  refreshChapterInfo(): void {
    const { level } = this;
    if (!level) return;
    const { lev, fighting_power, cond_info, dun_id, first_reward } = level;
    const { dunMap = {}, dunStarMap = {} } = land.getSerData();
    const { _labLevel, _combat, _conditions, _scrollviewItem, _common_mask } = this.$ui;
    _labLevel.$i18nLabel.init('13_pvePhantomHall2', [lev]);
    _combat.$Label.string = `${fighting_power}`;
    _conditions.$starConditions.setData({ ids: cond_info, met: dunMap[dun_id] });
    _scrollviewItem.$ScrollViewE.initScrollview(explained(first_reward), 'itemIconPrefab');
    _common_mask.active = Boolean(dunStarMap[dun_id]);
  }

  _onBtnChallengeTouchEnd(): void {
    const { level } = this;
    if (!level) return;
    const { chapter_id, lev, unit_id, cond_info } = level;
    if (!land.isOpen(chapter_id, lev)) {
      TooltipText.i18nShow('5_pveFA_9');
      return;
    }
    land.home = SCREEN;
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_PLANE,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: chapter_id, pveFloor: lev },
      npcGroup: unit_id,
      race_limit: [],
      job_limit: [],
      ...pveConStarHelper.getPriorities(cond_info),
    });
  }

  _onBtnRankTouchEnd(): void {
    showRanking(this, RankType.forgottenLand, { scoreName: 'cracks_21' });
  }
}
