/*
 * Extends the common player row for two uses: _member holds a member's position, activity and
 * actions, and _applicant holds the two answers to an application. The online badge stands outside
 * both groups and serves either.
 */
import { color, Frame, font, PlayerRow, Text, TextButton } from '@kit';
import { guildManageItemPrefab } from '@/guild/core/guildManageItemPrefab';
import guildOperationBtnsPrefab from './guildOperationBtnsPrefab';

/**
 * Also sets the width of the list and the ends of the line above it in guildBuildManagePrefab.
 */
export const WIDTH = 1180;

/**
 * The operation buttons are a ready-made piece, so they are inserted as a value, and they follow
 * _member to lie over it. The agree button is at 430 + 78 = 508, exactly where _open is, so both
 * kinds of row end alike.
 */
export default (
  <PlayerRow name="guildManageItemPrefab" width={WIDTH} is={guildManageItemPrefab}>
    <Frame look="row" width={84} height={28} x={-246}>
      <Text name="_labOnline" size={font.small} bold width={76} />
    </Frame>
    <node name="_member" width={WIDTH} height={84}>
      <Text name="_labPosition" bold x={-130} width={120} />
      <Text name="_labActive" size={font.small} tint={color.soft} x={60} width={180} />
      <Text name="_labKick" size={font.small} tint={color.bad} x={270} width={230} />
      <TextButton name="_open" lan="guild_actions" width={130} height={48} x={508} />
    </node>
    {guildOperationBtnsPrefab}
    <node name="_applicant" width={300} height={84} x={430}>
      <TextButton name="_btnRefuse" lan="guild_refuse" width={130} height={48} x={-62} />
      <TextButton name="_btnAgree" lan="guild_agree" kind="main" width={130} height={48} x={78} />
    </node>
  </PlayerRow>
);
