import { buildHelper } from '@/economy/draws/buildHelper';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './buildPilotItem';

/** How likely each pilot of the current pool is. */
@component('buildPilotReward')
export class buildPilotReward extends Popup {
  start(): void {
    this.$ui._list.$ScrollViewE.initScrollview(buildHelper.getPilotData(), 'buildPilotItem');
  }
}
