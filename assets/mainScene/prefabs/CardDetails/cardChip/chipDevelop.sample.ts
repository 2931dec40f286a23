/*
 * Previews the chip development screen for `c_6202`; the bare import loads the component's module
 * without binding a name.
 */
import '@/units/chips/develop/chipDevelop';
import { sample } from '../../../../../tools/preview/sample';

export default sample((node) => node.$chipDevelop.setData({ idAlias: 'c_6202' }));
