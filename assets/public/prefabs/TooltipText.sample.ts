/*
 * Previews the tooltip with a text key that takes no parameters.
 */
import { TooltipText } from '@/ui/overlays/TooltipText';
import { sample } from '../../../tools/preview/sample';

export default sample((node) => node.getComponent(TooltipText)!.setI18nString('3_common4', [], 60));
