import { skinned } from '#kit/skins/skinned';
import { PaidTrackCell } from './PaidTrackCell';
import { PaidTrackPage } from './PaidTrackPage';

class ActivityKaoShangRender extends skinned(PaidTrackCell, 'ActivityKaoShangRenderSkin') {}

/** Rewards for the troops, and twice as many with the pass. */
export class ActivityKaoShang extends skinned(PaidTrackPage, 'ActivityKaoShangSkin') {
    protected override readonly cell = ActivityKaoShangRender;
}
