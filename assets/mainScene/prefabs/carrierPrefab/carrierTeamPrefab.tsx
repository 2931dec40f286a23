/*
 * Lays out the carrier hub: the captain's portrait before a glow, the entries of HUB_ENTRIES on
 * both sides, and the navigation last. The entries are data, and each brings its node name,
 * picture, text and unlock id.
 */
import { color, Frame, font, HomeButton, Image, Screen, Text } from '@kit';
import { type Piece, part, Sprite } from '@/engine';
import { carrierTeamPrefab } from '@/fleet/carrier/hub/carrierTeamPrefab';
import { HUB_ENTRIES, type HubEntry } from '@/fleet/carrier/hub/hubEntries';
import { Reminder } from '@/player/Reminder';
import { Unlock } from '@/player/Unlock';
import { Navigation } from '../navigationPrefab';

/**
 * Entries on one side are 156 apart in height, which leaves 28 between two frames.
 */
const ENTRY = { width: 236, height: 128 };
/** Around the captain, clear of title and navigation. */
const PLACES = [
  [-440, 176],
  [-350, 20],
  [-440, -136],
  [440, 176],
  [350, 20],
  [440, -136],
] as const;

/**
 * An unlock of 0 means no condition, and no Unlock is attached then.
 */
const Entry = ({ entry, place: [x, y] }: { entry: HubEntry; place: readonly [number, number] }): Piece => (
  <Frame name={entry.node} look="window" {...ENTRY} x={x} y={y}>
    {part(Reminder)}
    {entry.unlock > 0 && <Unlock cfgId={entry.unlock} />}
    <Image path={entry.picture} width={84} height={84} y={16} />
    <Text lan={entry.name} size={font.head} bold outline={color.deep} y={-40} width={216} />
  </Frame>
);

/**
 * Entries take their places by index, the first three on the left. HUB_ENTRIES may hold six at
 * most, since a seventh would have no place to take apart.
 */
export default (
  <Screen title="carrier_title" background="public/img/bg/deck" bar={<HomeButton />} is={carrierTeamPrefab}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 90 }} width={820} height={620} y={10} />
    <node name="_img_portrait" width={480} height={560} y={6}>
      <Sprite />
    </node>
    {HUB_ENTRIES.map((entry, i) => (
      <Entry entry={entry} place={PLACES[i]} />
    ))}
    <Navigation />
  </Screen>
);
