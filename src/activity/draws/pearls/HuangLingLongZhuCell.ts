import { skinned } from '#kit/skins/skinned';
import { PearlCell } from './ActivityLongZhuCell';

/** The same pearl as the hunt in the imperial tomb shows it. */
export class HuangLingLongZhuCell extends skinned(PearlCell, 'HuangLingLongZhuCellSkin') {}
