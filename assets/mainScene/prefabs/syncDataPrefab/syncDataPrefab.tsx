/*
 * Builds the sync screen: two half panels side by side and a wide slot drawer at the bottom.
 * _breach, _upgrade and _link are empty holders; the first two occupy the same place on the left.
 * The lock cover follows the pages and so lies over the _link half, and the drawer comes last,
 * over both.
 */
import { color, Frame, font, HelpAndHome, Image, ItemIcon, Layer, List, Screen, Text, TextButton } from '@kit';
import { BlockInput, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { Unlock } from '@/player/Unlock';
import { CLOUD_SYNC } from '@/units/sync/cloud/cloudSyncHelper';
import { syncTarget } from '@/units/sync/slots/syncTarget';
import { syncTargetItem } from '@/units/sync/slots/syncTargetItem';
import { syncDataPrefab } from '@/units/sync/syncDataPrefab';

/**
 * Same size as the panels in syncBreachLevel, syncUpgrade and syncLink. With centres at -304 and
 * 304, the halves leave 18 between them.
 */
const HALF = { width: 590, height: 500 };
/**
 * The drawer starts at y -408, so its top edge is at -408 + 167 = -241. On a screen 720 high, that
 * leaves 119 of it in view.
 */
const PANEL = { width: 1200, height: 334 };
const SLOT = { width: 96, height: 96 };

const bar = (
  <>
    <TextButton name="_btnCloud" lan="cloud_title" width={170} height={48} x={410} y={-36}>
      {[part(Reminder), part(Unlock, { cfgId: CLOUD_SYNC })]}
    </TextButton>
    <HelpAndHome />
  </>
);

/**
 * The lock, the plus, the cooldown and the icon share one slot and none starts inactive, so
 * untouched they show stacked, the icon on top.
 */
const slot = (
  <Image name="syncTargetItem" path="kit/slotBack" {...SLOT} is={syncTargetItem}>
    <Image name="_imgLock" path="kit/iconLock" tint={color.soft} width={40} height={40} />
    <Image name="_imgAdd" path="kit/iconPlus" tint={color.accent} width={44} height={44} />
    <node name="_imgCD" {...SLOT}>
      <Image path="kit/iconReset" tint={color.gold} width={34} height={34} y={12} />
      <Text name="_labCD" lan="" size={font.small} tint={color.gold} y={-28} width={90} />
    </node>
    <ItemIcon size={96} />
  </Image>
);

/**
 * _arrowUp and _arrowDown are one picture turned by 90 and -90 at the same spot.
 */
export default (
  <Screen title="sync_title" background="public/img/bg/laboratory" bar={bar} is={syncDataPrefab}>
    <Layer name="_pages">
      <node name="_breach" {...HALF} x={-304} y={24} />
      <node name="_upgrade" {...HALF} x={-304} y={24} />
      <node name="_link" {...HALF} x={304} y={24} />
    </Layer>
    <Image name="_linkLock" path="kit/white" tint={{ ...color.deep, a: 190 }} {...HALF} x={304} y={24}>
      <Image path="kit/iconLock" tint={color.gold} width={64} height={64} y={20} />
      <Text lan="sync_link_limit" tint={color.soft} y={-40} width={480} />
    </Image>
    <node name="_target" {...PANEL} is={syncTarget}>
      <Frame name="_panel" look="window" {...PANEL} y={-408}>
        <BlockInput />
        <Text lan="sync_slots" size={font.head} bold align="left" x={-PANEL.width / 2 + 30} y={142} />
        <TextButton name="_btnArrow" width={90} height={38} y={144}>
          <Image name="_arrowUp" path="kit/iconNext" tint={color.accent} width={26} height={26} angle={90} />
          <Image name="_arrowDown" path="kit/iconNext" tint={color.accent} width={26} height={26} angle={-90} />
        </TextButton>
        <List name="_slots" width={1140} height={262} y={-20} space={114} columns={10} cell={slot} />
      </Frame>
    </node>
  </Screen>
);
