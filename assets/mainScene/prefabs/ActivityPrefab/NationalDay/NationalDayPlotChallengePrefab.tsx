/*
 * Shows the shared `StoryPage` from the plot challenge folder without any settings.
 */
import { StoryPage } from '../plotChallenge/plotChallenge';

export default <StoryPage />;
