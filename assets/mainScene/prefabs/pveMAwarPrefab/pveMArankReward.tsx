/*
 * Lays out the first-clear rewards dialog: a column of boss tabs on the left and a list of levels
 * on the right. Both lists repeat a template defined above the dialog, and each template carries
 * its own logic class. A level row holds the nodes for several states at once, overlapping, so its
 * logic has to choose which ones are visible.
 */
import { color, Dialog, Frame, font, Head, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { Button, part } from '@/engine';
import { pveMArankReward, pveMArankRewardItem, pveMArankRewardTab } from '@/modes/pve/hub/pveMArankReward';

const TAB = { width: 190, height: 64 } as const;
const ROW = { width: 720, height: 118 } as const;
const left = -ROW.width / 2;

/**
 * The button sits on _bg and covers the full tab. The selection frame and the red dot start
 * hidden, and the frame comes before the label so that it does not cover the text.
 */
const Tab = (
  <Frame name="pveMArankRewardTab" look="row" {...TAB} is={pveMArankRewardTab}>
    <node name="_bg" {...TAB}>
      {part(Button)}
      <Frame name="_select" look="select" tint={color.accent} {...TAB} active={false} />
      <Text name="_labName" lan="" size={font.small} bold width={TAB.width - 30} />
      <Image name="_redNode" path="kit/dot" width={20} height={20} x={84} y={24} active={false} />
    </node>
  </Frame>
);

/**
 * Two places hold alternatives. On the left, _reachUserInfo and _labWait overlap; on the right,
 * the claim button and the two status texts share x = 360 - 84 = 276. Showing two from the same
 * place at once makes them unreadable.
 */
const Level = (
  <Frame name="pveMArankRewardItem" look="row" {...ROW} is={pveMArankRewardItem}>
    <Text name="_labTitle" lan="" bold align="left" x={left + 20} y={36} width={440} />
    <node name="_reachUserInfo" width={300} height={70} x={left + 170} y={-18}>
      <Head x={-116} scaleX={0.66} scaleY={0.66} />
      <Text name="_nickName" align="left" x={-72} y={12} width={220} />
      <Text name="_labTime" lan="" size={font.tiny} tint={color.soft} align="left" x={-72} y={-14} width={220} />
    </node>
    <Text
      name="_labWait"
      lan="firstClear_wait"
      size={font.small}
      tint={color.soft}
      align="left"
      x={left + 20}
      y={-16}
    />
    <ItemIcon size={84} x={124} />
    <TextButton name="_btnReceive" lan="rift_claim" kind="main" width={130} x={-left - 84} />
    <Text name="_btnReceived" lan="rift_claimed" tint={color.good} x={-left - 84} width={140} />
    <Text name="_labNotFinished" lan="rift_unreached" tint={color.soft} x={-left - 84} width={140} />
  </Frame>
);

export default (
  <Dialog title="firstClear_title" width={1040} height={600} is={pveMArankReward}>
    <List name="_tabs" width={TAB.width} height={460} x={-396} y={-30} space={TAB.height + 10} cell={Tab} />
    <List name="_levels" width={ROW.width} height={470} x={110} y={-30} space={ROW.height + 8} cell={Level} />
  </Dialog>
);
