import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

/** Marks the skeletons of the mask that darkens a battle. */
@component('battle3dMaskSpine')
export class battle3dMaskSpine extends Diza {}
