import type { RendererClass } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { OpeningPackCell } from './OpeningPackCell';
import { OpeningPackPage } from './OpeningPackPage';

class ActivityKaiFuLiBaoRender extends skinned(OpeningPackCell, 'ActivityKaiFuLiBaoRenderSkin') {}

/** Packs for the first days of a server. */
export class ActivityKaiFuLiBao extends skinned(OpeningPackPage, 'ActivityKaiFuLiBaoSkin') {
    protected override readonly cell: RendererClass = ActivityKaiFuLiBaoRender;
}
