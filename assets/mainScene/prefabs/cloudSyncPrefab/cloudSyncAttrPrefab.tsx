/*
 * Lays out the dialog for the links of the cloud: three link nodes on a ring at the left, and the
 * level, three attribute lines, the cost and the button at the right. cloudSyncAttrPrefab runs the
 * whole, while each link node has its own cloudSyncAttrInfoPrefab.
 */
import { AttrLine, color, Dialog, font, Image, NeedNum, Text, TextButton } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { cloudSyncAttrInfoPrefab } from '@/units/sync/cloud/cloudSyncAttrInfoPrefab';
import { cloudSyncAttrPrefab } from '@/units/sync/cloud/cloudSyncAttrPrefab';

/**
 * The index goes into the node name alone, so it must differ for each link. The lock comes after
 * the icon and is drawn over it.
 */
const Linked = ({ index, x, y }: { index: number; x: number; y: number }): Piece => (
  <node name={`_link${index}`} width={150} height={150} x={x} y={y} is={cloudSyncAttrInfoPrefab}>
    <node name="_imgIcon" width={116} height={116} y={10}>
      <Sprite />
    </node>
    <Image name="_imgLock" path="kit/iconLock" tint={color.gold} width={34} height={34} x={40} y={-26} />
    <Text name="_labGain" lan="" size={font.small} bold y={-62} width={160} />
  </node>
);

/**
 * Link positions count from the ring's centre: link 1 at y = 138 stands at 108 in the dialog.
 */
export default (
  <Dialog title="cloud_link" width={980} height={600} stays is={cloudSyncAttrPrefab}>
    <node x={-220} y={-30}>
      <Image path="kit/ring" tint={color.line} width={360} height={360} />
      <Linked index={1} x={0} y={138} />
      <Linked index={2} x={170} y={-132} />
      <Linked index={3} x={-160} y={-132} />
    </node>
    <Text lan="sync_33" size={font.small} tint={color.soft} align="right" x={210} y={160} width={180} />
    <Text name="_labLevel" lan="" size={font.head} bold tint={color.gold} align="left" x={224} y={160} width={200} />
    <AttrLine name="_attr1" width={380} x={240} y={104} />
    <AttrLine name="_attr2" width={380} x={240} y={58} />
    <AttrLine name="_attr3" width={380} x={240} y={12} />
    <NeedNum x={246} y={-70} />
    <TextButton name="_btnActive" lan="sync_15" kind="main" width={240} height={58} x={240} y={-140} />
    <Text name="_labMax" lan="cloud_max" tint={color.gold} x={240} y={-110} width={380} />
  </Dialog>
);
