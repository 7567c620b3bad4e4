import { skinned } from '#kit/skins/skinned';
import { Bonus, bonusRows } from './Bonus';
import { type BonusRow, claimGift, GiftPage } from './GiftPage';

/** A gift that everybody gets once. */
export class LumoH5Buff extends skinned(GiftPage, 'LumoH5BuffSkin') {
    protected get row(): BonusRow | undefined {
        return bonusRows(Bonus.box)[0];
    }

    protected stateOf(): true {
        return true;
    }

    protected press({ id }: BonusRow): void {
        claimGift(id);
    }
}
