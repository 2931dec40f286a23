import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';

/** How to put a unit together. */
@component('assemble3dHelp')
export class assemble3dHelp extends Popup {}
