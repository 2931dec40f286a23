/*
 * Supplies the help pages with their text and with DPLINE_HELP, the event on which decipherPrefab
 * starts its clock.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { component } from '@/engine';
import { HelpPages } from './HelpPages';

/** How to decipher a code. */
@component('dpLineHelpPrefab')
export class dpLineHelpPrefab extends HelpPages {
  protected readonly textKey = 'principal_jm_explain';
  protected readonly closed = EventKeyEnum.DPLINE_HELP;
}
