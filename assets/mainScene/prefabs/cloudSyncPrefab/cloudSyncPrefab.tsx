/*
 * Builds the main cloud screen: three tracks around a ring with the level in the middle, and a
 * panel with the power, the attribute gains and the buttons to level up, link and collect energy.
 * cloudSyncPrefab runs the screen, and each track node has its own cloudSyncAttrLevPrefab.
 */
import { AttrLine, color, Frame, font, HelpAndHome, Image, Screen, Text, TextButton } from '@kit';
import { type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { cloudSyncAttrLevPrefab } from '@/units/sync/cloud/cloudSyncAttrLevPrefab';
import { cloudSyncPrefab } from '@/units/sync/cloud/cloudSyncPrefab';

/**
 * The track is raised by 20 because its labels hang far below the icon: y = 190 becomes 210, which
 * is the radius of the 420-wide ring. The type must be unique, since it makes the node name. The
 * spread copies color.deep before setting the alpha, so the shared colour stays unchanged.
 */
const Track = ({ type, x, y }: { type: number; x: number; y: number }): Piece => (
  <node name={`_track${type}`} width={100} height={100} x={x} y={y + 20} is={cloudSyncAttrLevPrefab}>
    {[part(ButtonScaler), part(Reminder)]}
    <node name="_imgIcon" width={120} height={120}>
      <Sprite />
    </node>
    <Image name="_imgLock" path="kit/iconLock" tint={color.gold} width={34} height={34} x={40} y={-36} />
    <Frame name="_imgLevel" look="plate" border={8} tint={{ ...color.deep, a: 220 }} width={84} height={28} y={-66}>
      <Text name="_labLevel" size={font.small} bold tint={color.gold} width={78} />
    </Frame>
    <Text name="_labGain" size={font.small} bold y={-94} width={230} />
    <Text name="_labTip" lan="" size={font.small} tint={color.soft} y={-120} width={230} />
  </node>
);

/**
 * Each of the three buttons carries its own Reminder, so they can be marked apart from one
 * another.
 */
export default (
  <Screen title="cloud_title" background="public/img/bg/space" bar={<HelpAndHome />} is={cloudSyncPrefab}>
    <node x={-260} y={-30}>
      <Image path="kit/ring" tint={color.accent} width={420} height={420} />
      <Track type={1} x={0} y={190} />
      <Track type={2} x={190} y={-130} />
      <Track type={3} x={-190} y={-130} />
      <Text name="_labLevel" size={52} bold tint={color.gold} outline={color.deep} y={10} />
    </node>
    <Frame look="panel" width={460} height={520} x={350} y={-30}>
      <Text lan="cloud_gains" size={font.head} tint={color.soft} y={212} width={400} />
      <Image path="kit/iconPower" tint={color.gold} width={28} height={28} x={-50} y={166} />
      <Text name="_labPower" size={font.head} bold tint={color.gold} align="left" x={-28} y={166} />
      <AttrLine name="_attr1" width={400} y={112} />
      <AttrLine name="_attr2" width={400} y={66} />
      <AttrLine name="_attr3" width={400} y={20} />
      <TextButton name="_btnLevel" lan="cloud_levelUp" kind="main" width={260} height={58} y={-56}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btnLink" lan="cloud_link" width={260} height={58} y={-128}>
        {part(Reminder)}
      </TextButton>
      <TextButton name="_btnEnergy" lan="cloud_energy" width={260} height={58} y={-200}>
        {part(Reminder)}
      </TextButton>
    </Frame>
  </Screen>
);
