import { component } from '@/engine';
import { BuffView } from './BuffView';

/** One buff in a strip; the kit has it as `BuffIcon`. */
@component('battle3dStatusItem1')
export class battle3dStatusItem1 extends BuffView {}
