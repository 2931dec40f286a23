/*
 * Lays out a gift dialog with two side tabs on the left and, on the right, rich texts, a row of
 * rewards and the button or claimed note. The heading and the button's caption are sprites with
 * i18nSprite beside them, not text nodes.
 */
import { color, Dialog, ItemIcon, List, Rich, Tab, Text, TextButton } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { wxBindRewardPrefab } from '@/economy/gifts/wxBind/wxBindRewardPrefab';
import { type NodeProps, part, Sprite, ToggleGroup } from '@/engine';

/** Words as a picture. */
const Words = (props: NodeProps) => (
  <node {...props}>
    <Sprite />
    {part(i18nSprite)}
  </node>
);

/**
 * Four columns at a pitch of 110 fill the 440-wide list, and singleLineCenterSpace repeats that
 * pitch, so change them together. The claimed note sits exactly where the button is and starts
 * hidden.
 */
export default (
  <Dialog is={wxBindRewardPrefab} width={720} height={440} mask="_img_mask" close="_img_close">
    <Words name="_txt_top" width={420} height={48} y={180} />
    <node name="tabs" x={-268} y={25}>
      <ToggleGroup />
      <Tab name="_toggle1" lan="6_gameToApp_10003" side y={35} />
      <Tab name="_toggle2" lan="6_gameToApp_10004" side y={-35} />
    </node>
    <Rich name="_txt_gz" lan="6_gameToApp_10005" width={440} x={70} y={30} />
    <Rich name="_txt_addDeskTop" lan="6_gameToApp_10006" width={440} x={70} y={90} />
    <List
      name="_scrollView"
      width={440}
      height={110}
      x={70}
      y={-30}
      space={110}
      columns={4}
      settings={{ singleLineCenterSpace: 110 }}
      cell={<ItemIcon size={96} />}
    />
    <TextButton name="_btn_goto" kind="main" width={240} x={70} y={-150}>
      <Words name="_img_goto" width={200} height={32} />
    </TextButton>
    <Text name="_labClaimed" lan="activity_claimed" tint={color.good} x={70} y={-150} active={false} />
  </Dialog>
);
