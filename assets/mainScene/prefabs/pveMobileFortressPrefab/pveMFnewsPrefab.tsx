/*
 * Lays out the dialog about the fortress bosses. Tabs along the bottom list the bosses; above them
 * stand the boss itself, what it is weak and strong against, its skills, the first player to clear
 * it and the bonus lines. One component drives the dialog and another sits on the tabs.
 */
import { AttrLine, BossName, BossSkills, color, Dialog, Frame, font, Head, List, Text } from '@kit';
import { Button, part } from '@/engine';
import { pveMFnewsItem, pveMFnewsPrefab } from '@/modes/pve/mobile_fortress/pveMFnewsPrefab';

/**
 * Shared by the tab, its button frame and its selection frame, so that the three coincide. The
 * list places tabs 200 apart, so three of them fill its width of 600 with gaps of 10.
 */
const TAB = { width: 190, height: 66 } as const;

const Boss = (
  <node name="pveMFnewsItem" {...TAB} is={pveMFnewsItem}>
    <Frame name="_btn" look="buttonPlain" {...TAB}>
      {part(Button)}
      <Frame name="_select" look="select" tint={color.accent} {...TAB} />
      <Text name="_labName" lan="" size={font.small} bold y={13} width={170} />
      <Text name="_labTime" lan="" size={font.tiny} tint={color.gold} y={-14} width={170} />
    </Frame>
  </node>
);

/**
 * _labWait and _firstPlayer are both centred at y -12 and are alternatives: showing both would
 * print one over the other. The bonus lines are named "0" to "2", counting from zero, and lie at
 * 30 - 36 * line, so at 30, -6 and -42.
 */
export default (
  <Dialog title="treasure_aboutBoss" width={1040} height={620} is={pveMFnewsPrefab}>
    <BossName x={-290} y={-4} />
    <List name="_bosses" horizontal width={600} height={TAB.height} x={-200} y={-262} space={200} cell={Boss} />
    <Text lan="fortress_weak" size={font.small} tint={color.good} align="left" x={0} y={200} width={110} />
    <Text name="_additionAdd" lan="" size={font.small} align="left" x={116} y={200} width={370} />
    <Text lan="fortress_strong" size={font.small} tint={color.bad} align="left" x={0} y={170} width={110} />
    <Text name="_additionReduce" lan="" size={font.small} align="left" x={116} y={170} width={370} />
    <BossSkills x={230} y={90} width={460} />
    <Frame look="row" width={480} height={100} x={240} y={-30}>
      <Text name="_labFirst" lan="" size={font.small} tint={color.soft} align="left" x={-220} y={30} width={300} />
      <Text name="_labWait" lan="firstClear_wait" y={-12} width={300} />
      <node name="_firstPlayer" width={460} height={70} y={-12}>
        <Head x={-180} scaleX={0.62} scaleY={0.62} />
        <Text name="_playerName" bold align="left" x={-136} width={280} />
      </node>
    </Frame>
    <Text lan="fortress_bonus" size={font.small} tint={color.soft} align="left" x={0} y={-104} width={300} />
    <node name="_addBg" width={480} height={110} x={240} y={-170}>
      {[0, 1, 2].map((line) => (
        <AttrLine name={`${line}`} width={460} y={30 - 36 * line} />
      ))}
    </node>
  </Dialog>
);
