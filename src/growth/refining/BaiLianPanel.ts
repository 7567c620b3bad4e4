/*
 * Lets the player pick one of five positions, choose how much material to spend and attempt the
 * next star. Choosing a position runs showStep, which stores the current row, then showCost and
 * showCount. Changes of levels, equipment or bag rebuild the list and go down the same path, while
 * the count buttons redraw only the count. The wanted number and the number offered are kept
 * apart, so a wish for everything adapts to what the bag holds.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Shown } from '#ui/life/Shown';
import { careerOrFirst } from '#ui/tips/careerPart';
import { tipOn } from '#ui/tips/hoverTips';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { showStars, starsOf } from '../shared/stars';
import { BaiLianRender, showPosition } from './BaiLianRender';
import { chanceOf, litStars } from './chance';

/** Position -> the picture of its name. */
const TITLES: Readonly<Record<number, number>> = { 319: 3, 320: 5, 321: 4, 322: 2, 323: 1 };
const [LIT, DARK] = ['ph_icon_stars_1', 'ph_icon_stars_2'];
const RULES = 2705;
const FROM_PAGE = 3;
const TIP_WIDTH = 250;
const DONE = 1;
/**
 * The result of an attempt is not among these; update handles it on its own.
 */
const NEWS: readonly number[] = [Notif.refiningSlotsChanged, Notif.equipChanged, Notif.bagChanged];

/** Refines the five special pieces, star by star. */
export class BaiLianPanel extends skinned(UIBase, 'BaiLianSkin') {
    private position = 0;
    private step: Row<'bailianCfgs'> | undefined;
    private readonly shown = new Shown<Row<'bailianCfgs'> | undefined>();
    /** How many pieces of material the player wants to spend; all, until he takes some away. */
    private wanted = Number.POSITIVE_INFINITY;
    /** How many pieces of material the next attempt takes. */
    private count = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = BaiLianRender;
        this.hold((this.list_item as List<number>).onItemTap(position => this.choose(position)));
        // Infinity stands for as many as possible; showCount cuts it down to a real number.
        this.addAutoEventListener(() => this.changeCount(Number.POSITIVE_INFINITY), this.btn_max);
        // One tap changes the count by xs from the current row, or by nothing while there is no
        // row.
        this.addAutoEventListener(() => this.changeCount(this.step?.xs ?? 0), this.btn_plus);
        this.addAutoEventListener(() => this.changeCount(-(this.step?.xs ?? 0)), this.btn_minus);
        this.addAutoEventListener(() => this.refine(), this.btn_up);
        this.addHelp(this.btn_help, RULES);
        this.hold(
            tipOn(this.btn_suit, ({ x, y }) => {
                // The text is put together when the tip opens, so it shows the levels of that
                // moment.
                const text = gd.bailiandata.getAttrStr().join('\n');
                TipsManager.Instance.showTips(TipKind.text, text, FROM_PAGE, x, y, 1, TIP_WIDTH);
            }),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bailiandata, gd.bag, gd.player);
        this.list_item.items = [...gd.bailiandata.equipPos];
        this.list_item.selectedIndex = 0;
        // Selecting the first entry marks it in the list; the details are drawn by this call.
        this.choose(gd.bailiandata.equipPos[0] ?? 0);
        EquipModel.ins().send58();
    }

    override update(...[id, data]: NotifArgs): void {
        if (NEWS.includes(id)) this.redraw(this.relist);
        else if (id === Notif.refiningResult) {
            const clip = data === DONE ? 'succeed/shengji' : 'fail/shengji';
            CommonUtils.showonceEffect(`resource/assets/eff/${clip}`, this, 382, 70);
            // After a failure the step is still the same, and showCost would keep the old wish.
            // Forgetting it makes the step count as new, so the next attempt offers all the
            // material again.
            this.shown.forget();
            this.redraw(this.showCost);
        }
    }

    private relist(): void {
        // Read before the items are replaced and set again afterwards, so that the mark stays on
        // the position whose details are shown.
        const chosen = this.list_item.selectedIndex;
        this.list_item.items = [...gd.bailiandata.equipPos];
        this.list_item.selectedIndex = chosen;
        this.showStep();
    }

    private choose(position: number): void {
        this.position = position;
        this.showStep();
    }

    private showStep(): void {
        const { position } = this;
        const [step, next] = gd.bailiandata.getPosCfgAttrByLv(position);
        const { career } = gd.player;
        this.step = step;
        showPosition(this.item, position);
        this.img_title.source = step ? `ph_word_title_${TITLES[step.subType] ?? 0}` : '';
        // The attributes hold one part per career, separated by "&". A missing row gives an empty
        // text, which brings up txt_no or leaves the next column empty.
        const [now, later] = [step, next].map(row => careerOrFirst(row?.attr ?? '', '&', career));
        this.cur_attr.runs = Html.toEle(attributesIn(now, NOW));
        this.next_attr.runs = Html.toEle(attributesIn(later, NEXT));
        this.txt_no.visible = !now;
        this.txt_max.visible = !next;
        this.btn_up.visible = next !== undefined;
        const lit = litStars(gd.bailiandata.getLevelByPos(position));
        // Tier 0 is a dark star, a higher one a lit star.
        showStars(starsOf(this, 'star', 0), lit, tier => (tier ? LIT : DARK));
        this.showCost();
    }

    private showCost(): void {
        const { step } = this;
        // A row without material, or no row at all, gives 0: the cost group is hidden, and money
        // and material are emptied.
        const material = step?.upgradeItems ?? 0;
        this.grp_cost.visible = material > 0;
        const money = material ? step?.money : '';
        this.addCost(this.gp_money, money);
        this.material.data = material ? GridFactory.createItemGridVo(material, null, 0) : null;
        this.updateHint(this.btn_up, gd.bailiandata.checkUpByPos(this.position));
        // Only a new step resets the wish. When merely the bag changes, the number the player
        // chose survives.
        if (this.shown.isNew(step)) this.wanted = Number.POSITIVE_INFINITY;
        this.showCount();
    }

    private changeCount(change: number): void {
        // Counts from the number on display, not from the old wish, which may be Infinity: with 7
        // on display and a change of -1 the new wish is 6. It does not go below 0.
        this.wanted = Math.max(0, this.count + change);
        this.showCount();
    }

    /** Offers no more than the player has, and than one attempt takes. */
    private showCount(): void {
        const { step } = this;
        if (!step) return;
        const held = gd.bag.getCount(step.upgradeItems, true);
        const most = Math.min(step.maximum, held);
        // With a maximum of 10, 7 pieces held and an unlimited wish, 7 are offered. If the bag
        // later holds 12, the same wish gives 10.
        this.count = Math.min(this.wanted, most);
        this.btn_minus.enabled = this.count > 0;
        this.btn_plus.enabled = this.btn_max.enabled = this.count < most;
        // The colour tells whether any material is held, so a count lowered to 0 keeps the good
        // colour while the bag has some.
        this.txt_count.runs = Html.getHTML(this.count, getCol(held ? TextStyle.good : TextStyle.bad));
        const { each, all } = chanceOf(step, this.count);
        const text = Lang.get('必备材料,每个材料增加{0}%，当前升星成功率', each);
        this.txt_chance.runs = Html.toEle(
            Html.str(text, getCol(NOW)) +
                Html.str(`${Math.min(all, 100)}%`, getCol(all < 100 ? TextStyle.bad : TextStyle.good)),
        );
    }

    private refine(): void {
        const { step, position, count } = this;
        if (!step?.upgradeItems) return;
        // Without a single piece in the bag no request is sent, and the message names the missing
        // item.
        if (gd.bag.getCount(step.upgradeItems, true)) EquipModel.ins().send57(position, count);
        else ncm.err(`${cm.item[step.upgradeItems]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
    }
}
