import { skinned } from '#kit/skins/skinned';
import { GiftPackCell } from './GiftPackCell';
import { GiftPackPage } from './GiftPackPage';

class ActivityChaoZhiLiBaoRender extends skinned(GiftPackCell, 'ActivityChaoZhiLiBaoRenderSkin') {}

/** Packs that get cheaper with each one that was bought. */
export class ActivityChaoZhiLiBao extends skinned(GiftPackPage, 'ActivityChaoZhiLiBaoSkin') {
    protected override readonly cell = ActivityChaoZhiLiBaoRender;
}
