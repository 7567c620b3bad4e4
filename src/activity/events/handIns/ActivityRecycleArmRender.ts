/*
 * Shows the button of a hand-in while some are left and the player has every piece, and otherwise
 * the reason why not.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { readNumbers } from '#core/text/lists';
import { type HandIn, HandInCell } from './HandInCell';

const SINGLE_PIECES = 420;
const [NONE, MISSING] = ['49', '48'];

/** A piece, or a set of them, that is taken for a reward. */
export class ActivityRecycleArmRender extends HandInCell {
    protected override showState(_entry: HandIn, left: number): void {
        // equipId may name one piece or several, hence the String before reading; with one of two
        // in the bag, hasAll is false.
        const hasAll = readNumbers(String(this.row.equipId)).every(id => gd.bag.getCount(id, true, false) > 0);
        const canGive = left > 0 && hasAll;
        this.btn.label = Lang.get(this.row.activityId === SINGLE_PIECES ? '上交装备' : '回收');
        this.btn.visible = canGive;
        this.txt_state.visible = !canGive;
        // None left outranks a missing piece as the reason.
        this.txt_state.style = left > 0 ? MISSING : NONE;
        this.txt_state.text = Lang.get(left > 0 ? '尚未获取' : '无剩余');
        this.updateHint(this.btn, canGive);
    }
}
