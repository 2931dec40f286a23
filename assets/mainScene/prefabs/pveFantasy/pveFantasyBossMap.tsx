/*
 * Shows the bosses as a map: a row of tabs on top, a row of boss cards below and a footer with the
 * star total and the progress to the next reward. `Tab` and `Boss` are the cell templates of the
 * two horizontal lists, each with its own component, while `pveFantasyBossMap` serves the dialog
 * around them.
 */
import { Bar, color, Dialog, Frame, font, Image, List, Text, TextButton } from '@kit';
import { Button, part, Sprite } from '@/engine';
import { pveFantasyBossMap, pveFantasyBossMapItem, pveFantasyBossMapTab } from '@/modes/pve/fantasy/pveFantasyBossMap';
import { Reminder } from '@/player/Reminder';
import { StarLine } from './boss';

/**
 * With a gap of 10, six tabs take 1008 of the list's 1010 units.
 */
const TAB = { width: 158, height: 52 } as const;
/**
 * With a gap of 16, three cards take 1008 of the list's 1010 units.
 */
const CELL = { width: 320, height: 320 } as const;
/**
 * Stars in a full strip. The factor 24 used with it must equal `STAR` in `boss.tsx`, or the strip
 * cuts stars.
 */
const MOST = 20;

/**
 * `_select` comes before the icon and the text so that the highlight stays beneath them.
 */
const Tab = (
  <Frame name="pveFantasyBossMapTab" look="row" {...TAB} is={pveFantasyBossMapTab}>
    <node name="_btn" {...TAB}>
      {part(Button)}
      <Frame name="_select" look="select" tint={color.accent} {...TAB} active={false} />
      <node name="_imgRace" width={36} height={36} x={-52}>
        <Sprite />
      </node>
      <Text name="_labRace" lan="" size={font.small} bold align="left" x={-28} width={96} />
    </node>
  </Frame>
);

/**
 * Two star lines overlap: a dim one at full width and `_lit` on top, anchored at the left end.
 * Five stars, 120 wide, would cover -240 to -120 of the strip. Scaled by 0.62, the 480 units
 * shrink to about 298 and fit the card.
 */
const Boss = (
  <Frame name="pveFantasyBossMapItem" look="panel" {...CELL} is={pveFantasyBossMapItem}>
    <node name="_btnLook" {...CELL}>
      {part(Button)}
      <node name="_imgBoss" width={200} height={220} y={40}>
        <Sprite />
      </node>
      <Image name="_mask" path="kit/white" tint={{ ...color.deep, a: 170 }} width={CELL.width - 12} height={228} y={40}>
        <Image path="kit/iconLock" tint={color.soft} width={44} height={44} />
      </Image>
      <Text name="_labName" lan="" bold y={-96} width={CELL.width - 24} />
      <node name="_strip" width={MOST * 24} height={24} y={-132} scaleX={0.62} scaleY={0.62}>
        <StarLine tint={{ r: 70, g: 84, b: 104, a: 255 }} width={MOST * 24} />
        <StarLine name="_lit" anchorX={0} x={-MOST * 12} />
      </node>
    </node>
  </Frame>
);

/**
 * The footer bar spans -330 to 110; `_labNext` starts at the same left edge and `_labProgress` 14
 * past the right one.
 */
export default (
  <Dialog title="fantasy_map" width={1080} height={640} is={pveFantasyBossMap}>
    <List name="_tabs" horizontal width={1010} height={TAB.height} y={216} space={TAB.width + 10} cell={Tab} />
    <List name="_bosses" horizontal width={1010} height={CELL.height} y={16} space={CELL.width + 16} cell={Boss} />
    <Frame look="row" width={1010} height={84} y={-224}>
      <Image path="kit/iconStar" tint={color.gold} width={34} height={34} x={-470} />
      <Text name="_labStars" size={font.title} bold tint={color.gold} align="left" x={-442} width={90} />
      <Text name="_labNext" lan="" size={font.small} align="left" x={-330} y={18} width={440} />
      <Bar name="_barNext" width={440} height={14} x={-110} y={-14} />
      <Text name="_labProgress" size={font.small} align="left" x={124} y={-14} width={120} />
      <TextButton name="_btnStarReward" lan="fantasy_starReward" width={200} x={380} is={Reminder} />
    </Frame>
  </Dialog>
);
