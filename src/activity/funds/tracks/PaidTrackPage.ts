/*
 * Lists the goals of an activity with their free and paid rewards, and sells the pass that opens
 * the paid ones. Refreshing asks the server for the unlock state and draws at once with what is
 * known; notices about goals, purchases or the unlock then draw the goals and the button again.
 * Subclasses choose the cell and may reorder the goals. Paying starts only after the player has
 * agreed in a dialog.
 */
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ActivityPage } from '../../ActivityPage';
import { GOAL_NEWS } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';
import type { TrackGoal } from './PaidTrackCell';

interface Parts {
    list_render: List;
    btn_recharge: Button;
    txt_desc: Label;
    txt_time: Label;
}

/** What is paid for the pass, and the question before it. */
const [PRODUCT, ASK] = [43151, 208];
const TIME = TextStyle.good;

/** Goals that pay twice once their pass was bought. */
export abstract class PaidTrackPage extends needs<Parts>()(ActivityPage) {
    /**
     * Handed to the list in `myCreated`, before `showGoals` gives it any items.
     */
    protected abstract readonly cell: RendererClass;

    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = this.cell;
        this.addAutoEventListener(this.unlock, this.btn_recharge);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        const { id, description } = this.actMsg;
        ActivityModel.ins().send237(id); // answered by `passUnlockArrived`
        this.txt_desc.runs = Html.toEle(description);
        this.showTimeLeft(this.txt_time, { prefixStyle: null, style: TIME });
        this.showGoals();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id) || id === Notif.purchasesChanged || id === Notif.passUnlockArrived)
            this.redraw(this.showGoals);
    }

    /**
     * Joins table rows with server beans by goal number. Rows decide what is listed: a row without
     * a bean stays with `null`, and a bean without a row is left out.
     */
    showGoals(): void {
        const { id, group } = this.actMsg;
        const beans = gd.activity.getTzNewBean(group, id) ?? [];
        const goals = goalsOf(id).map(cfg => ({ cfg, bean: beans.find(({ goal }) => goal === cfg.goal) ?? null }));
        this.list_render.items = this.order(goals);
        // Drawn along with the goals because purchase and unlock notices end up here too.
        this.showUnlock();
    }

    /**
     * Keeps the order of `goalsOf`. The array was made for this call, so an override may sort it
     * in place.
     */
    protected order(goals: TrackGoal[]): TrackGoal[] {
        return goals;
    }

    private showUnlock(): void {
        // Without its row in the global table the product can't be looked up, and the button stays
        // as it is.
        if (cm.global[PRODUCT] === undefined) return;
        const isOpen = gd.activity.unlockKaoshangling !== 0;
        // The global value is a key into the recharge table; if no row is found there, the label
        // leaves the price out.
        const price = cm.recharge[globalNumber(PRODUCT)]?.rmb;
        this.btn_recharge.enabled = !isOpen;
        if (isOpen) this.btn_recharge.label = Lang.get('已解锁');
        else this.btn_recharge.label = price === undefined ? Lang.get('解锁') : Lang.get('{0}元解锁', price);
    }

    /**
     * The tap merely opens the question; the payment is started from the callback, and only for an
     * answer that agrees.
     */
    private unlock(): void {
        const answered = new CallBack3(answer => {
            if (AlertDialog.isAgreed(answer)) Logic.toPay(globalNumber(PRODUCT));
        });
        AlertDialog.showAlertById(ASK, answered);
    }
}
