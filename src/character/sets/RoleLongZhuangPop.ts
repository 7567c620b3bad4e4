import { LonghunModel } from '#net/messages/groups/LonghunModel';
import { DragonPop } from './DragonPop';
import { OwnPieces } from './SetOwner';

/** Asks what the dragon outfit gives as a set. */
const DRAGON_SUIT = 1;

/** The player's dragon outfit. */
export class RoleLongZhuangPop extends DragonPop {
    protected readonly owner = new OwnPieces(this);

    override updateEquip(): void {
        super.updateEquip();
        LonghunModel.ins().send3(DRAGON_SUIT);
    }
}
