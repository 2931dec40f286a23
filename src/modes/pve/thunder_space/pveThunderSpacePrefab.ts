/*
 * Drives the main screen of thunder space: the boss, the list of floors, the ranking and the time
 * left. The screen redraws for three reasons, a change of the player's record, the turn of the day
 * and the end of a battle, and each redraws only what it can affect. Each floor row compares
 * itself with the next floor to clear and so picks its rewards and buttons. A challenge starts
 * here with the choice of a line-up; the battle itself runs through the handlers that the helper
 * registers.
 */
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { showOwnRank } from '@/rankings/ownPlace';
import type { RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { showRanking } from '@/rankings/showRanking';
import { showTopThree } from '@/rankings/topThree';
import '@/bag/itemIconPrefab';
import { onUserChange } from '@/player/onUserChange';
import { whenDayTurns } from '@/player/whenDayTurns';
import type { pveFARankPrefab } from '@/rankings/pveFARankPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { SIDE_LAYERS, SlidingScreen, TOP_GROUPS } from '@/ui/screens/SlidingScreen';
import { countdown } from '@/ui/widgets/countdown';
import type { pveThunderSpaceRecordsPrefab, pveThunderSpaceRewardsPrefab } from './floorPopups';
import { type ThunderFloorEntry, pveThunderSpaceHelper as thunder, thunderSetting } from './pveThunderSpaceHelper';

const FOLDER = 'mainScene/prefabs/pveThunderSpace/';
const BANDS = 'mainScene/prefabs/pveFortressAssault/pveFARankPrefab';

/** How much larger the boss is while he comes and goes. */
const NEAR = 3;

/** Units that are recommended against a boss. */
export const unitIcons = (ids: readonly (number | '')[]) =>
  ids.flatMap((id) => (id ? { id, bHideStar: true, isClickShowInfo: true } : []));

/** When the week turns: on its opening day, and from then on with the next Monday. */
export function weekEnd(): number {
  // Sunday is 0 in day(), so || makes it 7 and the week runs from Monday as 1.
  const weekday = Invoke.userData.getServerRefreshMoment().day() || 7;
  const opening = thunderSetting('open_week');
  // Days to add to the next daily refresh. On Wednesday (3) with opening day 5, that is 5 - 3 - 1
  // = 1: the next refresh is Thursday's, one more makes Friday. From the opening day on, it is 7 -
  // 3 = 4 for a Wednesday, which leads to Monday; on Sunday it is 0, as the next refresh is
  // already Monday's.
  const days = weekday < opening ? opening - weekday - 1 : 7 - weekday;
  return TimeTool.getNextDayServerRefreshTime() + days * DAY;
}

/** The boss of this season, and the floors that lead there. */
@component('pveThunderSpacePrefab')
export class pveThunderSpacePrefab extends SlidingScreen {
  protected readonly fading = 0.4;
  /**
   * How the parts look while the screen is away. The boss is enlarged and transparent, so he
   * shrinks into place as he appears.
   */
  protected readonly hidden = {
    ...TOP_GROUPS,
    ...SIDE_LAYERS,
    _title: () => ({ opacity: 0 }),
    _imgBoss: () => ({ opacity: 0, scaleX: NEAR, scaleY: NEAR }),
  };

  /**
   * Listeners are set up before the first renew, which fills the screen for the first time.
   */
  start(): void {
    super.start();
    this.showEnd();
    Invoke.Event.on(Event.PVETHUNDERSPACE_END, this.initRankRequest, this);
    onUserChange(this, ['thunderSpaceData'], () => {
      // Also the boss may be another one.
      this.initBoss();
      // Keeps the scroll position, so that the list does not jump under the player after a sweep.
      this.updatelist(true);
    });
    whenDayTurns(this, this.renew);
    this.renew();
  }

  /**
   * At the turn of the day everything may differ, the season included, so the list also scrolls to
   * the current floor again.
   */
  private renew(): void {
    this.initBoss();
    this.updatelist(false);
    this.initRankRequest();
  }

  private showEnd(): void {
    // Starts itself again when it runs out, with an end worked out anew, so the label carries on
    // into the next period.
    countdown(this.$ui._labTime, weekEnd(), { ended: () => this.showEnd() });
  }

  private updatelist(keepsPlace: boolean): void {
    const { $ScrollViewE } = this.$ui._floors;
    $ScrollViewE.setScrollviewDatas(thunder.getFbFloorType(thunder.getCurCycleId()));
    const current = thunder.getCurFloor();
    // Rows count from 0 and floors from 1, so this is the row before the current floor: with floor
    // 6 to come it is index 4, floor 5. Math.max keeps floor 1 from giving -1.
    if (!keepsPlace) $ScrollViewE.scrollToIndex(Math.max(0, current - 2), 0);
    this.$ui._labLeft.$i18nLabel.init('7_thunder27', [thunder.getChallengesLeft(), thunder.getDayTotal()]);
    this.$ui._redSweep.active = thunder.getSweepDataRed() === 1;
  }

  private initBoss(): void {
    const boss = thunder.getBossConfig();
    // Without a config row the previous picture and names stay.
    if (!boss) return;
    const { _imgBoss, _imgType, _labType, _labBoss, _units } = this.$ui;
    const { Card, Loader } = Invoke;
    Loader.loadSpriteFrame(`$bundleRes/public/heroPicture/${Card.GetHeroResourceById(boss.hero_id)}`, _imgBoss.$Sprite);
    Loader.loadSpriteFrame(`mainScene/img/pveFortressAssault/${boss.icon}`, _imgType.$Sprite);
    _labType.$i18nLabel.init(boss.name);
    _labBoss.$i18nLabel.init(Card.GetNameById(boss.hero_id));
    _units.$ScrollViewE.initScrollview(unitIcons(boss.recom_hero), 'itemIconPrefab');
  }

  private initRankRequest(): void {
    // The ranking is drawn only if answered() agrees, which also tells the helper that an answer
    // has come.
    askUntilKnown(this, (answered) => thunder.requestRank123((ranking) => answered() && this.initRank(ranking)));
  }

  /**
   * The integral inside the callback is that of the listed player and hides the outer one, which
   * is the player's own. The callback returns a function instead of a text, so that the label can
   * be written again after a change of language.
   */
  private initRank({ rankList, rank, integral, integral2 }: RankListResult): void {
    showTopThree(
      this.$ui,
      rankList,
      ({ integral }) =>
        () =>
          i18nMgr._getLabel('7_thunder4', [integral]),
    );
    showOwnRank(this.$ui._labMyRank, rank);
    // A rank of 0 means not placed, and then the own score is hidden.
    this.$ui._labMyScore.active = rank > 0;
    this.$ui._labMyScore.$i18nLabel.init('7_thunder28', [integral, integral2 ?? 0]);
  }

  // ---- Buttons

  _onBtnSweepTouchEnd(): void {
    // The missing try is reported first, even if no floor is cleared either. The second check
    // guarantees the popup a floor to sweep, since with floor 2 to come floor 1 is done.
    if (thunder.getChallengesLeft() === 0) TooltipText.i18nShow('9_wavechallenge_36');
    else if (thunder.getCurFloor() < 2) TooltipText.i18nShow('7_thunder8');
    else openScreen(`${FOLDER}pveThunderSweepPrefab`, 'Canvas');
  }

  _onBtnBossTouchEnd(): void {
    openScreen(`${FOLDER}pveThunderSpaceBossPrefab`, 'Canvas');
  }

  _onBtnBuffTouchEnd(): void {
    openScreen(`${FOLDER}pveThunderSpaceBuffPrefab`, 'Canvas');
  }

  _onBtnRankTouchEnd(): void {
    showRanking(this, RankType.thunderSpace, { scoreName: '7_thunder28' });
  }

  _onBtnRewardTouchEnd(): void {
    openScreen<pveFARankPrefab>(BANDS, 'Canvas', 'pveThunderSpace', true);
  }
}

/** What the best grade on a floor brings. */
function bestReward({ challenge_reward }: ThunderFloorEntry): ItemAmount[] {
  // Several rewards can share the best score: of scores 1, 3, 3 both with 3 are kept. An empty
  // list gives -Infinity here and then no rewards, without an error.
  const best = Math.max(...challenge_reward.map(({ score }) => score));
  return challenge_reward.flatMap(({ score, id, num }) => (score === best ? { id, num } : []));
}

/** A floor: cleared, to be cleared next, or still locked. */
@component('pveThunderSpaceItemPrefab')
export class pveThunderSpaceItemPrefab extends DizaView<ThunderFloorEntry> {
  /**
   * With floor 5 to come, floor 4 counts as cleared and shows its best rewards, the done mark and
   * the preview. Floor 5 shows the first-clear rewards, and floor 6 is masked and has no challenge
   * button. Every part is set in each case, so a row used for another floor keeps nothing of the
   * old one.
   */
  protected show(entry: ThunderFloorEntry): void {
    const { _labFloor, _labDes, _labReward, _rewards, _labBtn, _done, _btnPreview, _mask, _btnChanllenge } = this.$ui;
    const current = thunder.getCurFloor();
    const [isCleared, isCurrent] = [entry.floor < current, entry.floor === current];
    _labFloor.$i18nLabel.init('7_thunder4', [entry.floor]);
    _labDes.$i18nLabel.init(entry.des);
    _labReward.$i18nLabel.init(isCurrent ? '5_infiniteChallenge12' : '5_pveMine_19');
    _labBtn.$i18nLabel.init(isCurrent ? '7_thunder7' : '1_activityTab_plotchallenge_100001');
    const rewards = isCleared ? bestReward(entry) : entry.first_reward;
    _rewards.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
    _done.active = _btnPreview.active = isCleared;
    _mask.active = !isCleared && !isCurrent;
    _btnChanllenge.active = !_mask.active;
  }

  /** The floor that comes next can always be fought; others take one of the day's challenges. */
  _onBtnChanllengeTouchEnd(): void {
    // Stops here if the check finds a battle of this mode still going on, before tries or line-ups
    // come into play.
    if (!this.data || BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_THUNDERSPACE)) return;
    const { floor, fb_id, npc_group, job_limit } = this.data;
    if (floor !== thunder.getCurFloor() && thunder.getChallengesLeft() === 0) {
      TooltipText.i18nShow('9_wavechallenge_36');
      return;
    }
    // Leads to the line-up and takes no challenge itself. The fb_id given as pveSubType is what
    // the start handler later sends to the server.
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_THUNDERSPACE,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: fb_id, pveFloor: 0 },
      npcGroup: npc_group,
      race_limit: [],
      job_limit: job_limit || [],
    });
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen<pveThunderSpaceRewardsPrefab>(`${FOLDER}pveThunderSpaceRewardsPrefab`, 'Canvas', this.data);
  }

  _onSeeTouchEnd(): void {
    openScreen<pveThunderSpaceRecordsPrefab>(`${FOLDER}pveThunderSpaceRecordsPrefab`, 'Canvas', this.data);
  }
}
