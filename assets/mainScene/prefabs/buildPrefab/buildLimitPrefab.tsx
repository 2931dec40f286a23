import { color, DrawButton, Fill, Frame, font, IconButton, Image, Text, TextButton, TimesRewards } from '@kit';
import { buildLimitPrefab } from '@/economy/draws/buildLimitPrefab';
import { part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

export default (
  <node width={1280} height={720} is={buildLimitPrefab}>
    <Fill />
    <Image path="mainScene/img/buildPrefab/light" tint={{ ...color.gold, a: 130 }} width={820} height={820} x={30} />
    <node name="_hero" width={600} height={600} x={30} y={30}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={46} bold outline={color.deep} align="left" x={-370} y={232} width={400} />
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} align="left" x={-370} y={190} />
    <TextButton name="_btnSeeHero" lan="draws_details" size={font.small} width={120} height={42} x={-310} y={142} />
    <TextButton name="_btnHeroTestBattle" lan="draws_try" size={font.small} width={120} height={42} x={-178} y={142} />
    <IconButton name="_see" icon="iconHelp" width={42} height={42} x={-90} y={142} />
    <Frame look="row" width={330} height={154} x={456} y={212}>
      <Text lan="draws_guarantee" size={font.small} tint={color.soft} y={52} />
      <Text name="_labCount" lan="" size={font.body} bold width={300} y={22} />
      <node name="_second" width={300} height={30} y={-10}>
        <Text name="_labCount2" lan="" size={font.small} width={300} />
      </node>
      <node name="_diamonds" width={300} height={30} y={-46}>
        <Text name="_labDiamonds" lan="" size={font.small} tint={color.accent} width={300} />
      </node>
    </Frame>
    <TimesRewards x={116} y={-150} />
    <DrawButton name="_wishOne" lan="4_wish61" money="_oneMoney" icon="_oneSp" x={180} y={-290} />
    <TextButton
      name="_wishFree"
      lan="draws_freeToday"
      kind="main"
      size={font.head}
      width={204}
      height={62}
      x={180}
      y={-290}
    />
    <DrawButton name="_wishTen" lan="4_wish60" money="_tenMoney" icon="_tenSp" isMain x={412} y={-290}>
      {part(Reminder)}
    </DrawButton>
  </node>
);
