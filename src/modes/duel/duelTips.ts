import { Invoke } from '@/core/services';
import { type Component, component } from '@/engine';
import { playerName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import { openWanted } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { pvpDuel } from './pvpDuel';
import { DUEL_SCREEN, pvpDuelHelper } from './pvpDuelHelper';
import type { TippedPlayer } from './records';

type DuelScreen = Component & Pick<pvpDuel, 'setSelectTab'>;

const BUSTS = '$bundleRes/public/userImageBust/';

function goTo(tab: 'hall' | 'interact', opened?: () => void): void {
  openWanted(DUEL_SCREEN, 'TopFullScreen', (node) => {
    node.getComponent<DuelScreen>('pvpDuel')!.setSelectTab(tab);
    opened?.();
  });
}

/** Tells of the match that goes on, or when the first one begins. */
@component('pvpDuelTip')
export class pvpDuelTip extends Popup {
  start(): void {
    const { _nodeUser1, _nodeUser2, _labSchedule } = this.$ui;
    _nodeUser1.active = _nodeUser2.active = false;
    this.showTime();
    pvpDuelHelper.gussUserInfo(({ userA, userB, status, round, wave }) => {
      if (!this.isValid) return;
      if (userA) this.showPlayer(1, userA);
      if (userB) this.showPlayer(2, userB);
      const step = pvpDuelHelper.getScheduleRoundNameI18n(status, round, wave);
      _labSchedule.$i18nLabel.init(step.string, step.params);
    });
  }

  private showTime(): void {
    const { _labTime, _btnGo } = this.$ui;
    const { match256Time0, match4Time1 } = pvpDuelHelper.getMatchTimeInfo();
    _labTime.active = Invoke.userData.getServerTime() < match256Time0;
    _btnGo.active = pvpDuelHelper.isBetween(match256Time0, match4Time1);
    const begin = Invoke.userData.getServerMomentBy(match256Time0).format('YYYY-MM-DD HH:mm:ss');
    _labTime.$i18nLabel.init('5_pvpDuel12', [begin]);
  }

  private showPlayer(place: 1 | 2, player: TippedPlayer): void {
    const { $ui } = this;
    const { bust, level, gameId, nickname, combat, danLevel } = player;
    $ui[`_nodeUser${place}`].active = true;
    if (bust) Invoke.Loader.loadSpriteFrame(BUSTS + bust, $ui[`_bust${place}`].$Sprite);
    $ui[`_labLevel${place}`].$Label.string = `Lv.${level}`;
    showServer($ui[`_labServer${place}`], gameId, '5_serverName');
    $ui[`_labNick${place}`].$Label.string = playerName(nickname);
    $ui[`_labCombat${place}`].$Label.string = `${combat ?? 0}`;
    const dan = danLevel && Invoke.Config.getRowAttr('rank_arena', 'id', danLevel, 'name', true);
    $ui[`_labDan${place}`].$i18nLabel.init((dan as string) || '');
  }

  _onBtnGoTouchEnd(): void {
    goTo('interact');
    this.node.destroy();
  }
}

/** Asks a player who takes part for a line-up. */
@component('pvpDuelTipsEmbattle')
export class pvpDuelTipsEmbattle extends Popup {
  _onBtnRightTouchEnd(): void {
    const close = (): void => {
      if (this.isValid) this.node.destroy();
    };
    goTo('hall', close);
    this.scheduleOnce(close, 1);
  }
}
