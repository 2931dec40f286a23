/*
 * Gives the shared `UsePreview` layout the component for fragments.
 */
import { itemFragmentUsePreview } from '@/bag/itemFragmentUsePreview';
import { UsePreview } from './itemUserPreview';

export default <UsePreview is={itemFragmentUsePreview} />;
