import { LonghunModel } from '#net/messages/groups/LonghunModel';
import { OwnPieces } from './SetOwner';
import { ZodiacPop } from './ZodiacPop';

/** Asks what the zodiac outfit gives as a set. */
const ZODIAC_SUIT = 2;

/** The player's zodiac outfit. */
export class RoleXiaZhuangPop extends ZodiacPop {
    protected readonly owner = new OwnPieces(this);

    override updateEquip(): void {
        super.updateEquip();
        LonghunModel.ins().send3(ZODIAC_SUIT);
    }
}
