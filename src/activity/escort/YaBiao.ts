import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { late, mum, ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { EscortModel } from '#net/messages/groups/EscortModel';
import { PopUpBase } from '#ui/PopUpBase';
import { cartsOf, escortsLeft, isElsewhere } from './carts';
import { YaBiaoBiaoCheItem } from './YaBiaoBiaoCheItem';

const RULES = 2598;
const COUNT = TextStyle.good;
/** Asks whether to start although escorts don't count double now. */
const ANYWAY = { local: 65, elsewhere: 139 };

/** The carts that the player may escort. */
export class YaBiao extends skinned(PopUpBase, 'YaBiaoPopSkin') {
    private cart: Row<'biaoche'> | null = null;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = YaBiaoBiaoCheItem;
        this.txt_desc.runs = Html.toEle(Lang.getId(RULES));
        const carts = this.list_item as List<Row<'biaoche'>>;
        this.hold(
            carts.onItemTap(cart => {
                this.cart = cart;
            }),
        );
        this.addAutoEventListener(this.start, this.btn_yb);
    }

    override refr(): void {
        super.refr();
        mum.resiger(this);
        this.bindSubject(gd.bag, gd.yabiao);
        this.cart = null;
        this.showCarts();
    }

    override update(id: number): void {
        if (id === Notif.escortStarted) this.closeUI();
        else if (id === Notif.escortInfoArrived || id === Notif.bagChanged) this.redraw(this.showCarts);
    }

    private showCarts(): void {
        const elsewhere = isElsewhere();
        const { emsId, emsIdKf } = gd.yabiao;
        const taken = cm.biaoche[elsewhere ? emsIdKf : emsId];
        const carts = cartsOf(taken?.group ?? gd.yabiao.getBiaoCheGroup(), elsewhere);
        const at = Math.max(0, this.cart ? carts.indexOf(this.cart) : 0);
        this.cart = carts[at] ?? null;
        this.list_item.items = carts;
        this.list_item.selectedIndex = at;
        this.btn_yb.label = Lang.get(gd.yabiao.lid.isZero() ? '开始护送' : '继续护送');
        this.txt_num.text = `${Lang.get('剩余次数：')}${escortsLeft(elsewhere)}`;
    }

    private start(): void {
        const { cart } = this;
        const { lid, emsType } = gd.yabiao;
        if (!lid.isZero()) {
            EscortModel.ins().send7(emsType); // it waits on its road
            return this.closeUI();
        }
        if (!cart) return;
        const [itemId = 0, count = 0] = readNumbers(cart.cost);
        if (gd.player.level < cart.level) return ncm.err(Lang.get('{0}级开启', cart.level));
        if (gd.bag.getCount(itemId) < count) return quickGetItem(itemId);
        if (gd.yabiao.isDoubleEms()) return this.confirm(cart);
        const { AlertDialog } = late;
        const answered = (answer: number): void => {
            if (AlertDialog.isAgreed(answer)) this.confirm(cart);
        };
        AlertDialog.showAlertById(ANYWAY[isElsewhere() ? 'elsewhere' : 'local'], new CallBack3(answered));
    }

    private confirm({ id, cost }: Row<'biaoche'>): void {
        const { AlertDialog } = late;
        const [itemId = 0, count = 0] = readNumbers(cost);
        const name = Html.str(String(cm.item[itemId]?.[ITEM.name] ?? ''), getCol(COUNT));
        const held = Html.str(gd.bag.getCount(itemId), getCol(COUNT));
        const answered = (answer: number): void => {
            if (AlertDialog.isAgreed(answer)) EscortModel.ins().send1(id);
        };
        const question = Lang.get('是否消耗{0}{1}枚(拥有{2})开启护送?', name, count, held);
        AlertDialog.showAlert(question, '', [Lang.get('取消'), Lang.get('确定')], new CallBack3(answered));
    }
}
