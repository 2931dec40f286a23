import type { Written } from '@/core/written';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import '@/ui/widgets/headPrefab';
import { showServer } from '../rank/showServer';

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
    _labNick.$Label.string = nickname;
    GrayTool.grayNode(_headPrefab, this.index > 0);
  }
}
