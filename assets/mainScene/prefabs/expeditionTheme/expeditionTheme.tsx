/*
 * Shows the expedition themes as a scrolling list of claim rows, with a line of text above and
 * another for an empty list.
 */
import { CLAIM_ROW, ClaimRow, color, font, HomeButton, List, Screen, Text } from '@kit';
import { expeditionTheme } from '@/units/collections/expedition/expeditionTheme';
import { expeditionThemeItem } from '@/units/collections/expedition/expeditionThemeItem';

/**
 * Row size and step come from CLAIM_ROW, so the list follows the shared row. The empty text is
 * active from the start and has to be hidden once there are themes.
 */
export default (
  <Screen title="theme_title" background="public/img/bg/space" bar={<HomeButton />} is={expeditionTheme}>
    <Text name="_labLeft" lan="" size={font.head} tint={color.gold} y={250} width={600} />
    <List
      name="_themes"
      width={CLAIM_ROW.width}
      height={540}
      y={-50}
      space={CLAIM_ROW.height + 12}
      cell={<ClaimRow name="expeditionThemeItem" text="_text" ahead="_ahead" is={expeditionThemeItem} />}
    />
    <Text name="_labEmpty" lan="theme_none" size={font.head} tint={color.soft} width={700} />
  </Screen>
);
