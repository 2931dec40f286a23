/*
 * Builds the turn cards page with activityNewTurnCardPrefab as its component.
 */
import { TurnCardsPage } from '@kit';
import { activityNewTurnCardPrefab } from '@/activities/turn_card/activityNewTurnCardPrefab';

export default <TurnCardsPage title="newTurnCard_title" is={activityNewTurnCardPrefab} />;
