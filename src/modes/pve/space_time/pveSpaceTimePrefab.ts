import { explained } from '@/bag/ItemAmount';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, type Vec2, view } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { friendHelpMgr } from '@/social/friendHelp/friendHelpMgr';
import { GrayTool } from '@/ui/effects/GrayTool';
import '@/ui/map/MapDrag';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { SlidingScreen, TOP_GROUPS } from '@/ui/screens/SlidingScreen';
import { type CracksLevRow, levelsOf } from '../forgotten_land/chapterTables';
import { pveChaptersPrefab } from '../forgotten_land/pveChaptersPrefab';
import { pveForgottenLandHelper as land } from '../forgotten_land/pveForgottenLandHelper';
import { pveConStarHelper } from '../hub/pveConStarHelper';
import '../hub/starConditions';
import { shownLevel, pveSpaceTimeHelper as spaceTime } from './pveSpaceTimeHelper';
import { placeOn } from './pveSpaceTimeItemPrefab';
import './pveStarRewardLayerPrefab';
import type { pveSpaceTimeSweepPrefab } from './pveSpaceTimeSweepPrefab';

const PICTURES = 'mainScene/img/pveSpaceTimePrefab/sp_BG_line_';
const SCREEN = 'mainScene/prefabs/pveSpaceTimePrefab/pveSpaceTimePrefab';
const SWEEP = 'mainScene/prefabs/pveSpaceTimePrefab/pveSpaceTimeSweepPrefab';
const LEVELS = 10;
const STARS = 3;
const SLIDE = 0.15;
const GLIDE = 0.3;

const below = ({ height }: Node) => ({ y: -view.height / 2 - height });

/** A chapter as a map of stars, with what the chosen level is about. */
@component('pveSpaceTimePrefab')
export class pveSpaceTimePrefab extends SlidingScreen {
  protected override readonly hidden = {
    ...TOP_GROUPS,
    _bottomRight: below,
    _bottomLeft: below,
    _map: () => ({ opacity: 0 }),
  };
  private areChaptersOut = false;
  /** Where the chapters and the details of the level belong while they are seen. */
  private shownAt = { x: 0, bottom: 0 };

  start(): void {
    const { _bottomRight, _chapters, _btnFriendHelp, _btnSelect, _map } = this.$ui;
    this.shownAt = { x: _chapters.x, bottom: _bottomRight.$Widget.bottom! };
    _chapters.x = this.chaptersAway;
    super.start();
    _btnFriendHelp.active = friendHelpMgr.isUnclockFriendHelp();
    // Rewards may wait in chapters that aren't shown.
    _btnSelect.$Reminder.refreshReminder(Red.PVESPACETIMEREWARDS);
    spaceTime.setChapterId(null);
    // A level that was dragged with the map isn't chosen.
    _map.$MapDrag.tapped = (place) => this.clickMap(place);
    this.getInfo();
    this.chapters.setScrollviewIndex();
    Invoke.Event.on(Event.REFRESH_PVEST, this.getInfo, this);
    Invoke.Event.on(Event.PVESP_STARREWARDS, this.refreshStarRewardLayer, this);
    Invoke.Event.on(Event.PVEST_CLICK_ITEM, inFront(this, this.clickLevItem), this);
  }

  private getInfo(): void {
    this.initUI();
    this.refreshChapterInfo();
    this.refreshStarRewardLayer();
    this.initShowFindStar();
  }

  // ---- The map

  private initUI(): void {
    const [chapterId, selected] = spaceTime.getChapterId();
    const levels = levelsOf(chapterId);
    this.$ui._labChapter.$Label.string = `${chapterId}`.padStart(2, '0');
    for (const side of [1, 2]) {
      const { $Sprite } = this.$ui[`_ground${side}`];
      Invoke.Loader.loadSpriteFrame(`${PICTURES}${levels[0]?.pic_type ?? 1}_${side}`, $Sprite);
    }
    nodes(this.$ui, '_level', LEVELS, 1).forEach((node, i) => {
      node.active = Boolean(levels[i]);
      node.$pveSpaceTimeItemPrefab.setData(levels[i], i, levels, selected);
    });
    this.showSelected();
    this.chapters.setData(spaceTime.getPveSpaceTimeData(), chapterId);
  }

  /** Brings the chosen level into the middle, as far as the map reaches. */
  private showSelected(): void {
    const { _map } = this.$ui;
    const level = shownLevel();
    if (level) _map.$MapDrag.glideTo({ x: -placeOn(_map, level).x, y: 0 }, GLIDE);
  }

  private clickMap(place: Vec2): void {
    const touched = nodes(this.$ui, '_level', LEVELS, 1).find((node) => node.active && node.transform!.contains(place));
    const level = touched?.$pveSpaceTimeItemPrefab.data;
    if (level) this.clickItem(level);
  }

  private clickItem(level: CracksLevRow): void {
    const refusal = spaceTime.getRefusal(level);
    // The levels of the next chapter can be looked at before they are open.
    const isAhead = refusal?.[0] === '4_SPACE11' && level.chapter_id > land.getFrontier()[0];
    if (refusal && !isAhead) TooltipText.i18nShow(...refusal);
    else this.choose(level.chapter_id, level.lev);
  }

  private choose(chapterId: number, lev: number): void {
    spaceTime.setChapterId(chapterId, lev);
    this.slideChapters(false);
    this.getInfo();
  }

  // ---- The chosen level

  private refreshChapterInfo(): void {
    const level = shownLevel();
    if (!level) return;
    const { dunMap = {}, dunStarMap = {} } = spaceTime.getSerData();
    const { chapter_id, lev, cond_info, dun_id, first_reward } = level;
    const met = dunMap[dun_id] ?? [];
    const { _labLevel, _conditions, _scrollviewItem, _common_mask, _btnChallenge, _labChallenge } = this.$ui;
    _labLevel.$Label.string = `${chapter_id} - ${lev}`;
    _conditions.$starConditions.setData({ ids: cond_info, met });
    _scrollviewItem.$ScrollViewE.initScrollview(explained(first_reward), 'itemIconPrefab');
    _common_mask.active = Boolean(dunStarMap[dun_id]);
    const isDone = cond_info.filter((id) => met.includes(id)).length >= STARS;
    GrayTool.enableButton(_btnChallenge, !isDone);
    _labChallenge.$i18nLabel.init(isDone ? '4_SPACE15' : '3_pveVirtualDrill1');
    this.showSweep();
  }

  private showSweep(): void {
    const { _labSweep, _btnSweep } = this.$ui;
    _labSweep.$i18nLabel.init('4_wish100', [`[${spaceTime.getSweepsLeft()}/${spaceTime.getSweepMax()}]`]);
    _btnSweep.$Reminder.refreshReminder(Red.PVESPACETIMESWEEP);
  }

  _onBtnChallengeTouchEnd(): void {
    const level = shownLevel();
    if (!level) return;
    const refusal = spaceTime.getRefusal(level);
    if (refusal) {
      TooltipText.i18nShow(...refusal);
      return;
    }
    land.home = SCREEN;
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_PLANE,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: level.chapter_id, pveFloor: level.lev },
      npcGroup: level.unit_id,
      race_limit: [],
      job_limit: [],
      ...pveConStarHelper.getPriorities(level.cond_info),
    });
  }

  _onBtnSweepTouchEnd(): void {
    const level = spaceTime.getSweepLevel();
    if (level) openScreen<pveSpaceTimeSweepPrefab>(SWEEP, 'Canvas', level);
    else TooltipText.i18nShow('4_SPACE13', [spaceTime.getSweepStars()]);
  }

  _onBtnFriendHelpTouchEnd(): void {
    friendHelpMgr.openFriendHelp();
  }

  // ---- The chapters

  private get chapters(): pveChaptersPrefab {
    return this.$ui._chapters.children[0].getComponent(pveChaptersPrefab)!;
  }

  private get chaptersAway(): number {
    return -view.width - 100;
  }

  _onBtnSelectTouchEnd(): void {
    this.slideChapters(!this.areChaptersOut);
  }

  /** The chapters take the place of the level's details. */
  private slideChapters(out: boolean): void {
    if (out === this.areChaptersOut) return;
    this.areChaptersOut = out;
    const { _chapters, _bottomRight } = this.$ui;
    const { x, bottom } = this.shownAt;
    for (const node of [_chapters, _bottomRight]) stopTweens(node);
    tween(_chapters)
      .to(SLIDE, { x: out ? x : this.chaptersAway })
      .start();
    // Its margin keeps it there in a window that changes its size.
    const { $Widget, height, y: from } = _bottomRight;
    $Widget.bottom = out ? bottom - height : bottom;
    $Widget.arrange();
    const { y } = _bottomRight;
    _bottomRight.y = from;
    tween(_bottomRight)
      .to(SLIDE, { y, opacity: out ? 0 : 255 })
      .start();
  }

  private clickLevItem({ chapterId }: { chapterId: number }): void {
    const [frontier, lev] = land.getFrontier();
    this.choose(chapterId, chapterId === frontier ? lev : 1);
  }

  private refreshStarRewardLayer(): void {
    this.$ui._stars.$pveStarRewardLayerPrefab.setData({ chapter_id: spaceTime.getChapterId()[0] });
  }

  // ---- Missing stars

  private initShowFindStar(): void {
    const { _btnFindStar } = this.$ui;
    _btnFindStar.active = spaceTime.getFindStarChapter() !== undefined;
    _btnFindStar.$Reminder.setRedCount(spaceTime.getFindStarRed());
  }

  _onBtnFindStarTouchEnd(): void {
    const chapterId = spaceTime.getFindStarChapter();
    if (chapterId === undefined) return;
    spaceTime.setFindStarRed();
    const { dunStarMap = {} } = spaceTime.getSerData();
    const level = levelsOf(chapterId).find(({ dun_id }) => (dunStarMap[dun_id] ?? STARS) < STARS);
    this.choose(chapterId, level?.lev ?? 1);
    this.chapters.setScrollviewIndex();
  }
}
