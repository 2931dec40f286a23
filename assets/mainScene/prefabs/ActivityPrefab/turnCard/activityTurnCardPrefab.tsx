/*
 * Builds the turn cards page with activityTurnCardPrefab as its component.
 */
import { TurnCardsPage } from '@kit';
import { activityTurnCardPrefab } from '@/activities/turn_card/activityTurnCardPrefab';

export default <TurnCardsPage title="turnCard_title" is={activityTurnCardPrefab} />;
