import { PopCommon } from '#ui/PopCommon';
import { DiWangxinshu } from './DiWangxinshu';

/** The arts of an emperor. */
export class DiWangxinshuPop extends PopCommon {
    protected override readonly tabs = [{ title: '帝王心术', page: DiWangxinshu }];
}
