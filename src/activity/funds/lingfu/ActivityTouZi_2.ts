import { skinned } from '#kit/skins/skinned';
import { TalismanFundPage } from './TalismanFundPage';
import { TouziItem_2 } from './TouziItem_2';

/** A fund for talismans that pays for goals. */
export class ActivityTouZi_2 extends skinned(TalismanFundPage, 'ActivityTouZiSkin') {
    protected override readonly cell = TouziItem_2;
}
