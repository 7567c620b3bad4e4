import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { BeastSkill } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ShoujueModel } from '#net/messages/groups/ShoujueModel';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { ShouJueEquipRender } from '#ui/slots/ShouJueEquipRender';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { pickerCells, tipByHolding } from '../shared/picker';
import { ShouJueEquipGrid } from './ShouJueEquipGrid';
import { ShouJueLockTip } from './ShouJueLockTip';

const RULES = { learning: 2734, finding: 2735 };
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7, 8];
/** Stands there for those who have no pet. */
const STRANGER = 2000;
const HELD = 1000;
const SCALE = 2.6;
const [SHORT, LINK] = [49, TextStyle.good];
const TIP = { beside: 10, y: 50 };

/** Lets the pet learn beast arts: each takes a slot that isn't locked. */
export class ShouJuePanel extends skinned(UIBase, 'ShouJuePanelSkin') {
    private readonly figure = new NpcFigure();
    private hasPet = false;
    private art: BeastSkill | null = null;
    private tip: ShouJueLockTip | null = null;

    override myCreated(): void {
        super.myCreated();
        this.itemContainer.itemRenderer = ShouJueEquipRender;
        this.hold(tipByHolding(this.itemContainer, HELD));
        for (const slot of SLOTS) this.addAutoEventListener(() => this.openTip(slot), this.slot(slot));
        this.addAutoEventListener(() => this.closeTip(), this.img_block);
        this.addAutoEventListener(this.learn, this.btn_lingWu);
        this.addAutoEventListener(() => uim.showOrHide(UIType.ShouJueRecyclePop), this.btn_recovery);
        this.addHelp(this.btn_tips, RULES.learning);
        this.addHelp(this.label_getTip, RULES.finding);
        this.addAutoEventListener(() => uim.showOrHide(UIType.ShouJuePreviewPop), this.label_preview);
        this.label_getTip.runs = Html.getHTML(Lang.get('获取兽决'), getCol(LINK), true);
        this.label_preview.runs = Html.getHTML(Lang.get('兽决预览'), getCol(LINK), true);
        moneyTipOn(this.icon_money, () => this.price?.id ?? 0);
        ShoujueModel.ins().send5();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chongWu, gd.bag, gd.shouJue);
        this.img_block.visible = false;
        this.showPet();
        this.showSlots();
        this.showBag();
    }

    override update(id: number): void {
        if (id === Notif.petChanged) this.redraw(this.showPet);
        else if (id === Notif.bagChanged) this.redraw(this.showBag);
        else if (id === Notif.beastArtsChanged || id === Notif.beastArtLocksChanged) this.redraw(this.showSlots);
    }

    override closed(): void {
        super.closed();
        this.closeTip();
        this.figure.dispose();
    }

    private slot(at: number): ShouJueEquipGrid {
        return this.part(ShouJueEquipGrid, `grp${at}`);
    }

    /** What locked slots add to the next art; all of them are paid with one thing. */
    private get price(): { id: number; count: number } | null {
        const prices = Array.from(
            { length: this.art ? gd.shouJue.lockNum : 0 },
            (_, at) => readCost(gd.shouJue.getLockCost(at + 1) ?? '')[0],
        );
        const last = prices.at(-1);
        return last ? { id: last.id, count: prices.reduce((sum, price) => sum + (price?.count ?? 0), 0) } : null;
    }

    private showPet(): void {
        const { cfgId } = gd.chongWu;
        const row = cfgId > 0 ? cm.chongWu[cfgId] : undefined;
        this.hasPet = row !== undefined;
        this.figure.init(this.grp_model, (row ?? cm.chongWu[STRANGER])?.model ?? 0, SCALE);
    }

    private showSlots(): void {
        const { equiped, lockArr } = gd.shouJue;
        for (const at of SLOTS) {
            this.slot(at).updateData(equiped[at]);
            this.slot(at).updateLock(lockArr[at] === true);
        }
        this.showPrice();
    }

    private showBag(): void {
        const arts = gd.bag.shoujueList;
        const { art } = this;
        if (art && !arts.some(({ uniqueId }) => uniqueId.equals(art.uniqueId))) this.art = null;
        this.grp_empty.visible = !arts.length;
        this.itemContainer.items = pickerCells(arts, ['order', 1], one => ({
            selected: this.art?.uniqueId.equals(one.uniqueId) === true,
            clickCallback: () => {
                this.art = this.art?.uniqueId.equals(one.uniqueId) ? null : one;
                this.redraw(this.showBag);
            },
        }));
        this.showPrice();
    }

    private showPrice(): void {
        const { price } = this;
        this.grp_cost.visible = price !== null;
        if (!price) return;
        const held = gd.bag.getCount(price.id, true);
        this.icon_money.source = CommonUtils.getMoneyIcon(price.id);
        this.label_money.runs = Html.toEle(
            `${Html.str(String(held), getCol(held < price.count ? SHORT : TextStyle.good))}/${price.count}`,
        );
    }

    private learn(): void {
        const { art, price } = this;
        if (!this.hasPet) return ncm.err(Lang.get('没有侠侣'));
        if (!art) return ncm.err(Lang.get('没有选择兽决'));
        if (price && gd.bag.getCount(price.id, true) < price.count) return gd.bag.showLack(price.id);
        ShoujueModel.ins().send1(art.uniqueId);
    }

    openTip(at: number): void {
        const art = gd.shouJue.equiped[at];
        if (!art) return;
        this.closeTip();
        this.img_block.visible = true;
        const copy = Logic.getEquipCopy(GridFactory.createEquipGridVo(art.itemId, art.uniqueId, 1));
        const slot = this.slot(at);
        const right = slot.x + slot.width + TIP.beside;
        this.tip = this.addChild(
            Object.assign(new ShouJueLockTip(), { x: right, y: TIP.y, onClosed: () => this.closeTip() }),
        );
        this.tip.show(new UIData(copy, at, art.level));
    }

    private closeTip(): void {
        this.img_block.visible = false;
        this.tip?.preDis();
        this.tip = null;
    }
}
