import { skinned } from '#kit/skins/skinned';
import { StoreItemRender } from './StoreItemRender';

/** A row of a store that has only a few. */
export class LargeStoreItemRender extends skinned(StoreItemRender, 'LargeStoreRenderSkin') {}
