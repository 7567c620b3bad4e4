import { skinned } from '#kit/skins/skinned';
import { EarnedDialPage } from './EarnedDialPage';

/** The wheel of a holiday: it counts what is paid in cents. */
export class ActivityJieRiZhuanPan extends skinned(EarnedDialPage, 'ActivityJieRiZhuanPanSkin') {
    protected override readonly unit = { name: '元', count: 100 };
}
