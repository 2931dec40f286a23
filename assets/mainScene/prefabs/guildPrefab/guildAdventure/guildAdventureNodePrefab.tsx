/*
 * Lays out the dialog for one place on the map: the enemy's picture, its progress or gain, the
 * choice of difficulty, and the buttons to fight and to sign. Progress and gain are nodes of their
 * own, so each can be hidden with everything in it.
 */
import { Bar, color, Dialog, Frame, font, Tab, Text, TextButton } from '@kit';
import { Sprite, ToggleGroup } from '@/engine';
import { guildAdventureNodePrefab } from '@/guild/adventure/guildAdventureNodePrefab';
import { Buff } from './guildAdventureToneUpItem';

/**
 * _progress has no offset, so its children use the dialog's coordinates, while those of _gain
 * count from its centre at x 100. Both captions still line up: -220 + 100 = -120. The difficulty
 * tabs are named 1 to 3, one more than their index, and stand at -160, 0 and 160.
 */
export default (
  <Dialog title="adventure_slot" width={720} height={520} is={guildAdventureNodePrefab}>
    <Frame look="row" width={190} height={236} x={-232} y={64}>
      <node name="_head" width={150} height={150} y={26}>
        <Sprite />
      </node>
      <Text name="_labPlace" size={font.head} bold tint={color.gold} y={-84} width={150} />
    </Frame>
    <Text name="_labEnemy" lan="" size={font.head} bold align="left" x={-120} y={164} width={300} />
    <node name="_progress">
      <Text lan="adventure_progress" size={font.small} tint={color.soft} align="left" x={-120} y={126} />
      <Text name="_labScore" size={font.small} bold align="right" x={320} y={126} width={200} />
      <Bar name="_barScore" width={440} height={14} x={100} y={102} />
    </node>
    <node name="_gain" width={440} height={130} x={100} y={28}>
      <Text lan="adventure_gain" size={font.small} tint={color.soft} align="left" x={-220} y={44} />
      <Buff name="_buff" y={-14} />
    </node>
    <node name="_difficulties" width={480} height={54} y={-92}>
      <ToggleGroup />
      {['9_guild_29', '9_guild_30', '9_guild_31'].map((lan, i) => (
        <Tab name={`${i + 1}`} lan={lan} x={(i - 1) * 160} />
      ))}
    </node>
    <Text name="_labPower" lan="" size={font.small} align="left" x={-230} y={-142} width={230} />
    <Text name="_labGain" lan="" size={font.small} tint={color.good} align="right" x={230} y={-142} width={230} />
    <Text name="_labFights" lan="" size={font.small} tint={color.soft} align="left" x={-320} y={-208} width={180} />
    <TextButton name="_btnFight" label="_labFight" lan="guildBoss_challenge" kind="main" width={210} y={-206} />
    <TextButton name="_btnSign" label="_labSign" width={160} height={48} x={240} y={-206} />
  </Dialog>
);
