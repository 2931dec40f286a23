import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';

/** For whom the game is made. */
@component('ageTipPrefab')
export class ageTipPrefab extends Popup {}
