/*
 * Shows chaos and its powers on one page and sends the request that raises chaos itself. Opening
 * the page binds the data, draws what is already held and asks for the current state;
 * notifications then redraw only the parts they touch. Texts, costs and red dots have separate
 * methods, so a change in the bag does not rebuild the attribute texts. The powers are raised
 * elsewhere: a tap on a node opens another window and hands it the type.
 */
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { Control } from '#kit/Control';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { ScrollingLabel } from '#kit/ScrollingLabel';
import { skinned } from '#kit/skins/skinned';
import { ShenweitupoModel } from '#net/messages/groups/ShenweitupoModel';
import { hasWindow } from '#ui/hasWindow';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT } from '../shared/attributes';
import { ShenWeiCostRender } from './ShenWeiCostRender';

const CHAOS = 1;
/**
 * These numbers are also suffixes of the skin's parts, such as `img_sign2` and `grp_node2`, so a
 * further type needs its own parts as well as table rows.
 */
const POWERS = [2, 3, 4, 5, 6, 7, 8];
/** What stands for each of them. */
export const SIGNS: Readonly<Record<number, string>> = {
    2: 'art_sun',
    3: 'art_flame',
    4: 'art_armour',
    5: 'art_shield',
    6: 'art_pearl',
    7: 'art_moon',
    8: 'art_star',
};
/** The last two only tell their levels, and have a window of their own. */
const FIRST_WITH_LEVEL = 7;
/**
 * A colour id for getCol, used where there is nothing to show yet.
 */
const IDLE = 40071;
/** Red dots follow a moment later than the texts. */
const DOTS_AFTER = 200;
const GLOW = 7501;

/** Chaos, and the seven powers that grow out of it. */
export class ShenWeiPanel extends skinned(UIBase, 'ShenWeiPanelSkin') {
    private readonly glow = new UISceneEffectAnimation();

    override myCreated(): void {
        super.myCreated();
        this.list_cost.itemRenderer = ShenWeiCostRender;
        this.addAutoEventListener(this.upgrade, this.btn_up);
        this.addAutoEventListener(() => uim.show(UIType.FourInheritPanel), this.btn_lineage);
        for (const type of POWERS) {
            this.part(Image, `img_sign${type}`).source = SIGNS[type] ?? '';
            // Types 2 to 6 open ShenWeiLvUpPop, 7 and 8 open ShenWeiUpPop. The choice depends on
            // the type alone, so it is made once here and kept by the listener.
            const window = type < FIRST_WITH_LEVEL ? UIType.ShenWeiLvUpPop : UIType.ShenWeiUpPop;
            this.addAutoEventListener(() => uim.show(window, new UIData(type)), this.part(Control, `grp_node${type}`));
        }
    }

    override refr(): void {
        super.refr();
        // Bound before the request below goes out, so that the page already listens when the
        // answer comes.
        this.bindSubject(gd.shenwei, gd.angler, gd.player, gd.bag);
        this.glow.init1(this.grp_effect, GLOW, undefined, undefined, 100, 'add');
        this.btn_lineage.visible = hasWindow(UIType.FourInheritPanel);
        // Draws from the levels held so far; the answer to send3 may bring newer ones and another
        // redraw.
        this.showPowers();
        ShenweitupoModel.ins().send3();
    }

    override update(id: number): void {
        // showPowers ends with the costs and the dots, so this branch needs no calls of its own
        // for them. A change in the bag leaves levels alone and needs only those two.
        if (id === Notif.divineMightChanged) this.redraw(this.showPowers);
        else if (id === Notif.bagChanged) {
            this.redraw(this.showCost);
            this.redraw(this.showDots);
        }
    }

    override dispose(): void {
        this.glow.dispose();
        super.dispose();
    }

    private showPowers(): void {
        const { shenwei } = gd;
        const row = shenwei.getShenWeiCfgByLv(CHAOS);
        this.txt_name.text = row?.name ?? '';
        this.txt_desc.runs = Html.toEle(shenwei.desc);
        if (row) {
            // The attribute text has one part for each career, parted by '&'; ownPart takes the
            // one at career - 1, so career 2 reads the second part.
            const gains = attributesIn(ownPart(row.attribute), NEXT);
            this.cur_attr.runs = Html.toEle(gains || Html.str(Lang.get('暂未获得'), getCol(IDLE)));
        }
        for (const type of POWERS) this.showPower(type);
        this.showCost();
        this.later(DOTS_AFTER, () => this.showDots());
    }

    /**
     * Types below 7 show the gains for the player's career, the others just their level. Either
     * way an empty result falls back to the idle text, whose colour also depends on the type.
     */
    private showPower(type: number): void {
        const row = gd.shenwei.getShenWeiCfgByLv(type);
        const level = gd.shenwei.getShenWeiLvByType(type);
        this.part(ScrollingLabel, `txt_name${type}`).text = row?.name ?? '';
        const label = this.part(Label, `txt_gain${type}`);
        const idle = Html.str(Lang.get('未激活'), type < FIRST_WITH_LEVEL ? getCol(IDLE) : Html.New106);
        // Type 7 at level 3 gives "lv3"; at level 0 the `&&` yields 0, which is falsy, so the idle
        // text is shown.
        const gains =
            type < FIRST_WITH_LEVEL
                ? attributesIn(ownPart(row?.attribute), NEXT)
                : level && Html.str(`lv${level}`, Html.New101);
        label.runs = Html.toEle(gains || idle);
    }

    private showCost(): void {
        const cost = gd.shenwei.getShenWeiCfgByLv(CHAOS)?.cost;
        // A cost "a#1&b#2" becomes two entries, each parsed by its own cell. An empty cost gives
        // no entries, hides the button's group and shows `txt_max` instead.
        this.list_cost.items = cost ? cost.split('&') : [];
        this.grp_up.visible = Boolean(cost);
        this.txt_max.visible = !cost;
    }

    private showDots(): void {
        // Chaos is asked through getRedState1, which checks its conditions one by one; the powers
        // go through getRedState, which hands over their condition text whole.
        this.updateHint(this.btn_up, gd.shenwei.getRedState1(CHAOS));
        this.updateHint(this.btn_lineage, gd.inherit.checkRed());
        for (const type of POWERS) this.updateHint(this.part(Image, `img_node${type}`), gd.shenwei.getRedState(type));
    }

    /**
     * Checks the price before the conditions, and sends only if both hold. A missing material ends
     * the attempt at once, so conditions are not reported until the price can be paid.
     */
    private upgrade(): void {
        const row = gd.shenwei.getShenWeiCfgByLv(CHAOS);
        if (!row?.cost) return;
        // Finds the first entry that falls short; holding exactly the count is enough. Later
        // shortages come up only when this one is settled.
        const lack = readCost(row.cost).find(({ id, count }) => gd.bag.getCount(id, true) < count);
        if (lack) return void quickGetItem(lack.id);
        // Only '&' parts the conditions: "9&10" is checked as two, while "9|10" stays one text for
        // Logic to judge. Each unmet one gets its own message.
        const unmet = row.conditions.split('&').filter(id => !Logic.checkCondition(id));
        for (const id of unmet) ncm.err(Logic.getConditionShow(id));
        // No level is changed here; it moves when updateData stores a later 243001 message.
        if (!unmet.length) ShenweitupoModel.ins().send2(CHAOS);
    }
}

/** What a text says to the player's career; there may be nothing. */
export const ownPart = (text: string | undefined): string => text?.split('&')[gd.player.career - 1] ?? '';
