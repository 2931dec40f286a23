import { BATTLE_MODE, BATTLE_SCENE as S } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { UnlockManager } from '@/player/UnlockManager';
import type { UserInfo } from '@/player/userInfo';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { whenUnitsChange } from '@/units/unitNews';
import { formationHelper } from '../formationHelper';
import { ARENA_UNLOCK, type StandingLineUp } from './formationItem';

const { ATTACK, DEFENSE } = BATTLE_MODE;
const CHOSEN = hex('#2A2926');
const OTHER = hex('#7B7B7B');

const fixed = { index: 0, isSync: false, isRename: false, isReset: false };

const attackRows = (): StandingLineUp[] => [
  { ...fixed, scene: S.MAIN, mode: ATTACK, isSync: true },
  ...formationHelper
    .getConstScene()
    .map((scene) => ({ scene, mode: ATTACK, index: 0, isSync: true, isRename: true, isReset: true })),
];

const defenseRows = (): StandingLineUp[] => [
  { ...fixed, scene: S.PVP_ING, mode: DEFENSE },
  { ...fixed, scene: S.PVP_ELITE, mode: ATTACK },
];

/** The line-ups that a player keeps outside of battles: the main line's and the presets, and those of the arenas. */
@component('formation')
export class formation extends FullScreen {
  private isDefense = false;

  start(): void {
    VLWChatSDKHelper.specialNodeRightSapce(this.$ui._btnTab);
    Invoke.Event.on(EventKeyEnum.change_userData, this.onUserChange, this);
    whenUnitsChange(this, () => this.$ui._scrollview.$ScrollViewE.refresh());
    this.showTab(false);
  }

  /** The line-up screen and the dialogs save while this screen is open. */
  private onUserChange({ commonCountData, battleDataNameData }: Partial<UserInfo>): void {
    if (commonCountData?.atkAndDefMap || battleDataNameData) this.$ui._scrollview.$ScrollViewE.refresh();
  }

  _onBtnTabTouchEnd(): void {
    if (this.isDefense) this.showTab(false);
    else if (UnlockManager.getInstance().isUnlockOrTip(ARENA_UNLOCK)) this.showTab(true);
  }

  private showTab(isDefense: boolean): void {
    this.isDefense = isDefense;
    const { _labTabAttack, _labTabDefense, _imgTab, _scrollview } = this.$ui;
    _labTabAttack.$Label.color = isDefense ? OTHER : CHOSEN;
    _labTabDefense.$Label.color = isDefense ? CHOSEN : OTHER;
    _imgTab.x = (isDefense ? _labTabDefense : _labTabAttack).x;
    _scrollview.$ScrollViewE.setScrollviewDatas(isDefense ? defenseRows() : attackRows());
    _scrollview.$ScrollViewE.refreshScrollview();
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'colstar_tips1', isI18nText: true });
  }
}
