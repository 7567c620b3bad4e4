import { PopCommon } from '#ui/PopCommon';
import { tabOf } from './ChainWindow';

const MOUNTS = 0;

/** Raises what changes a player's looks. */
export class AppearanceUpPop extends PopCommon {
    protected override readonly tabs = [tabOf('坐骑', MOUNTS), { title: '灵根', page: 'LingGenShengHuaPanel' }];
}
