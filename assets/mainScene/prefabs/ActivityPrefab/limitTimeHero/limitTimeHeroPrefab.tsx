/*
 * Lists numbered goals with a reward, a title and a button. `cell` describes a row and the page
 * repeats it, with `ROW` setting both the row's size and the list's spacing.
 */
import { Claimed, color, Frame, font, ItemIcon, ListPage, Text, TextButton } from '@kit';
import { limitTimeHeroItemPrefab } from '@/activities/general/limitTimeUnit/limitTimeHeroItemPrefab';
import { limitTimeHeroPrefab } from '@/activities/general/limitTimeUnit/limitTimeHeroPrefab';

const ROW = { width: 940, height: 112 };
/**
 * Claim and go buttons both use this place, so one has to be hidden while the other shows. They
 * span x 318 to 454, inside the row's edge at 470.
 */
const button = { width: 136, height: 50, x: 386 };

const cell = (
  <Frame name="limitTimeHeroItemPrefab" look="row" {...ROW} is={limitTimeHeroItemPrefab}>
    <Text name="_labNum" size={font.title} bold tint={color.accent} x={-424} width={60} />
    <ItemIcon size={84} x={-332} />
    <Claimed name="_item_mask" scaleX={0.84} scaleY={0.84} x={-332} />
    <Text name="_title" lan="" size={font.body} bold align="left" x={-266} width={540} />
    <TextButton name="_btn" lan="activity_claim" kind="main" size={font.small} {...button} />
    <TextButton name="_btnGo" lan="activity_go" size={font.small} {...button} />
  </Frame>
);

/**
 * Rows advance by 112 + 10 = 122.
 */
export default (
  <ListPage
    title="limitTimeHero_title"
    text="limitTimeHero_text"
    space={ROW.height + 10}
    cell={cell}
    is={limitTimeHeroPrefab}
  />
);
