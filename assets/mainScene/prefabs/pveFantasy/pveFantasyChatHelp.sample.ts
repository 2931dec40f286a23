/*
 * Previews the help request by handing its component a boss name and star level.
 */
import { pveFantasyChatHelp } from '@/modes/pve/fantasy/pveFantasyChatHelp';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) =>
  node.getComponent(pveFantasyChatHelp)!.setData({ bossStar: 4, bossName: 'fantasy_boss36301' }),
);
