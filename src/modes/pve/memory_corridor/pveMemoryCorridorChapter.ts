/*
 * Shows the chapter that the player has reached on one line, its next level, and the list of
 * chapters around it. `type` picks the normal or the hidden line, and the helper supplies the
 * position, which is read again at each drawing. A challenge first shows a talk that is new to the
 * player and then opens the line-up with the level's enemies. After a battle the refresh event
 * either redraws the screen or closes it, if the line has moved on to another big chapter.
 */
import { explained } from '@/bag/ItemAmount';
import { plotTipsType } from '@/battle/plotTipsType';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import '@/bag/itemIconPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { FullView } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { showPortrait } from '@/units/cells/showPortrait';
import { pveConStarHelper } from '../hub/pveConStarHelper';
import '../hub/starConditions';
import type { plotTipsPrefab } from '@/mainline/events/plotTipsPrefab';
import { explainMemories } from './pveMemoryCorridor';
import { type MemoryChapter, MemoryLine, pveMemoryCorridorHelper as memory } from './pveMemoryCorridorHelper';

interface Chapters {
  /** Whose chapters are listed. */
  big_chapter: number;
  type: MemoryLine;
}

const TALK = 'public/prefabs/plotTipsPrefab';
const PICTURES = 'mainScene/img/pveMemoryCorridor/';

/** The chapter in which the player is, with its next level. */
@component('pveMemoryCorridorChapter')
export class pveMemoryCorridorChapter extends FullView<Chapters> {
  /**
   * Set at each drawing and compared on a refresh: when a victory at 1304 leads on to 2101, it
   * still holds 1 while the helper says 2, and the screen closes.
   */
  private shownBigChapter = 0;

  start(): void {
    memory.saveTodayOpen();
    Invoke.Event.on(Event.REFRESH_MEMORYCORRIDOR, this.onChange, this);
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
    UIHelper.addButtonClickSound(this.$ui._btnChallenge, musicType.battle_btn_challenge);
    super.start();
  }

  /** Behind its last level the story goes on elsewhere. */
  private onChange(): void {
    if (this.data && memory.getBigChapter(this.data.type) !== this.shownBigChapter) this.node.destroy();
    else this.updateUI();
  }

  private get level() {
    return Invoke.Config.getRowInfo('memory_lev', 'id', memory.getChapterId(this.data!.type), true);
  }

  /**
   * True while the line still stands in a chapter whose levels are all won. Where a victory leads
   * on to the next chapter, the count starts again there, so this mainly holds at the end of what
   * is open.
   */
  private get isDone(): boolean {
    const { type } = this.data!;
    const row = memory.getChapterRow(memory.getBigChapter(type), memory.getChapter(type));
    return row !== undefined && memory.getChapterPass(type) >= row.max_lev;
  }

  protected show({ type }: Chapters): void {
    this.shownBigChapter = memory.getBigChapter(type);
    const chapter = memory.getChapterRow(this.shownBigChapter, memory.getChapter(type));
    const { level } = this;
    // Without data from the server the level id is 0 and has no row, so nothing is drawn.
    if (!chapter || !level) return;
    const { chapter_name, max_lev, reward, hero_id } = chapter;
    const passed = memory.getChapterPass(type);
    const { _labTitle, _labLevel, _labProgress, _bar, _labChallenge, _btnChallenge, _completed, _itemIconPrefab } =
      this.$ui;
    _labTitle.$i18nLabel.init(chapter_name);
    _labLevel.$i18nLabel.init('memory_level', [memory.getChapterLv(type), max_lev]);
    _labProgress.$Label.string = `${passed}/${max_lev}`;
    _bar.$ProgressBar.progress = passed / max_lev;
    _labChallenge.$i18nLabel.init(this.isDone ? 'memory_4' : '3_pveVirtualDrill1');
    _completed.active = this.isDone;
    GrayTool.grayNode(_btnChallenge, this.isDone);
    // Only the first reward of the chapter has a place here; those of the level are listed in full
    // below.
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    this.$ui._rewards.$ScrollViewE.initScrollview(explained(level.reward), 'itemIconPrefab');
    // Undefined for a level that has no record yet.
    const met = memory.getRecodeMap()[level.id]?.list;
    this.$ui._conditions.$starConditions.setData({ ids: level.clearance_info, met });
    this.$ui._chapters.$ScrollViewE.initScrollview(
      this.chapters().map((line) => ({ line })),
      'pveMemoryCorridorChapterItem',
    );
    if (hero_id) showPortrait(hero_id, this.$ui._lihui, this.$ui._picture);
  }

  /**
   * The normal line lists the chapters of its big chapter, locked ones included. The hidden line
   * lists as many as are open, whatever their big chapter: with two open, the first two hidden
   * rows of the table. This needs those rows to stand in the order in which they open.
   */
  private chapters(): MemoryChapter[] {
    const { big_chapter, type } = this.data!;
    const rows = Invoke.Config.getRowInfos('memory_chapter');
    if (type === MemoryLine.common) return rows.filter((row) => row.big_chapter === big_chapter && row.type === type);
    return rows.filter((row) => row.type === type).slice(0, memory.getHideChapterNum());
  }

  // ---- Battles

  /** New talks come before the line-up. */
  _onBtnChallengeTouchEnd(): void {
    const { level } = this;
    if (!level || this.isDone) return;
    const { type } = this.data!;
    const event = Invoke.Config.getRowInfo('memory_event', 'event_id', level.event_id);
    // The table leaves `talk_id` empty where there is no talk. That becomes 0, which is never
    // above the record, so the line-up opens at once.
    const talk = Number(event?.talk_id) || 0;
    const known = type === MemoryLine.common ? memory.getCommonRecord() : memory.getHideRecord();
    // Used in two ways: called directly if the talk is known, or handed to the talk screen to be
    // called at its end.
    const endEvent = (): void => this.openLineUp(type, level.id, event?.unit_id ?? 0);
    // One number per line is enough as long as talk ids rise along the story: with 101 on record,
    // 101 is skipped and 102 would be shown.
    if (talk <= known) endEvent();
    else {
      // Saved before the talk opens, so one that is broken off doesn't come again.
      memory.saveRecord(type, talk);
      const plotType = plotTipsType.pveMEMORYCORRIDOR;
      openScreen<plotTipsPrefab>(TALK, 'Canvas', {
        event_id: talk,
        plotType,
        after_talk_id: talk,
        endEvent,
        isEmbattle: true,
      });
    }
  }

  private openLineUp(pveSubType: MemoryLine, pveFloor: number, npcGroup: number): void {
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.MEMORYCORRIDOR,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType, pveFloor },
      npcGroup,
      ...pveConStarHelper.getPriorities(this.level?.clearance_info ?? []),
    });
  }

  _onBtnHelpTouchEnd(): void {
    explainMemories();
  }
}

/** A chapter in the list. */
@component('pveMemoryCorridorChapterItem')
export class pveMemoryCorridorChapterItem extends DizaView<{ line: MemoryChapter }> {
  /** Below 0 it is locked, above it is done. */
  private get state(): number {
    const { type, chapter, big_chapter, max_lev } = this.data!.line;
    if (type === MemoryLine.hidden) {
      // Behind the last one there is none to go on to.
      return Math.sign(memory.getBigChapter(type) - big_chapter) || Number(memory.getChapterPass(type) >= max_lev);
    }
    // The player's big chapter, and how many of its normal chapters are done.
    const current = [memory.getBigChapter(type), memory.getCompleteChapter()] as const;
    if (big_chapter !== current[0]) return Math.sign(current[0] - big_chapter);
    // With chapter 1 done and the player in chapter 2, chapter 1 gives 1, chapter 2 gives 0 and
    // chapter 3 gives -1.
    return chapter <= current[1] ? 1 : Math.min(0, memory.getChapter(type) - chapter);
  }

  protected show({ line }: { line: MemoryChapter }): void {
    const { _labName, _labDes, _bg, _labBg, _head, _lock, _current, _completed, _itemIconPrefab } = this.$ui;
    const { state } = this;
    _labName.$i18nLabel.init(line.chapter_name);
    _labDes.$i18nLabel.init(line.chapter_des);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}bg${line.type}`, _bg.$Sprite);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}labBg${line.type}`, _labBg.$Sprite);
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroHead/${line.head_id}`, _head.$Sprite);
    _lock.active = state < 0;
    _current.active = state === 0;
    _completed.active = state > 0;
    _itemIconPrefab.$itemIconPrefab.setData({ ...line.reward[0], isClickShowInfo: true });
  }

  _onLockTouchEnd(): void {
    // The hint on how to unlock it is for locked chapters only.
    if (this.data && this.state < 0) TooltipText.i18nShow(this.data.line.unlock_des);
  }
}
