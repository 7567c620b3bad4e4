import { PopCommon } from '#ui/PopCommon';
import { LunhuitaPanel } from './LunhuitaPanel';

/** The tower of reincarnation. */
export class LunhuitaPop extends PopCommon {
    protected override readonly tabs = [{ title: '轮回塔', page: LunhuitaPanel }];

    /** A single page needs no tab. */
    override showRadio(): void {}
}
