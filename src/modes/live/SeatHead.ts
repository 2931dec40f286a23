import type { Written } from '@/core/written';
import { type Node, rgba } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { showServer } from '@/player/showServer';

const IN = rgba();
const OUT = rgba(100, 100, 100);

interface SeatedPlayer {
  userId: number;
  nickname: Written;
  level?: number;
  flag?: string;
  headFrame?: string | number;
  gameId?: number;
  bRobot?: boolean;
}

/** The base of the players in a bracket; with an index above 0 one is out, and turns grey. */
export class SeatHead extends DizaView<SeatedPlayer> {
  protected show({ flag, headFrame, userId, level, gameId, bRobot, nickname }: SeatedPlayer): void {
    const { _headPrefab, _labServerId, _labNick } = this.$ui;
    _headPrefab.$headPrefab.setData({ flag, headFrame, userId, level, showLevel: true, isClickShowInfo: !bRobot });
    showServer(_labServerId, gameId, '5_serverName');
    _labNick.$Label.string = playerName(nickname);
    const tint = this.index > 0 ? OUT : IN;
    _headPrefab.walk(({ $Sprite, name }: Node) => {
      // What lies behind the level has a colour of its own.
      if ($Sprite && name !== '_img_head_bg') $Sprite.color = tint;
    });
  }
}
