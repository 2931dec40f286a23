/*
 * Builds the hub panel with a unit's name, level, power, four main attributes and skills, and the
 * controls for its next level. Much of it comes from shared pieces such as `LevelUp` and
 * `RaceAndJob`, whose named nodes `varkonHeroDataPrefab` has to fill.
 */
import { AttrLine, color, font, Image, Line, List, SkillIcon, Tag, Text, TextButton } from '@kit';
import { BlockInput, Skeleton } from '@/engine';
import { varkonHeroDataPrefab } from '@/units/level/varkonHeroDataPrefab';
import { LevelUp } from './levelUp';
import { RaceAndJob } from './raceAndJob';
import { SIDE_PANEL, SidePanel } from './sidePanel';
import { UnitCell } from './varkonItem';

/**
 * `_nodeTry` is at y -228, the height of `LevelUp`'s buttons (-197 - 31), so it takes their place
 * for a trial unit. `_spineUpLv` lies exactly on the unit's cell and starts hidden. `_node_mask`
 * has the size of the whole panel and blocks input while active, so leaving it on would make the
 * panel dead to touch.
 */
export default (
  <SidePanel is={varkonHeroDataPrefab}>
    <UnitCell name="_varkonItem" x={-176} y={206} />
    <Text name="_txt_name" lan="" size={font.title} bold align="left" x={-112} y={248} width={190} />
    <Tag lan="" label="_txt_location" tint={color.accent} width={140} height={26} x={154} y={246} />
    <RaceAndJob x={16} y={208} />
    <Text name="_txt_level" lan="" size={font.head} bold tint={color.gold} align="left" x={-112} y={168} width={230} />
    <Line width={440} y={130} />

    <Image path="kit/iconPower" width={28} height={28} x={-206} y={104} />
    <Text name="_txt_power" size={26} bold tint={color.gold} align="left" x={-186} y={104} width={220} />
    <TextButton name="_btn_attr" lan="varkon_allAttrs" size={font.small} width={116} height={38} x={166} y={104} />
    <AttrLine name="_node_attr0" width={216} x={-112} y={62} />
    <AttrLine name="_node_attr1" width={216} x={112} y={62} />
    <AttrLine name="_node_attr2" width={216} x={-112} y={18} />
    <AttrLine name="_node_attr3" width={216} x={112} y={18} />

    <List
      name="_skills"
      width={440}
      height={124}
      y={-68}
      space={110}
      horizontal
      settings={{ center: true }}
      cell={<SkillIcon size={78} room={110} />}
    />
    <Line width={440} y={-138} />

    <LevelUp y={-197} />
    <Text name="_nodeTry" lan="varkon_isTrial" size={font.body} tint={color.soft} width={420} y={-228} />
    <node name="_spineUpLv" x={-176} y={206} scaleX={0.9} scaleY={0.9} active={false}>
      <Skeleton />
    </node>
    <node name="_node_mask" {...SIDE_PANEL} x={0} y={0} active={false}>
      <BlockInput />
    </node>
  </SidePanel>
);
