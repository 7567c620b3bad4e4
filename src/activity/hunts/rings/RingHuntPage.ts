import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { CheckBox } from '#kit/CheckBox';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { hasWindow } from '#ui/hasWindow';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { ActivityPage } from '../../ActivityPage';
import { ArrowRun } from '../../draws/ArrowRun';
import { flyFrom } from '../../draws/flyFrom';
import { RingItem } from '../../draws/RingItem';
import { square } from '../../draws/square';
import { present } from '../HuntRecords';
import { payHunt } from '../payHunt';

interface Parts {
    txt_time: Label;
    /** What the hunt is famous for. */
    grp_icon: Group;
    /** The ring. */
    list_reward: List;
    /** How far the next milestone is. */
    img_bar: Image;
    txt_bar: Label;
    btn_one: Button;
    btn_ten: Button;
    /** What they cost. */
    grp_one: Group;
    grp_ten: Group;
    check_skip: CheckBox;
    /** Lead to the chances, and to the exchange of what hunts bring. */
    txt_ran: Label;
    txt_duihuan: Label;
    btn_tips: Button;
    btn_warehouse: Button;
}

type Treasure = Row<'treasuryReward'>;

const PLACES = 20;
const CELL = 72;
const BAR = 183;
const STEPS = 40;
/** A hunt without a result by then was refused. */
const PATIENCE = 3000;
const [MILESTONE, LINK] = [499, 4033];
export const HUNT_RULES = 3640;

class WheelItem4 extends RingItem {
    protected override readonly shape = { frame: 'common_grid_1' };
}

/** A hunt on a ring of twenty prizes: an arrow runs to what was won, which then flies to the warehouse. */
export abstract class RingHuntPage extends needs<Parts>()(ActivityPage) {
    /** What the hunt is famous for. */
    protected abstract readonly famous: number;
    /** The news with the result. */
    protected readonly resultNews: number = Notif.huntResultArrived;
    /** The news of how often the player has hunted. */
    protected readonly countNews: number = 0;
    /** After what the server wants to hear that the result was seen: the arrow's run, or a result without one. */
    protected readonly confirms: { runs: boolean; reveals: boolean } = { runs: true, reveals: true };
    private isHunting = false;
    /** For the result of the last hunt. */
    private stopWaiting = (): void => {};
    private readonly icon = new BagEquipRender();
    private readonly arrow = new ArrowRun(this, {
        places: PLACES,
        steps: pending => this.stepsOf(pending),
        show: () => this.showArrow(),
        end: () => this.finish(this.confirms.runs),
        cut: () => this.confirms.runs && this.confirm(),
    });

    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = WheelItem4;
        this.list_reward.layout = square(7, 5, CELL);
        this.grp_icon.addChild(this.icon);
        this.check_skip.onChange(isSkipped => {
            gd.xunbao.XunBaoShowEff = !isSkipped;
        });
        this.addAutoEventListener(() => this.hunt(1), this.btn_one);
        this.addAutoEventListener(() => this.hunt(10), this.btn_ten);
        this.leadTo(this.btn_warehouse, UIType.XunBaoPopWarehouse);
        this.leadTo(this.txt_ran, UIType.XunbaoGailvPop, () => this.actMsg.id);
        this.leadTo(this.txt_duihuan, UIType.XunbaoDuiHuanPop, () => this.actMsg.activityType);
        this.addAutoEventListener(this.showRules, this.btn_tips);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.angler);
        this.showTimeLeft(this.txt_time);
        this.lock(false);
        this.showForTreasures();
        this.updaRedHint();
        this.icon.data = Object.assign(GridFactory.createItemGridVo(this.famous, null, 1), { hidebg: true });
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.redDotsChanged) this.redraw(this.updaRedHint);
        else if (id === this.resultNews) {
            const places = this.placesOf(data);
            if (places) this.tempSave(places);
        } else if (id === this.countNews && !this.isHunting) this.redraw(this.showCount);
    }

    override updaRedHint(): void {
        this.updateHint(this.btn_ten, gd.angler.rongyaobaozangHint === 1);
        this.updateHint(this.btn_warehouse, gd.xunbao.xunbaoRecycleFlag);
    }

    /** The prizes and costs. */
    protected showForTreasures(): void {
        this.list_reward.items = this.shownTreasures.map(({ itemId }) => {
            const [prize] = readCost(itemId);
            return GridFactory.createItemGridVo(prize?.id ?? 0, null, prize?.count ?? 0);
        });
        this.showCount();
        for (const [group, times] of [
            [this.grp_one, 1],
            [this.grp_ten, 10],
        ] as const)
            this.addUseConsumptionDic(new UseConsumptionOb(this.shownCost(times), ' '), group, `${times}`);
        this.check_skip.selected = !gd.xunbao.XunBaoShowEff;
        this.txt_ran.runs = Html.toEle(Html.str(`<u>${Lang.get('概率展示')}</u>`, getCol(LINK)));
        this.txt_duihuan.runs = Html.toEle(Html.str(`<u>${Lang.get('荣耀兑换')}</u>`, getCol(LINK)));
    }

    /** How often the player has hunted since the last milestone. */
    protected abstract get counted(): number;

    /** Hunts from one milestone to the next, less one. */
    protected get milestone(): number {
        return MILESTONE;
    }

    protected shownCost(times: 1 | 10): string {
        return cm.treasuryCost[this.actMsg.activityType]?.[times]?.cost ?? '';
    }

    /** What a hunt takes. */
    protected costOf(times: 1 | 10): string {
        return this.shownCost(times);
    }

    /** Asks for hunts; false: the player can't pay them. */
    protected pay(times: 1 | 10): boolean {
        return payHunt(this.actMsg.id, times, this.costOf(times));
    }

    protected showRules(): void {
        uim.showOrHide(UIType.HelpDescPop, new UIData(HUNT_RULES));
    }

    /** Places of the ring that a result names; `null`: it belongs to another hunt. */
    protected placesOf(result: unknown): number[] | null {
        const shown = this.shownTreasures.map(({ itemId }) => itemId);
        const won = wonItems(result, this.actMsg.id);
        return won?.flatMap(prize => (shown.includes(prize) ? shown.indexOf(prize) : [])) ?? null;
    }

    protected stepsOf(_pending: number): number {
        return STEPS;
    }

    /** Those on the ring, from its first place on. */
    protected get shownTreasures(): Treasure[] {
        return Object.values(cm.treasuryReward[this.actMsg.id] ?? {})
            .filter(({ conditions }) => Logic.checkCondition(conditions))
            .sort((a, b) => a.showId - b.showId);
    }

    private hunt(times: 1 | 10): void {
        if (!this.pay(times)) return;
        this.isHunting = true;
        this.stopWaiting();
        this.stopWaiting = this.later(PATIENCE, () => {
            if (this.arrow.isRunning) return;
            this.isHunting = false;
            this.showCount();
        });
    }

    /** Nothing leads to a window that is missing. */
    private leadTo(way: Control, uiType: number, data?: () => number): void {
        way.visible = hasWindow(uiType);
        this.addAutoEventListener(() => uim.show(uiType, new UIData(data?.())), way);
    }

    private showCount(): void {
        const { counted, milestone } = this;
        this.txt_bar.text = `${counted}/${milestone}`;
        this.img_bar.width = BAR * Math.min(1, counted / milestone);
    }

    private tempSave(places: number[]): void {
        this.list_reward.draw(); // the first result may come before the first picture
        if (places.length && (gd.xunbao.XunBaoShowEff || this.arrow.isRunning)) {
            this.lock(true);
            this.arrow.run(places);
        } else {
            this.arrow.reveal(places);
            this.finish(this.confirms.reveals && places.length > 0);
        }
    }

    private showArrow(): void {
        const { nowIndex, tempIndex, isRunning } = this.arrow;
        this.cells.forEach((cell, at) => {
            if (isRunning) cell.setShow(at === nowIndex);
            cell.setEff(tempIndex.includes(at));
        });
    }

    private finish(confirms: boolean): void {
        this.isHunting = false;
        this.lock(false);
        this.showCount();
        if (confirms) this.confirm();
        flyFrom(
            this.arrow.tempIndex.flatMap(at => this.cells[at] ?? []),
            this.btn_warehouse,
        );
    }

    private confirm(): void {
        ActivityModel.ins().send139(this.actMsg.id, 1);
    }

    private lock(isLocked: boolean): void {
        this.btn_one.enabled = this.btn_ten.enabled = !isLocked;
    }

    private get cells(): RingItem[] {
        return this.list_reward.items.source.flatMap((_, at) => {
            const cell = this.list_reward.getCell(at);
            return cell instanceof RingItem ? cell : [];
        });
    }
}

/** What was won in a hunt, each as a row of the prizes tells it; `null`: in another one. */
function wonItems(result: unknown, hunt: number): string[] | null {
    const { activityId, item } = (result ?? {}) as Partial<In<11012>>;
    return activityId === hunt && item ? present(item).map(({ itemId, count }) => `${itemId}#${count}`) : null;
}
