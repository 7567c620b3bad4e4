/*
 * Shows where the player stands on one chain, what the next step adds and costs, and sends the
 * request to take it. The type2 of the chain's first row decides whether a look or a worn piece is
 * shown. Either way the step goes to updateCostInfo, which keeps it for the buttons and the travel
 * link to act on later. Sending a request changes nothing on show; the panel redraws when one of
 * the notifications in NEWS arrives.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { description, type Step, stepTexts, wornStep } from './steps';

/** What a step raises. */
const [LOOK, PIECE] = [1, 2];
/** It is forged somewhere else. */
const ELSEWHERE = 1;
const ATTENTION = TextStyle.bad;
/** Some steps can be taken on some continents only. */
const NEWS: readonly number[] = [Notif.equipChanged, Notif.titleWorn, Notif.mountChanged, Notif.mapEntered];
const FEET = { x: 110, y: 170 };
/** From the middle to each of two buttons, and to the costs above them. */
const ASIDE = 80;
const COST = { x: 203, y: 4 };

/** Raises a worn piece, or a look that is owned, along its chain. The first argument tells which chain: 0 looks, else a position. */
export class EquipDuanzaoPanel extends skinned(UIBase, 'EquipDuanzaoPanelSkin') {
    private type = 0;
    /** What the buttons pay for. */
    private step: Step | null = null;
    private figure: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.forge(1), this.btn_up1);
        this.addAutoEventListener(() => this.forge(2), this.btn_up2);
        this.addAutoEventListener(() => this.travel(), this.txt_tips, this.txt_go);
    }

    override refr(): void {
        super.refr();
        // An argument of 0, or none, keeps the type set before, which is 0 at first. A panel that
        // has shown a position therefore does not return to the looks this way.
        this.type = Number(this.opd.args[0]) || this.type;
        this.bindSubject(gd.player, gd.fame, gd.zuoqi);
        this.updateInfo();
        this.txt_go.runs = Html.getHTML(Lang.get('请前往行会--神铸进行升级'), getCol(NEXT), true);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    override dispose(): void {
        // The figure is created with the first look shown, so a panel that has only shown pieces
        // has none.
        this.figure?.dispose();
        super.dispose();
    }

    updateInfo(): void {
        const chain = cm.equipDuanzao[this.type] ?? [];
        // The note method centres a column, so both are set back first; otherwise attributes would
        // appear centred after a notice.
        this.txt_cur_attr.align = this.txt_next_attr.align = 'left';
        const kind = chain[0]?.type2;
        this.grp_item.visible = kind !== LOOK;
        if (kind === LOOK) this.showLook(chain);
        else if (kind === PIECE) this.showPiece(chain);
    }

    /** Shows what a step costs; `null`: there is nothing to pay for. */
    updateCostInfo(step: Step | null): void {
        this.step = step;
        const { gp_cost, txt_go, txt_tips, btn_up1, btn_up2 } = this;
        txt_tips.runs = [];
        btn_up1.visible = btn_up2.visible = false;
        txt_go.visible = step?.type3 === ELSEWHERE;
        gp_cost.visible = !txt_go.visible;
        // Comes before the early returns, so that the prices of the former step do not linger
        // where the new one shows none.
        this.clearUseConsumptionDic();
        if (!step || txt_go.visible) return;
        // A step with landId 3 can be taken on lands 3 and 4 but not on 2. A map without a row
        // counts as land 0, and a landId of 0 sets no limit.
        if (step.landId && !((cm.map[gd.map.curMapId]?.landid ?? 0) >= step.landId)) {
            txt_tips.runs = Html.getHTML(`请前往第${step.landId}大陆升级`, getCol(NEXT), true);
            return;
        }
        // A cost of the form "a|b" offers two prices, with the buttons 80 to either side of the
        // middle. A single price has one button in the middle. selectableCost2 steps in when the
        // first part is empty, and without any price both buttons stay hidden.
        const [first = '', second = ''] = step.selectableCost.split('|');
        const only = first || step.selectableCost2;
        if (second) {
            this.showCost('key1', first, -ASIDE);
            this.showCost('key2', second, ASIDE);
        } else if (only) this.showCost('key', only, 0);
        btn_up1.visible = Boolean(only);
        btn_up2.visible = Boolean(second);
        btn_up1.horizontalCenter = second ? -ASIDE : 0;
        btn_up2.horizontalCenter = ASIDE;
    }

    private showCost(key: string, cost: string, aside: number): void {
        const shown = new UseConsumptionOb(cost, ' ', null, false, false, false);
        this.addUseConsumptionDic(shown, this.gp_cost, key, COST.x + aside, COST.y);
    }

    private showLook(chain: readonly Step[]): void {
        const owned = gd.fame.titleDic;
        // Finds the first owned look whose successor is not owned yet. In a chain of three, owning
        // the first two finds the second; its successor is then previewed and its own cost shown.
        const at = chain.findIndex(({ id, nextLv }) => owned[id] && !owned[nextLv]);
        const step = chain[at];
        if (!step) return this.showNothing('没有可升级的时装');
        const following = chain[at + 1];
        const now = lookAttributes(step.id, NOW) + description(step, NOW);
        this.txt_cur_attr.runs = Html.toEle(now);
        if (step.nextLv)
            this.txt_next_attr.runs = Html.toEle(lookAttributes(step.nextLv, NEXT) + description(following, NEXT));
        else this.note(this.txt_next_attr, '已满级', ATTENTION);
        this.showName(step.nextLv ? following : step);
        this.showFigure(step.nextLv || step.id);
        this.updateCostInfo(step.nextLv ? step : null);
    }

    private showPiece(chain: readonly Step[]): void {
        const worn = wornStep(chain);
        // A worn piece that the chain does not list gives undefined, and the display and the
        // stored step stay as they were. An empty position gives null and shows the notice
        // instead.
        if (worn === undefined) return;
        if (!worn) {
            this.item.data = null;
            return this.showNothing('没有可升级的装备');
        }
        const { piece, step, following } = worn;
        const [now, next] = stepTexts(worn);
        this.txt_cur_attr.runs = Html.toEle(now);
        if (next) this.txt_next_attr.runs = Html.toEle(next);
        else this.note(this.txt_next_attr, '已满级', ATTENTION);
        this.showName(step.nextLv ? following : step);
        // Previews the piece that the step leads to, and the worn one at the end of the chain.
        this.item.data = GridFactory.createItemGridVo(step.nextLv || piece.itemId, null, 1);
        this.updateCostInfo(step.nextLv ? step : null);
    }

    private showNothing(why: string): void {
        this.note(this.txt_cur_attr, '无', NOW);
        this.note(this.txt_next_attr, why, NOW);
        this.showName(undefined);
        this.updateCostInfo(null);
    }

    private showName(step: Step | undefined): void {
        this.grp_name.visible = step !== undefined;
        this.txt_name.runs = Html.toEle(step?.name);
    }

    /** A few words in the middle of a column. */
    private note(label: Label, text: string, style: number): void {
        label.runs = Html.getHTML(`\n\n\n${Lang.get(text)}`, getCol(style));
        label.align = 'center';
    }

    /** The player in a look. */
    private showFigure(titleId: number): void {
        // Built once and placed at the feet; later looks reuse the same figure through init2.
        this.figure ??= Object.assign(new UIPlayerAnimation(this.gp_model), FEET);
        this.figure.init2(gd.player.sex, 0, 0, 0, 0, 0, 0, titleId, 0, 0, cm.title[titleId]?.zoom || 1);
    }

    private forge(choice: number): void {
        const { step } = this;
        if (!step) return;
        // The choice counts from 1, so choice 2 of "a|b" pays b. Only choice 1 falls back to
        // selectableCost2, in step with the prices that updateCostInfo shows.
        const cost = step.selectableCost.split('|')[choice - 1] || (choice === 1 ? step.selectableCost2 : '');
        if (Logic.checkCostItems(cost)) CompoundModel.ins().send19(step.id, choice);
        else ncm.err('道具不足');
    }

    private travel(): void {
        if (this.step?.deliverid) travelFrom(this, this.step.deliverid, true);
    }
}

/** What owning a look adds, as the thing that gives it says. */
function lookAttributes(titleId: number, style: number): string {
    // The first number in needItem is taken as the item whose attributes are shown; the default of
    // 0 covers a list without numbers.
    const [itemId = 0] = readNumbers(String(cm.title[titleId]?.needItem ?? ''));
    return attributesIn(cm.item[itemId]?.[ITEM.attributes], style);
}
