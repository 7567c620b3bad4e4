/*
 * Draws the current and the next step side by side and takes the next one for either of two
 * prices. Level and rows come from gd.zhuansheng and rebirthSteps, the same source the rebirth
 * page uses, so transformations are simply the levels above 100. refr binds the subjects and draws
 * once; afterwards update redraws on the events in STEP_NEWS. No step is stored here: rise looks
 * up the rows again at each tap.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { CostComponent } from '#ui/costs/CostComponent';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { centre } from '../shared/centre';
import { goToLand, landHere, pricesOf, rebirthSteps, STEP_NEWS, takeStep } from './steps';

/** Rebirths up to here, transformations from here on. */
const REBIRTHS = 100;
const MARKS = 10;
const SHEET = 'huasheng_json.';
/** From this continent on they have names. */
const GODS = 15;
const LINK = TextStyle.good;
const SCALE = 1.44;

/** Transformation: what follows the hundredth rebirth. */
export class HuaShengUI extends skinned(UIBase, 'HuaShengUISkin') {
    private figure: UIPlayerAnimation | null = null;
    private costs: CostComponent[] = [];

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        // The order must match that of the groups in showStep, which pairs prices, groups and cost
        // components by index.
        this.costs = [this.gp_cost, this.gp_cost1].map(
            group => new CostComponent(group, { perfix: 0, addAll: true, needShowAll: true, iconSize: 20 }),
        );
        this.addAutoEventListener(this.closeUI, this.btn_close);
        this.addAutoEventListener(() => this.rise(1), this.btn_up);
        this.addAutoEventListener(() => this.rise(2), this.btn_up1);
        this.addAutoEventListener(() => goToLand(this), this.txt_land);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhuansheng, gd.bag, gd.player);
        this.figure?.init(gd.player, SCALE);
        this.showStep();
    }

    override update(id: number): void {
        if (STEP_NEWS.includes(id)) this.redraw(this.showStep);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        centre(this, width, height);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showStep(): void {
        const { lv } = gd.zhuansheng;
        const [row, next] = rebirthSteps();
        // Level 106 is shown as 6, but level 100 still as 100 with the rebirth pictures.
        const isTransformed = lv > REBIRTHS;
        this.txt_level.text = String(isTransformed ? lv - REBIRTHS : lv);
        this.img_word.source = `${SHEET}word_rebirth_${isTransformed ? '5' : '3zs'}`;
        this.img_word1.source = `${SHEET}word_rebirth_${isTransformed ? '6' : '4zs'}`;
        this.cur_attr.runs = Html.toEle(attributesIn(row?.attr, NOW));
        this.txt_text.runs = Html.toEle(row?.text);
        this.next_attr.runs = Html.toEle(attributesIn(next?.attr, NEXT));
        this.txt_text1.runs = Html.toEle(next?.text);
        this.txt_max.visible = !next;
        const isHere = next !== undefined && isThere(next);
        this.txt_land.visible = next !== undefined && !isHere;
        if (next) {
            const land = next.landid < GODS ? Lang.get('第{0}大陆', next.landid) : Lang.get('众神大陆');
            this.txt_land.runs = Html.getHTML(Lang.get('请前往{0}升级', land), getCol(LINK), true);
        }
        this.grp_rest.visible = !isHere;
        // The price of a step stands in the row the player is leaving, not in the one he reaches.
        // Elsewhere the list is empty, which hides both price groups.
        const prices = isHere ? pricesOf(row) : [];
        for (const [at, group] of [this.grp_first, this.grp_second].entries()) {
            group.visible = prices[at] !== undefined;
            this.costs[at]?.setCost(prices[at] ?? '');
        }
        this.showMarks(lv - REBIRTHS);
    }

    /** They fill one after the other; once all are full, the next tier begins. */
    private showMarks(level: number): void {
        // Level 106 arrives as 6: tier 0, six filled, so marks 1 to 6 show "0" and the others
        // "0_0". Level 110 arrives as 10: tier 1, none filled, which counts as full and shows "0"
        // on all ten. Below 100 the level is negative, and both values are held at 0.
        const [tier, filled] = [Math.max(0, Math.floor(level / MARKS)), Math.max(0, level % MARKS)];
        for (let mark = 1; mark <= MARKS; mark++) {
            const isFull = level > 0 && filled === 0;
            const picture = isFull ? tier - 1 : mark <= filled ? tier : `${tier}_${tier}`;
            this.part(Image, `img_mark${mark}`).source = `${SHEET}icon_hua_sheng_${picture}`;
        }
    }

    private rise(choice: number): void {
        const [row, next] = rebirthSteps();
        const price = pricesOf(row)[choice - 1];
        if (!next || !price) return;
        // Away from the continent the cost check is skipped and the step passes as paid, so that
        // takeStep gets to tell the player where to go.
        takeStep(choice, isThere, !isThere(next) || Logic.checkCostItems(price, true, true));
    }
}

/**
 * Only the exact continent will do here; the rebirth page also accepts higher ones.
 */
const isThere = ({ landid }: { landid: number }): boolean => landHere() === landid;
