import { skinned } from '#kit/skins/skinned';
import { ActivityShop } from './ActivityShop';
import { ShopCell } from './ShopCell';

class ActivityMergeStoreRender extends skinned(ShopCell, 'ActivityMergeStoreRenderSkin') {}

/** A store that opens when servers are joined. */
export class ActivityMergeStore extends skinned(ActivityShop, 'ActivityMergeStoreSkin') {
    protected override readonly cell = ActivityMergeStoreRender;
}
