import { skinned } from '#kit/skins/skinned';
import { TalismanFundPage } from './TalismanFundPage';
import { TouziItem } from './TouziItem';

/** A fund for talismans that pays day by day. */
export class ActivityTouZi extends skinned(TalismanFundPage, 'ActivityTouZiSkin') {
    protected override readonly cell = TouziItem;
}
