/*
 * Shows today's escorts and robberies, whether the cart is moving, and its health. A timer of one
 * second and the escort notices both lead to `showCart`, which works everything out afresh from
 * `gd.yabiao` and the helpers of `ownCart`.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { cartInView, escortsToday, ownCart, showHealth } from './ownCart';

const ROBBERIES = 9604;
const MOVES = 1;
const NEWS: readonly number[] = [Notif.escortStarted, Notif.escortInfoArrived, Notif.escortPauseChanged];

/** Follows the player's cart. */
export class HomeYaBiaoCtrl extends skinned(UIBase, 'HomeYaBiaoCtrlSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.yabiao);
        this.every(1000, () => this.showCart()); // nobody tells of robberies
        this.showCart();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showCart);
    }

    private showCart(): void {
        // Without a cart of the player's own nothing is written, and the labels keep their last
        // text.
        if (!ownCart()) return;
        const [done, most, robbed] = escortsToday();
        // Only the first number of the global text counts as the limit; if there is none, it is 0.
        const [mayRob = 0] = readNumbers(globalText(ROBBERIES));
        this.numLabel.text = Lang.get('今日护送次数     {0}/{1}', done, most);
        this.numRob.text = Lang.get('今日掠夺次数     {0}/{1}', robbed, mayRob);
        const moves = gd.yabiao.emsMove === MOVES;
        this.stateLabel.text = Lang.get(moves ? '军需状态：移动中...' : '军需状态：停止');
        this.stateLabel.style = moves ? '50' : '49';
        const cart = cartInView();
        // Out of view there is no cart to read health from, so the bar stays as last drawn.
        if (cart) showHealth(this.img_hp, this.txt_hp, cart.delayhp, cart.maxHp);
    }
}
