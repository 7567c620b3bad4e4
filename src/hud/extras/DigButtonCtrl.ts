import { CallBack3 } from '#core/CallBack3';
import { Capability } from '#core/Capability';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { Long } from '#net/messages/Long';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { DropEntity } from '#world/entities/DropEntity';

/** The last find is still being shown for so many ms. */
const SHOWING = 500;
/** Kind of hunt whose finds lie on the map first. */
const ON_MAP = 12;
const [ENOUGH, LACKING, NEEDED] = [46, 49, 50];
const FROM_SHOP = 3;
/** From the middle and the lower edge, clear of the buttons around it. */
const PLACE = { touch: { left: 316, above: 250 }, mouse: { left: 360, above: 274 } };

interface Cost {
    item: number;
    needed: number;
    /** What one missing item costs. */
    currency: number;
    price: number;
}

/** Digs for the treasures of a map: once or many times, for things that can be bought on the spot. */
export class DigButtonCtrl extends skinned(UIBase, 'DigButtonCtrlSkin') {
    /** Moving icons of both costs. */
    private readonly effects = [0, 1].map(() => Object.assign(new UISceneEffectAnimation(), { x: 30, y: 30 }));

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.dig(0), this.img_dig1);
        this.addAutoEventListener(() => this.dig(1), this.img_dig2);
        this.addAutoEventListener(() => uim.show(UIType.XunBaoPopWarehouse), this.btn_warehouse);
        [this.touchGroup1, this.touchGroup2].forEach((group, row) => {
            this.hold(tipOn(group, ({ x, y }) => this.showTips(row, x, y)));
        });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.bag, gd.angler);
        this.setinfo();
        this.updaRedHint();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.setinfo);
        else if (id === Notif.redDotsChanged) this.redraw(this.updaRedHint);
    }

    override onResize(width: number, height: number): void {
        const { left, above } = Capability.mobileUI ? PLACE.touch : PLACE.mouse;
        Object.assign(this, { x: Math.floor(width / 2) - left, y: height - above });
    }

    override closed(): void {
        super.closed();
        for (const effect of this.effects) effect.dispose();
        gd.xunbao.xunbaomsg = null;
    }

    /** What waits in the store. */
    override updaRedHint(): void {
        this.updateHint(this.btn_warehouse, gd.xunbao.xunbaoRecycleFlag);
    }

    /** Shows what each way takes, and whether the player has it. */
    setinfo(): void {
        const rows = [
            { icon: this.img_1, count: this.txt_num1, place: this.effGroup1 },
            { icon: this.img_2, count: this.txt_num2, place: this.effGroup2 },
        ];
        const isLively = Boolean(cm.item[this.costOf(1)?.item ?? 0]?.[ITEM.iconEffect]);
        for (const [row, { icon, count, place }] of rows.entries()) {
            const cost = this.costOf(row);
            this.effects[row]?.init(place, (isLively && cm.item[cost?.item ?? 0]?.[ITEM.iconEffect]) || 0);
            if (!cost) continue;
            const held = gd.bag.getCount(cost.item);
            count.runs = [
                { text: String(held), color: getCol(held >= cost.needed ? ENOUGH : LACKING) },
                { text: `/${cost.needed}`, color: getCol(NEEDED) },
            ];
            icon.source = isLively ? '' : CommonUtils.getMoneyIcon(cost.item);
        }
    }

    /** Digs; what lacks is bought, once the player has agreed. */
    private dig(row: number): void {
        const { xunbao, bag } = gd;
        if (DateUtil.serverNow() - xunbao.xunbaoTime < SHOWING) return;
        for (const drop of xunbao.dropEntitys.splice(0)) if (drop instanceof DropEntity) drop.dispose();
        if (xunbao.xunbaoWaAct?.showType === ON_MAP && !xunbao.shenjianInitCreateItem) return;
        const cost = this.costOf(row);
        if (!cost) return;
        const missing = cost.needed - bag.getCount(cost.item);
        if (missing <= 0 || xunbao.xunbaoTips) return this.send(cost);
        const name = (id: number): string => cm.item[id]?.[ITEM.name] ?? '';
        const text = Lang.get(
            '还需要{0}个{1}，是否花费{2}{3}购买{0}个',
            missing,
            name(cost.item),
            cost.price * missing,
            name(cost.currency),
        );
        const { AlertDialog } = late;
        const answered = new CallBack3((answer: number) => {
            if (answer === AlertDialog.AGREE_SELECT) xunbao.xunbaoTips = true;
            if (AlertDialog.isAgreed(answer)) this.send(cost);
        });
        AlertDialog.showAlert(text, '', [Lang.get('取消'), Lang.get('确定')], answered, true, false, true);
    }

    private send({ needed }: Cost): void {
        const { xunbaoWaAct } = gd.xunbao;
        HuntModel.ins().send11(this.activity, needed);
        if (xunbaoWaAct?.showType === ON_MAP) HuntModel.ins().send30(xunbaoWaAct.id, gd.map.curMapId);
    }

    private showTips(row: number, x: number, y: number): void {
        const cost = this.costOf(row);
        if (cost) showItemTip(GridFactory.createItemGridVo(cost.item, Long.Zero, 1), x, y, FROM_SHOP);
    }

    private get activity(): number {
        return Number(this.opd.data ?? 0);
    }

    private costOf(row: number): Cost | null {
        const found = cm.fortreasureCost[this.activity]?.[row];
        if (!found) return null;
        const [item = 0, needed = 0] = readNumbers(found.cost);
        const [currency = 0, price = 0] = readNumbers(found.price);
        return { item, needed, currency, price };
    }
}
