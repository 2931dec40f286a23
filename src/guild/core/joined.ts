import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Diza } from '@/ui/screens/Diza';

const HALL = 'mainScene/prefabs/guildPrefab/guildPrefab';

/** Closes a screen that is for outsiders once the player has a guild. */
export function closeWhenJoined(screen: Diza): void {
  onJoined(screen, () => screen.node.destroy());
}

/** Leads from there to the guild's hall; of several such screens the first one does. */
export function enterWhenJoined(screen: Diza): void {
  onJoined(screen, () => {
    const close = (): void => void (screen.isValid && screen.node.destroy());
    if (Invoke.Loader.isOpenPrefab(HALL)) close();
    else Invoke.Loader.loadPrefab(HALL, 'TopFullScreen', close);
  });
}

function onJoined(screen: Diza, go: () => void): void {
  Invoke.Event.on(Event.GUILD_REFRESH_MEMBER, () => Invoke.guildData.getData()?.guildId && go(), screen);
}
