import { commanderHelper } from '@/fleet/commander/commanderHelper';

/** Fetches what the screens of the commanders list, and then shows one. */
export const studied = (show: () => void): void => commanderHelper.commandKnowledgeHandler({}, show);
