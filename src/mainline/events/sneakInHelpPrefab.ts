import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { HelpPages } from './HelpPages';

/** How to sneak in. */
@component('sneakInHelpPrefab')
export class sneakInHelpPrefab extends HelpPages {
  protected readonly textKey = 'principal_qr_explain';
  protected readonly closed = EventKeyEnum.SNEAKIN_HELP;
}
