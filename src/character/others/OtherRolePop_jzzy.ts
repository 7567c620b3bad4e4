/*
 * Feeds the mantra window from the viewed player's own list of mantra pieces, matched by
 * `subtype`.
 */
import { gd } from '#core/gd';
import { MantraPop } from '../sets/MantraPop';
import { OthersPieces } from './OthersPieces';

/** Another player's mantra. */
export class OtherRolePop_jzzy extends MantraPop {
    protected readonly owner = new OthersPieces(position => {
        const word = gd.player.otherPlayer?.JiuZiZhenYanEquips.find(piece => piece?.subtype === position);
        // The piece's `uniqueId` is handed on as `lid`; an unworn position gives undefined.
        return word && { itemId: word.itemId, lid: word.uniqueId };
    });

    override refr(): void {
        super.refr();
        // Follows the inherited refresh, so the button ends up hidden.
        this.btn_activation.visible = false;
        this.showTruths(gd.player.otherPlayer?.JiuZiZhenYanTeShu ?? null);
    }
}
