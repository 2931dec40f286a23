/*
 * Lays out a dialog about the enemy guild: banner, name, members, combat power and a time.
 */
import { color, Dialog, font, GuildBanner, Text } from '@kit';
import { guildWar2EnemyPrefab } from '@/guild/matched/guildWar2EnemyPrefab';

/**
 * The power's label ends at -10 and its value starts at 6, so the gap between them stays the same
 * however long either gets.
 */
export default (
  <Dialog title="gvg2_enemy" width={560} height={430} is={guildWar2EnemyPrefab}>
    <GuildBanner name="_flagEnemy" y={72} scaleX={1.2} scaleY={1.2} />
    <Text name="_guildName" lan="" size={font.title} bold y={-34} width={480} />
    <Text name="_members" lan="" size={font.small} tint={color.soft} y={-76} width={300} />
    <Text lan="4_guild93" size={font.small} tint={color.soft} align="right" x={-10} y={-108} width={200} />
    <Text name="_combat" bold tint={color.gold} align="left" x={6} y={-108} width={200} />
    <Text name="_time" lan="" tint={color.accent} y={-156} width={480} />
  </Dialog>
);
