/*
 * Page for investing diamonds: a glowing diamond, a row with the amount and the ratio, and at the
 * bottom the invest button, the completed text or a locked plate. These three share y -160, and
 * the plate stands last so that it covers the other two.
 */
import { ActivityPage, color, Frame, font, Image, Text, TextButton } from '@kit';
import { BlackFiveDiaInvestPrefab } from '@/activities/festival/panels/diamonds/BlackFiveDiaInvestPrefab';

/**
 * Spreading a theme colour before `a` makes a copy with its own alpha; setting `a` on the shared
 * colour would change it for every user. The plate, 560 by 84, is larger than the 280 by 64 button
 * and hides it fully.
 */
export default (
  <ActivityPage title="diaInvest_title" text="diaInvest_text" time="_timeCoutdown" is={BlackFiveDiaInvestPrefab}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 110 }} width={560} height={360} y={60} />
    <Image path="$bundleRes/public/itemIcon/diamond" width={190} height={190} y={96} />
    <Text name="_leftNum" lan="" size={font.small} tint={color.soft} y={226} width={400} />
    <Frame look="row" width={560} height={96} y={-56}>
      <Text name="_diaNum" lan="" size={font.title} bold tint={color.gold} y={18} width={540} />
      <Text name="_ratioLabel" lan="" size={font.small} tint={color.accent} y={-22} width={540} />
    </Frame>
    <TextButton name="_btnInvest" label="_investLabel" lan="" kind="main" width={280} height={64} y={-160} />
    <Text name="_btnComplete" lan="11_activity12" size={font.body} bold tint={color.good} y={-160} width={400} />
    <Frame name="_investMask" look="plate" border={8} tint={{ ...color.deep, a: 235 }} width={560} height={84} y={-160}>
      <Image path="kit/iconLock" tint={color.soft} width={34} height={34} x={-236} />
      <Text name="_maskLabel" lan="" size={font.small} x={20} width={440} />
    </Frame>
  </ActivityPage>
);
