/*
 * Lays out the roster dialog as a five-column grid of hero cards, each with an adjust button.
 */
import { Dialog, Frame, font, HeroIcon, List, TextButton } from '@kit';
import {
  simulateHeroListItemPrefab,
  simulateHerosListPrefab,
} from '@/modes/challenge/simulate/simulateHerosListPrefab';

/**
 * The icon is scaled down and raised by 26 to clear the button at the bottom. The list's spacing
 * of 236 leaves 10 between cards 226 high.
 */
const cell = (
  <Frame look="row" name="simulateHeroListItemPrefab" width={150} height={226} is={simulateHeroListItemPrefab}>
    <HeroIcon scaleX={0.76} scaleY={0.76} y={26} />
    <TextButton name="_btnAdjust" lan="simulate_adjust" size={font.small} width={124} height={40} y={-84} />
  </Frame>
);

export default (
  <Dialog title="simulate_roster" width={860} height={600} is={simulateHerosListPrefab}>
    <List name="_scrollview" width={800} height={490} y={-32} columns={5} space={236} cell={cell} />
  </Dialog>
);
