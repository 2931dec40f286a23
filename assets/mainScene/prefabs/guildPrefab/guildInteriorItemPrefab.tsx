/*
 * Draws a guild task as a card with a coloured tag, a name, a duration, up to two rewards in view
 * and either an action or a status.
 */
import { color, Frame, font, Image, ItemList, Text, TextButton } from '@kit';
import { guildInteriorItemPrefab } from '@/guild/core/guildInteriorItemPrefab';

/**
 * Exported because the task grid works out its width, height and spacing from it.
 */
export const CARD = { width: 416, height: 164 };

/**
 * _btnAction and _labStatus share a centre and a width, so one can stand in for the other. The
 * button names its label instead of a fixed text key, which lets the wording change with the
 * task's state.
 */
export default (
  <Frame name="guildInteriorItemPrefab" {...CARD} is={guildInteriorItemPrefab}>
    <Image name="_imgTag" path="mainScene/img/guildPrefab/Interior/tag_white" width={36} height={72} x={-180} y={44} />
    <Text name="_labName" size={font.head} bold align="left" x={-150} y={54} width={200} />
    <Text name="_labDuration" size={font.small} tint={color.soft} align="right" x={194} y={54} width={140} />
    <Text name="_labLeft" size={font.small} tint={color.gold} x={110} y={14} width={180} />
    <ItemList name="_rewards" columns={2} lines={1} size={80} x={-96} y={-26} />
    <TextButton name="_btnAction" label="_labAction" kind="main" width={160} height={52} x={110} y={-30} />
    <Text name="_labStatus" tint={color.soft} x={110} y={-30} width={160} />
  </Frame>
);
