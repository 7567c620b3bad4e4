/*
 * Adds to the common pearl a name picked by its index.
 */
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { PearlCell } from './ActivityLongZhuCell';

const NAMES = ['天山雪莲', '朱果', '血菩提', '麒麟血', '龙骨', '龙元', '如来舍利'];

/** A pearl with a name. */
export class ActivityLongZhuCell2 extends skinned(PearlCell, 'ActivityLongZhuCellSkin2') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        // `index` counts from 1, so 2 gives 朱果; outside 1 to 7 there is no name.
        this.txt_name.text = Lang.get(NAMES[(this.data?.cfg.index ?? 0) - 1] ?? '');
    }
}
