import { EquipFuLing } from './EquipFuLing';
import { GLORY } from './families';

/** Strengthens the crystals of glory. */
export class shuijingView extends EquipFuLing {
    protected override readonly family = GLORY;
}
