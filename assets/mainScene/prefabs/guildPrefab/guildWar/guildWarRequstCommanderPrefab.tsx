/*
 * Lays out the dialog where members apply for command: the applicants on top, the reward and the
 * player's own state below. The applicant row and its width come from the item prefab, so the list
 * follows a change made there.
 */
import { color, Dialog, font, IconButton, ItemList, List, Tag, Text, TextButton } from '@kit';
import { guildWarRequstCommanderPrefab } from '@/guild/war/guildWarRequstCommanderPrefab';
import guildWarRequstCommanderItemPrefab, { WIDTH } from './guildWarRequstCommanderItemPrefab';

/**
 * The apply button and the two tags stand on the same spot, 176 by -176, and none starts hidden
 * here. The component has to leave just one of them visible, or they overlap. The empty notice
 * shares the list's centre at y 62.
 */
export default (
  <Dialog title="gvg_commanders" width={640} height={610} is={guildWarRequstCommanderPrefab}>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} x={-270} y={265} />
    <Text name="_masterNum" size={font.small} tint={color.gold} y={226} width={200} />
    <List name="_scrollview" width={WIDTH} height={290} y={62} space={84} cell={guildWarRequstCommanderItemPrefab} />
    <Text name="_tip" lan="gvg_noApplicants" tint={color.soft} y={62} />
    <Text lan="gvg_commanderReward" size={font.small} tint={color.soft} align="left" x={-278} y={-114} width={300} />
    <ItemList name="_scrollviewRewards" columns={4} lines={1} size={76} x={-110} y={-176} />
    <TextButton name="_btnRequest" lan="gvg_apply" kind="main" width={190} x={176} y={-176} />
    <Tag name="_btnRequested" lan="gvg_applied" tint={color.soft} width={150} height={36} x={176} y={-176} />
    <Tag name="_btnCommander" lan="gvg_isCommander" tint={color.good} width={150} height={36} x={176} y={-176} />
  </Dialog>
);
