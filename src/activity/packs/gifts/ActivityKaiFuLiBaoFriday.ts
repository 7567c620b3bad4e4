import { skinned } from '#kit/skins/skinned';
import { OpeningPackCell } from './OpeningPackCell';
import { OpeningPackPage } from './OpeningPackPage';

class ActivityKaiFuLiBaoFridayRender extends skinned(OpeningPackCell, 'ActivityKaiFuLiBaoFridayRenderSkin') {}

/** Such packs for the end of a week. */
export class ActivityKaiFuLiBaoFriday extends skinned(OpeningPackPage, 'ActivityKaiFuLiBaoFridaySkin') {
    protected override readonly cell = ActivityKaiFuLiBaoFridayRender;
}
