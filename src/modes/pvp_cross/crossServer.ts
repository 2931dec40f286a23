import { BATTLE_SCENE as Scene } from '@/core/BattleGNS';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { askOr } from '@/net/ask';
import { serverListHelper } from '@/net/login/serverListHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Help } from '@/ui/overlays/Help';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** The servers that play together, group by group. */
    cross_Server: readonly (readonly number[])[];
  }
}

interface MeanLevel {
  _id: number;
  meanLevel: number;
}

/** What is played across servers, with the text keys of the names. */
const MODES: readonly (readonly [scene: Scene, name: string])[] = [
  [Scene.PVP_ING, '3_pvpName1'],
  [Scene.PVP_ELITE, '5_pvpElite7'],
  [Scene.PVP_QUALIFYING, '5_pvpQualifying1'],
  [Scene.PVP_TOP, '5_pvpTop31'],
  [Scene.PVP_DUEL, '5_pvpDuel2'],
  [Scene.PVE_MINE, '5_pveMine_23'],
  [Scene.PVE_ABYSS, '7_abyss1'],
  [Scene.GUILD_WAR_NEW, '7_guild6'],
  [Scene.PVP_COLSTAR, '7_activity191'],
];
const PICTURES = 'mainScene/img/crossServer/game/crossScene';
/** The rows of the chain stand above and below its middle by turns. */
const [HEIGHT, SLANT] = [90, 45];

/** Which servers play together, and what. */
@component('crossServer')
export class crossServer extends FullScreen {
  start(): void {
    this.$ui._modes.$ScrollViewE.initScrollview(MODES, 'crossServerBItem');
    this.showServers();
  }

  private showServers(): void {
    const own = Invoke.userData.getGameId();
    const gameIdArr = publicValue('cross_Server')?.find((group) => group.includes(own)) ?? [];
    const show = ({ result }: RouteResponse<{ meanLevelArr?: MeanLevel[] }>): void => {
      if (this.node.isValid) this.$ui._servers.$ScrollViewE.setScrollviewDatas(gameIdArr, result?.meanLevelArr ?? []);
    };
    askUntilKnown(this, (answered) =>
      askOr('game.currencyHandler.getMeanLevelList', { gameIdArr }, (reply) => answered() && show(reply), show),
    );
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '3_commonHelp', isI18nTitle: true, strText: 'Server_desc6', isI18nText: true });
  }
}

@component('crossServerTItem')
export class crossServerTItem extends DizaView<number, readonly MeanLevel[]> {
  protected show(gameId: number): void {
    const { _place, _line, _sp, _bgOwn, _bgOther, _labName, _labLevel } = this.$ui;
    const isUp = this.index % 2 === 0;
    const isOwn = gameId === Invoke.userData.getGameId();
    const level = this.other?.find(({ _id }) => _id === gameId)?.meanLevel ?? 0;
    _place.y = isUp ? HEIGHT : -HEIGHT;
    _line.active = this.index < this.datas.length - 1;
    _line.angle = isUp ? -SLANT : SLANT;
    _bgOwn.active = isOwn;
    _bgOther.active = !isOwn;
    _labName.$i18nLabel.init(serverListHelper.getServerNameById(gameId));
    _labLevel.$i18nLabel.init('Server_desc4', [level]);
    _sp.$Skeleton.setAnimation(0, isOwn ? 'skill1' : 'skill0', true);
  }
}

@component('crossServerBItem')
export class crossServerBItem extends DizaView<(typeof MODES)[number]> {
  protected show([scene, name]: (typeof MODES)[number]): void {
    Invoke.Loader.loadSpriteFrame(PICTURES + scene, this.$ui._picture.$Sprite);
    this.$ui._labName.$i18nLabel.init(name);
  }
}
