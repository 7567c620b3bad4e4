import { PopCommon } from '#ui/PopCommon';
import { shuijingView } from './shuijingView';

/** The crystals of glory. */
export class EquipShuiJingPop extends PopCommon {
    protected override readonly tabs = [{ title: '荣耀水晶', page: shuijingView }];
}
