import { onJumpCommand } from '@/player/jumpRules';
import { openScreen } from '@/ui/screens/openScreen';
import { heroAssemPlotTips } from './heroAssemPlotTips';

const CLAW = 'mainScene/prefabs/heroAssemble/heroAssembleMiner';

/** The parts of a unit are salvaged with a claw, and then put together. */
export function startDrill(): void {
  heroAssemPlotTips.show({ strText: 'heroPart_01', fun: () => openScreen(CLAW, 'TopFullScreen') });
}

onJumpCommand('assemblyDrill', startDrill);
