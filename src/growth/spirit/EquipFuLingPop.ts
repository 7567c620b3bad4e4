import { PopCommon } from '#ui/PopCommon';
import { EquipFuLing } from './EquipFuLing';

/** Gives chaotic spirit to the imperial weapon and armour. */
export class EquipFuLingPop extends PopCommon {
    protected override readonly tabs = [{ title: '混沌灵源', page: EquipFuLing }];
}
