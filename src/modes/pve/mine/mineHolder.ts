import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component, hex } from '@/engine';
import { battleDataHelper, type OtherQueue } from '@/player/battleDataHelper';
import { asName } from '@/player/playerName';
import '@/player/headPrefab';
import { showServer } from '@/player/showServer';
import { DizaView } from '@/ui/screens/DizaView';
import type { MineHolder } from './pveMineHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $mineHolder: mineHolder;
  }
}

export const [OWN, OTHER] = [hex('#B9DF1B'), hex('#FFFFFF')];

export const isOwn = (userId: number | undefined): boolean =>
  userId !== undefined && userId === Invoke.userData.getUserInfo().userId;

/** Who holds a point: head, server, name and guild. */
@component('mineHolder')
export class mineHolder extends DizaView<MineHolder> {
  protected show({ userId, nickname, gameId, guildId, guildName, guildFlag, ...head }: MineHolder): void {
    const { _headPrefab, _labServer, _labName, _nodeGuild, _guildBanner, _labGuild } = this.$ui;
    _headPrefab.$headPrefab.setData({ ...head, userId, showLevel: true });
    showServer(_labServer, gameId, '5_serverName');
    _labName.$i18nLabel.string = asName(nickname);
    for (const { $Label } of [_labServer, _labName]) $Label.color = isOwn(userId) ? OWN : OTHER;
    _nodeGuild.active = Boolean(guildId);
    if (!guildId) return;
    _guildBanner.$guildBanner.setData({ guildId, flag: guildFlag });
    _labGuild.$i18nLabel.string = asWritten(guildName);
  }
}

export type Queues = readonly (OtherQueue | null)[];

/** The line-ups that defend a player's point. */
export function askDefence(userId: number, done: (queues: Queues) => void): void {
  const query = { userId, mode: BATTLE_MODE.DEFENSE, scene: BATTLE_SCENE.PVE_MINE };
  battleDataHelper.getOtherBattleData(query, ({ result }) => done(result?.list ?? []));
}
