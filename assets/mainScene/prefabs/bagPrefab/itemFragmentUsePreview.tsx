import { itemFragmentUsePreview } from '@/player/bag/itemFragmentUsePreview';
import { UsePreview } from './itemUserPreview';

export default <UsePreview is={itemFragmentUsePreview} />;
