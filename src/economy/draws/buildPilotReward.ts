import { component } from '@/engine';
import { Popup } from '@/ui/Popup';
import { buildHelper } from './buildHelper';
import './buildPilotItem';

/** How likely each pilot of the current pool is. */
@component('buildPilotReward')
export class buildPilotReward extends Popup {
  start(): void {
    this.$ui._list.$ScrollViewE.initScrollview(buildHelper.getPilotData(), 'buildPilotItem');
  }
}
