/*
 * Shows the guild's level, its present and next bonuses, and the offerings that raise it. The
 * buttons send one offering or several; the page changes when the guild or the bag reports news. A
 * guild change redraws everything, including the offerings, while a bag change redraws only those.
 * The count of offerings held is kept from the last drawing and decides how many the larger button
 * sends.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';

/** The offering, and the thing that the description tells of. */
const [COST, TOLD] = [42864, 42863];
/**
 * The largest number of offerings sent in one request.
 */
const MOST = 10;
const GAIN_STYLE = TextStyle.good;
const COST_X = -35;
const SHOWN = 3;
const RISE = 'resource/assets/eff/juyi/juyi2';

/**
 * parseInt stops at the first character that is not a digit, so "2001#5" gives 2001. An empty or
 * unreadable setting gives 0 instead of NaN.
 */
const firstId = (setting: number): number => Number.parseInt(globalText(setting), 10) || 0;

/** Offerings raise the guild's level, which makes all members stronger. */
export class UnionShenHuang extends skinned(UIBase, 'UnionShenHuangSkin') {
    /** How many offerings the player has. */
    showNum = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => UnionModel.ins().send130(1), this.btn_submit);
        // Holding 25 sends 10 and holding 4 sends 4. Holding none still sends 1, since 0 falls
        // through to it.
        this.addAutoEventListener(() => UnionModel.ins().send130(Math.min(this.showNum, MOST) || 1), this.btn_donate);
        this.addAutoEventListener(() => CommonUtils.quickGetItem(firstId(COST)), this.btn_add);
        this.hold(tipOn(this.txt_desc, () => this.showTips()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union, gd.bag);
        this.updateInfo();
    }

    override update(id: number): void {
        // The effect plays only on news of level or experience, not when the page is opened.
        if (id === Notif.guildLevelExpChanged) {
            CommonUtils.showonceEffect(RISE, this, 20, 20);
            this.redraw(this.updateInfo);
        } else if (id === Notif.bagChanged) this.redraw(this.updateItems);
    }

    private updateInfo(): void {
        const { unionLevel, unionJuYiExp } = gd.union;
        // A missing next row means that the guild is at the highest level, and the second text
        // says so.
        const [row, next] = [cm.union[unionLevel], cm.union[unionLevel + 1]];
        showGain(this.txt_attr1, row?.buff, '\n\n暂无属性');
        showGain(this.txt_attr2, next?.buff, next ? '\n\n暂无属性' : '\n\n已满级');
        const needed = row?.needGodl ?? 0;
        // Kept between 0 and the need, so neither text nor bar overshoots: 640 of 800 reads
        // "640/800" and fills 80, while 900 reads "800/800".
        const shown = Math.min(Math.max(0, unionJuYiExp), needed);
        this.txt_exp.text = needed ? `${shown}/${needed}` : Lang.get('已满级');
        // A need of 0 marks the highest level; the check also avoids a division by zero.
        this.bar_exp.value = needed ? (100 * shown) / needed : 100;
        // The level shown is one below the stored one: 4 reads as 3, and both 1 and 0 read as 0.
        this.txt_level.text = `${Math.max(0, unionLevel - 1)}${Lang.get('级')}`;
        this.updateItems();
    }

    private updateItems(): void {
        // Must be refreshed with the bag, because the larger button reads this field when tapped.
        this.showNum = gd.bag.getCount(firstId(COST), true);
        this.addUseConsumption1(new UseConsumptionOb(globalText(COST), '', null, false, true), this.gp_cost, COST_X);
    }

    private showTips(): void {
        // The top right corner of the description in stage coordinates, so the tip opens beside
        // the text.
        const { x, y } = this.txt_desc.toStage(this.txt_desc.width, 0);
        showItemTip(GridFactory.createItemGridVo(firstId(TOLD), null, 1), x, y, SHOWN);
    }
}

/**
 * The fallback is shown when the row is missing or its bonus text is empty.
 */
function showGain(label: Label, buff: string | undefined, none: string): void {
    const colour = getCol(GAIN_STYLE);
    label.runs = Html.toEle(buff ? CommonUtils.getAttrByDisplay3(buff, true, colour, colour) : Lang.get(none));
}
