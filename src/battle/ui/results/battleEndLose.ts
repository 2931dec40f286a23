import { ParseBattleData } from '@/battle/ParseBattleData';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { type Component, component, loadScene } from '@/engine';
import type { pveSTEndPrefab } from '@/modes/pve/hub/pveSTEndPrefab';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { UIHelper } from '@/ui/UIHelper';
import { heroDataHelper } from '@/units/data/heroDataHelper';
import type { battleStatistics } from '../config/battleStatistics';
import { bestUnit, pictureIdOf } from './bestUnit';
import { addModePanel } from './modePanels';
import { SettledScreen } from './SettledScreen';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndLose: battleEndLose;
  }
}

const S = BATTLE_SCENE;
const ARENAS = [S.PVP_TOP, S.PVP_PEAK];
/** Their units are given: neither the player's own nor other line-ups are any help. */
const FIXED = [S.PVE_HUNT, S.STORY, S.SPECIAL_TRAINING, S.SIMULATE_ARENA, S.PVE_TASK_HUNT];

const STATISTICS = 'battleScene/prefabs/battleStatistics';
const STARS = 'mainScene/prefabs/pveConStarPrefab/pveSTEndPrefab';
const CARRIERS = 'mainScene/prefabs/carrierPrefab/carrierTeamPrefab';
const LINE_UPS = 'mainScene/prefabs/recommendedLineup/recommendedLineup';
const UNITS = 'mainScene/prefabs/heroPrefab/heroPrefab';
const UNIT = 'mainScene/prefabs/heroPrefab/heroInfoPrefab';
const EVERYONE = { selectRace: [], selectJob: [] };
const GEAR = 1;

interface UnitScreen extends Component {
  setData(entry: unknown): void;
  setSelectTab(tab: number): void;
}

/** After a lost battle: what is left of it, and how to do better next time. */
@component('battleEndLose')
export class battleEndLose extends SettledScreen {
  protected readonly sound = musicType.battle_defeat;

  start(): void {
    this.playTitle(this.$ui._spineLose);
    super.start();
    Invoke.Event.emit(`guide_battle_lose_${this.place.battleScene}`);
  }

  protected updateUI(): void {
    const { battleEndInfo: end } = this;
    if (!end) return;
    const { _imgSvp, _btnStatistics, _content } = this.$ui;
    this.showTitle(end.mapId);
    const best = bestUnit(ParseBattleData.getFoughtUnits(end.battleInfo?.result[0], 1));
    this.showBest(best && pictureIdOf(best), _imgSvp);
    _btnStatistics.active = !end.bGiveUp && end.battleInfo !== null;
    this.showWayBack();
    this.updateRewards();
    this.updateStar();
    this.fadeIn(_content, 0.4);
  }

  private updateRewards(): void {
    const { rewards } = this.battleEndInfo!;
    const { _nodeReward, _panels, _nodeTip } = this.$ui;
    _nodeReward.active = rewards.length > 0;
    this.showRewards(rewards);
    const hasPanel = addModePanel(_panels, this.battleEndInfo!, this.settlementInfo);
    _nodeTip.active = !hasPanel && ![...ARENAS, ...FIXED].includes(this.place.battleScene);
    UIHelper.playAudioById(musicType.battle_item_reward);
  }

  /** Which conditions of a memory were met all the same. */
  private updateStar(): void {
    const { _nodeStar } = this.$ui;
    const { battleScene, pveInfo } = this.place;
    _nodeStar.active = battleScene === S.MEMORYCORRIDOR;
    if (!_nodeStar.active) return;
    const { completeList } = this.settlementInfo as { completeList?: readonly number[] };
    const floor = pveInfo!.pveFloor;
    openScreen<pveSTEndPrefab>(STARS, _nodeStar, {
      chapterId: floor,
      lev: floor,
      dunMap: completeList,
      end: false,
      battleScene,
    });
  }

  // ---- Ways out

  private showWayBack(): void {
    const { _btnBack, _labTimeOut } = this.$ui;
    _btnBack.active = this.canGoBack;
    _labTimeOut.active = !this.canGoBack;
    if (!this.canGoBack) this.setTimeoutClose();
  }

  private setTimeoutClose(): void {
    this.startCountdown(this.$ui._labTimeOut, () => this.leave());
  }

  private leave(): void {
    this.stopCountdown();
    if (this.isMainLine) this.tellMainLine();
    this.close();
  }

  _onBtnOkTouchEnd(): void {
    if (this.isInMainScene && !this.isBackBattleing) {
      this.leave();
      return;
    }
    this.stopCountdown();
    if (this.isInMainScene && this.isMainLine) this.tellMainLine();
    this.returnToMode();
  }

  _onBtnStatisticsTouchEnd(): void {
    const report = this.battleEndInfo?.battleInfo;
    if (report) openScreen<battleStatistics>(STATISTICS, 'Canvas', report);
  }

  // ---- Ways to do better

  _onBtnStrongTouchEnd(): void {
    this.leave();
    openWanted(LINE_UPS, 'Canvas');
  }

  _onBtnHeroSetTouchEnd(): void {
    this.jumpToHeroInfo();
  }

  _onBtnEquipTouchEnd(): void {
    this.jumpToHeroInfo(GEAR);
  }

  /** To the best unit, over the list of all. */
  jumpToHeroInfo(tab = 0): void {
    const [entry] = heroDataHelper.getHeroList(EVERYONE);
    if (!entry) return;
    this.leave();
    Invoke.Loader.loadPrefab(UNITS, 'TopFullScreen', () => {
      Invoke.Loader.loadPrefab(UNIT, 'TopFullScreen', (node) => {
        const screen = node.getComponent<UnitScreen>('heroInfoPrefab')!;
        screen.setData(entry);
        screen.setSelectTab(tab);
      });
    });
  }

  _onBtnShipTouchEnd(): void {
    const open = () => openWanted(CARRIERS, 'TopFullScreen');
    if (!this.isInMainScene) {
      void loadScene('mainScene').then(open);
      return;
    }
    this.leave();
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
    open();
  }
}
