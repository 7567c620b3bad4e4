/*
 * Shows the present life beside the next one and lets the player pay either price for the step.
 * refr binds the subjects and draws; update redraws whenever level, bag or map change. Rows,
 * prices and the request itself come from the shared step functions, while this page decides which
 * continents will do and passes that rule along as isThere.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NOW } from '../shared/attributes';
import { showOutcome } from '../shared/outcome';
import { goToLand, landHere, pricesOf, rebirthSteps, STEP_NEWS, takeStep } from './steps';

const COMING = 50;
const LINK = TextStyle.good;
const SCALE = 1.44;

/** Leads the player from one life to the next. */
export class ZhuanShengUI extends skinned(UIBase, 'ZhuanShengUISkin') {
    private figure: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        // No payment check is handed over, so takeStep treats the step as paid and sends the
        // request whatever the bag holds.
        this.addAutoEventListener(() => takeStep(1, isThere), this.btn_up);
        this.addAutoEventListener(() => takeStep(2, isThere), this.btn_up1);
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
        // The same event also redraws the page, as it is one of STEP_NEWS.
        if (id === Notif.rebirthChanged) showOutcome(this, 'succeed/shengji', 210, 65);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showStep(): void {
        const [row, next] = rebirthSteps();
        this.txt_level.text = Lang.get('{0}转', gd.zhuansheng.lv);
        this.cur_attr.runs = Html.toEle(attributesIn(row?.attr, NOW));
        this.txt_none.visible = !row?.attr;
        this.next_attr.runs = Html.toEle(attributesIn(next?.attr, COMING));
        this.txt_max.visible = !next;
        // After the last step there is no next row: both the link and the buttons stay hidden, and
        // txt_max shows instead.
        const isHere = next !== undefined && isThere(next);
        this.txt_land.visible = next !== undefined && !isHere;
        if (next) this.txt_land.runs = Html.getHTML(Lang.get('请前往第{0}大陆升级', next.landid), getCol(LINK), true);
        this.grp_up.visible = isHere;
        this.grp_rest.visible = !isHere;
        // The current row holds the price of leaving it. Away from the continent an empty list
        // clears both prices.
        this.showPrices(isHere ? pricesOf(row) : []);
    }

    /**
     * Missing prices become empty strings, so a step with one price hides the second group.
     */
    private showPrices([first = '', second = '']: string[]): void {
        this.grp_second.visible = second !== '';
        this.addUseConsumptionDic(shown(first), this.gp_cost, 'key');
        this.addUseConsumptionDic(shown(second), this.gp_cost1, 'key1');
        // The empty string is ruled out first, so a button without a price gets no hint.
        this.updateHint(this.btn_up, first !== '' && Logic.checkCostItems(first));
        this.updateHint(this.btn_up1, second !== '' && Logic.checkCostItems(second));
    }
}

/** Higher continents will do as well. */
const isThere = ({ landid }: { landid: number }): boolean => landHere() > 0 && landHere() >= landid;
const shown = (cost: string) => (cost ? new UseConsumptionOb(cost, ' ', null, true, true) : null);
