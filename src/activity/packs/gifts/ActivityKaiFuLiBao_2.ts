import { skinned } from '#kit/skins/skinned';
import { ActivityKaiFuLiBao } from './ActivityKaiFuLiBao';
import { OpeningPackCell } from './OpeningPackCell';

class ActivityKaiFuLiBaoRender_2 extends skinned(OpeningPackCell, 'ActivityKaiFuLiBaoRender_2Skin') {}

/** The same packs on other cards. */
export class ActivityKaiFuLiBao_2 extends ActivityKaiFuLiBao {
    protected override readonly cell = ActivityKaiFuLiBaoRender_2;
}
