import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { askUntilKnown } from '@/ui/askUntilKnown';
import type { Diza } from '@/ui/screens/Diza';
import { guildWarHelper } from './guildWarHelper';

/** Where the screens of the war lie. */
export const WAR_FOLDER = 'mainScene/prefabs/guildPrefab/guildWar/';
export const WAR_PICTURES = 'mainScene/img/guildPrefab/guildWar/';

/** The war may end while its screens are open. */
export function closeWithWar(screen: Diza): void {
  Invoke.Event.on(Event.GUILD_WAR_CLOSEUI, () => screen.node.destroy(), screen);
}

/** Most screens name guilds by what they are called now; `known` runs if the names were missing. */
export function askGuildNames(screen: Diza, known?: () => void): void {
  const guildIdArr = Invoke.guildData.getGuildWarData()?.mapDataMap?.guildIdArr ?? [];
  const names = guildWarHelper.getGuildName();
  if (guildIdArr.every((id) => id in names)) return;
  askUntilKnown(screen, (answered) =>
    guildWarHelper.getGuildBaseDataList({ guildIdArr }, ({ result }) => {
      guildWarHelper.setGuildName(result?.guildBaseDataArr ?? []);
      if (answered()) known?.();
    }),
  );
}

/** Whether the player can go to the map. */
export function canEnterMap(): boolean {
  const { status = 0, mapDataMap } = Invoke.guildData.getGuildWarData() ?? {};
  return Boolean(Invoke.guildData.getData()?.guildGVGData?.bUnlock && mapDataMap) && status > 20;
}
