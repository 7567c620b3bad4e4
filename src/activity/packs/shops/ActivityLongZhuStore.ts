/*
 * Gives the usual shop page and its cell skins of their own, and has a box that may be looked into
 * shown as its first thing.
 */
import { skinned } from '#kit/skins/skinned';
import { ActivityShop } from './ActivityShop';
import { ShopCell } from './ShopCell';

class ActivityLongZhuStoreRender extends skinned(ShopCell, 'ActivityLongZhuStoreRenderSkin') {
    protected override readonly looksIntoBoxes = true;
}

/** A store for pearls that the activity brings. */
export class ActivityLongZhuStore extends skinned(ActivityShop, 'ActivityLongZhuStoreSkin') {
    protected override readonly cell = ActivityLongZhuStoreRender;
}
