import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { EscortModel } from '#net/messages/groups/EscortModel';
import { UIBase } from '#ui/UIBase';
import { cartInView, escortsToday, isElsewhere, ownCart, showHealth } from './ownCart';

const MOVES = 1;
const RULES = { local: 2598, crossServer: 1198 };
const ROBBERIES = 4;
const NEWS: readonly number[] = [Notif.escortStarted, Notif.escortInfoArrived];

/** Follows the cart that the player escorts. */
export class H5YaBiaoCtrl extends skinned(UIBase, 'H5HomeYaBiaoSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.follow, this.autoBtn);
        this.addAutoEventListener(() => this.goToCart(), this.csBtn);
        this.addAutoEventListener(this.giveUp, this.fqBtn);
        this.addHelp(this.img_help, () => (isElsewhere() ? RULES.crossServer : RULES.local));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.yabiao, gd.arpgInst);
        this.every(1000, () => this.showCart()); // nobody tells of robberies
        this.showCart();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showCart);
        else if (id === Notif.escortPauseChanged) this.redraw(this.showState);
        else if (id === Notif.ownCartInView || id === Notif.escortHpChanged) this.redraw(this.showBlood);
    }

    private showCart(): void {
        const cart = ownCart();
        if (!cart) return;
        const [done, most, robbed] = escortsToday();
        this.nameLabel.text = cart.name;
        this.bloodLabel.text = Lang.get(isElsewhere() ? '灵鲲血量' : '军需血量');
        this.numLabel.text = Lang.get('今日护送次数：{0}/{1}', done, most);
        this.numLabel1.text = Lang.get('今日掠夺次数：{0}/{1}', robbed, ROBBERIES);
        this.showState();
        this.showBlood();
    }

    private showState(): void {
        const moves = gd.yabiao.emsMove === MOVES;
        const text = Lang.get(moves ? '军需状态：移动中...' : '军需状态：暂停中...');
        this.stateLabel.runs = [{ text, color: getCol(moves ? TextStyle.good : TextStyle.bad) }];
    }

    private showBlood(): void {
        const cart = cartInView();
        if (cart) showHealth(this.jdImg, this.hpLabel, cart.delayhp, cart.maxHp);
    }

    private follow(): void {
        if (isElsewhere() && !cartInView()) return ncm.err(Lang.get('当前灵鲲不在视野范围内，请先传到灵鲲位置!'));
        if (!ownCart()) return;
        if (gd.arpgInst.autoFightType !== PlayMode.escort) this.goToCart();
        gd.yabiao.isAuto = true;
        gd.yabiao.autoEms();
        this.showBlood();
    }

    private goToCart(): void {
        const cart = ownCart();
        if (cart) EscortModel.ins().send7(cart.type);
    }

    private giveUp(): void {
        const { AlertDialog } = late;
        const answered = (answer: number): void => {
            const cart = ownCart();
            if (AlertDialog.isAgreed(answer) && cart) EscortModel.ins().send6(cart.type);
        };
        const question = Lang.get('放弃护送军需将判定护送失败，确定放弃护送军需吗？');
        AlertDialog.showAlert(question, '', [Lang.get('取消'), Lang.get('确定')], new CallBack3(answered));
    }
}
