import { skinned } from '#kit/skins/skinned';
import { GiftPackCell } from './GiftPackCell';
import { GiftPackPage } from './GiftPackPage';

class ActivityChaoZhiLiBaoRender4 extends skinned(GiftPackCell, 'ActivityChaoZhiLiBaoRenderSkin4') {}

/** The same packs in another dress. */
export class ActivityChaoZhiLiBao3 extends skinned(GiftPackPage, 'ActivityChaoZhiLiBaoSkin3') {
    protected override readonly cell = ActivityChaoZhiLiBaoRender4;
}
