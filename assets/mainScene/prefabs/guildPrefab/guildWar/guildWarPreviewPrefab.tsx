/*
 * Shows the war preview dialog: a picture, the activity time, one line of up to five reward icons
 * and an enter button. The picture is the `buildBig` image that the map also uses, so replacing
 * that file changes both.
 */
import { color, Dialog, font, Image, ItemList, Text, TextButton } from '@kit';
import { guildWarPreviewPrefab } from '@/guild/war/guildWarPreviewPrefab';
import { WAR_PICTURES } from '@/guild/war/warScreens';

export default (
  <Dialog title="gvg_title" width={760} height={500} is={guildWarPreviewPrefab}>
    <Image path={`${WAR_PICTURES}buildBig`} width={220} height={192} y={96} />
    <Text name="_activityTime" lan="" tint={color.gold} y={-18} width={680} />
    <Text lan="gvg_previewRewards" size={font.small} tint={color.soft} y={-56} width={400} />
    <ItemList name="_scrollviewRewards" columns={5} lines={1} size={80} y={-114} />
    <TextButton name="_btnGo" lan="gvg_enter" kind="main" width={220} y={-202} />
  </Dialog>
);
