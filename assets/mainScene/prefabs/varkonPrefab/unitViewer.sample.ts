/*
 * Previews the viewer with unit 23401, with `settle` set to 1.
 */
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.$unitViewer.switch3DHero(23401), { settle: 1 });
