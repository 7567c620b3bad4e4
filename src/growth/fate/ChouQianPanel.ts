/*
 * Lets the player draw a fortune stick, take what it brings, and buy further draws. The server's
 * record in gd.chouqian decides what is shown: configId names the stick that lies there,
 * surplusCount the draws left. Drawing and taking send a request and switch the visible parts at
 * once; the answer then sends a notification and showStick paints the true state.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { FateModel } from '#net/messages/groups/FateModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';

const NO_STICK = 'chouqian_json.bg_extracting_1';
const CLIP = 'chouqian/chouqianMV2';
/** Better sticks cannot be exchanged for another one. */
const BETTER = 5;
/**
 * Places of btn_get0: beside qGrp when that is shown, otherwise by itself.
 */
const [BESIDE, ALONE] = [475, 591];
const [LESSER_TEXT, BUYING] = [43163, 43162];
const [ASK_TO_BUY, RULES] = [212, 2779];
const FROM_COST = 5;
const AGREED = 1;
/** How the vessel is shaken: angle and the time to get there. */
const SHAKES = [
    { angle: 25, ms: 65 },
    { angle: 20, ms: 55 },
    { angle: 15, ms: 50 },
].flatMap(({ angle, ms }) => [angle, -angle, angle, -angle].map(rotation => ({ rotation, ms })));
/**
 * The twelve moves above take 4 × (65 + 55 + 50) = 680 ms. REST brings the vessel upright again,
 * and FALL is the wait between the start of the clip and the draw.
 */
const [REST, FALL] = [25, 200];

/** Draws fortune sticks, each of which brings something. */
export class ChouQianPanel extends skinned(UIBase, 'ChouQianSkin') {
    /**
     * Set by showCost and read by the tip when it opens, so the tip follows the price on display.
     * It is 0 when there is none, and the icon is hidden then.
     */
    private costId = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.shake, this.btn_get);
        this.addAutoEventListener(this.take, this.btn_get0);
        this.addAutoEventListener(() => FateModel.ins().send2(), this.btn_get1);
        this.addAutoEventListener(this.buy, this.jiaBtn);
        this.hold(
            this.check_skip.onChange(isOn => {
                gd.chouqian.ChouQianPanTick = isOn;
            }),
        );
        this.addHelp(this.btn_help, RULES);
        this.hold(
            tipOn(this.img_cost, ({ x, y }) =>
                showItemTip(GridFactory.createItemGridVo(this.costId, null, 0), x, y, FROM_COST),
            ),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.chouqian, gd.bag);
        this.check_skip.selected = gd.chouqian.ChouQianPanTick;
        // A shake that was cut short would leave the group closed to touches and the vessel
        // tilted, so both are put right on showing.
        this.ggGrp.touchEnabled = true;
        this.img.rotation = 0;
        this.showStick();
        this.asks(() => FateModel.ins().send1());
    }

    override update(id: number): void {
        if (id === Notif.fortuneSticksChanged || id === Notif.bagChanged) this.redraw(this.showStick);
    }

    private showStick(): void {
        const { configId = 0, surplusCount = 0 } = gd.chouqian.cfgData ?? {};
        // Without a record, or with a configId that has no row, there is no stick and the page
        // offers to draw one.
        const stick = cm.chouqian[configId];
        this.txt_count.text = String(surplusCount);
        this.img.source = stick?.img ?? NO_STICK;
        this.list_item.items = stick ? BoxUtil.getItemOrBox(stick.award) : [];
        this.showDrawn(stick !== undefined);
        // A stick of type 4 shows qGrp and puts btn_get0 at 475; one of type 5 hides it and puts
        // the button at 591.
        const isLesser = stick !== undefined && stick.type < BETTER;
        this.qGrp.visible = isLesser;
        this.btn_get0.x = isLesser ? BESIDE : ALONE;
        this.txt.runs = Html.toEle(isLesser ? globalText(LESSER_TEXT) : '');
        this.showCost(stick);
    }

    /** Either a stick lies there to be taken, or one can be drawn. */
    private showDrawn(isDrawn: boolean): void {
        for (const part of [this.btn_get0, this.txt, this.liGrp]) part.visible = isDrawn;
        // Can hide qGrp but never bring it up, as that depends on the type of the stick. showStick
        // sets it after this call; after draw it waits for the answer.
        this.qGrp.visible = this.qGrp.visible && isDrawn;
        for (const part of [this.ggGrp, this.txt_idle]) part.visible = !isDrawn;
    }

    private showCost(stick: Row<'chouqian'> | undefined): void {
        // Of several things in the cost, the last is the one shown and counted.
        const price = readCost(stick?.cost ?? '').at(-1);
        this.costId = price?.id ?? 0;
        this.img_cost.visible = this.txt_cost.visible = price !== undefined;
        if (!price) return;
        const held = gd.bag.getCount(price.id, true);
        this.img_cost.source = CommonUtils.getMoneyIcon(price.id);
        this.txt_cost.runs = Html.toEle(
            `${Html.str(held, getCol(held >= price.count ? TextStyle.good : TextStyle.bad))}/${price.count}`,
        );
    }

    private shake(): void {
        // With no draws left there is no shaking either: draw is called straight away and gives
        // the notice.
        if (gd.chouqian.ChouQianPanTick || !gd.chouqian.redHin) return this.draw();
        // Keeps a second tap from starting another shake; draw opens the group again.
        this.ggGrp.touchEnabled = false;
        const shaking = this.tween(this.img);
        for (const { rotation, ms } of SHAKES) shaking.to({ rotation }, ms);
        shaking.to({ rotation: 0 }, REST).call(() => {
            CommonUtils.showonceEffect(`resource/assets/eff/${CLIP}`, this.grp_effect, -130, -170);
            this.later(FALL, () => this.draw());
        });
    }

    private draw(): void {
        this.ggGrp.touchEnabled = true;
        // Checked again here, since the count may have changed while the vessel was shaken.
        if (!gd.chouqian.redHin) return ncm.err(Lang.get('剩余次数不足'));
        FateModel.ins().send3();
        // Runs ahead of the answer: until that arrives, picture and award are still those of the
        // last painting.
        this.showDrawn(true);
    }

    private take(): void {
        FateModel.ins().send4();
        this.showDrawn(false);
    }

    private buy(): void {
        const { surplusBuyCount = 0 } = gd.chouqian.cfgData ?? {};
        if (!surplusBuyCount) return ncm.err(Lang.get('今日购买次数已达上限'));
        // The price is the second number in the text; the first is skipped, and a missing one
        // counts as 0.
        const [, price = 0] = readNumbers(globalText(BUYING));
        const answer = new CallBack3(choice => {
            // Any other choice closes the matter without a request.
            if (choice === AGREED) FateModel.ins().send9();
        });
        AlertDialog.showAlertById(ASK_TO_BUY, answer, [price, surplusBuyCount]);
    }
}
