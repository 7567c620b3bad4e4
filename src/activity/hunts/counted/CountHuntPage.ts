/*
 * Runs a hunt page from its draw to its result: it asks the server for counts and claims, draws
 * prizes, rewards and costs, and sends a hunt of one or ten once the cost is covered. The answer
 * comes back through `update`, which opens the result panel, while other news redraws the page.
 * Subclasses supply the count, the reaction to a lack and the extra texts. Nothing is counted
 * here; the numbers come from `gd` and the tables.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { checkCostItems } from '#core/costs/costs';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { ActivityPage } from '../../ActivityPage';
import { present } from '../HuntRecords';
import { ActivityZhongYuanXunBaoRewardItem1 } from './ActivityZhongYuanXunBaoRewardItem1';

interface Parts {
    text_time: Label;
    btn_tips: Button;
    /** The prizes. */
    item_list: List;
    /** Rewards for so many hunts. */
    list_reward: List;
    btn_one: Button;
    btn_ten: Button;
    /** What they cost. */
    grp_one: Group;
    grp_ten: Group;
    btn_ku: Button;
    /** What the last hunt has brought. */
    group_tip: Group;
    list_getrewards: List;
    btn_sure: Button;
    btn_oneagain0: Button;
    btn_tenagain: Button;
}

/** Rewards that are shown together. */
const CYCLE = 8;
/**
 * News that can change what `showAll` draws: counts, claims, the items that pay, and the warehouse
 * hint.
 */
const NEWS: readonly number[] = [
    Notif.ringHuntCountsChanged,
    Notif.huntCountClaimsChanged,
    Notif.bagChanged,
    Notif.huntWarehouseChanged,
];

/** A hunt on its page, which shows what was won, and pays rewards for so many hunts. */
export abstract class CountHuntPage extends needs<Parts>()(ActivityPage) {
    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = ActivityZhongYuanXunBaoRewardItem1;
        // The button in the result panel repeats a hunt through the same check of the cost as the
        // one on the page.
        this.addAutoEventListener(() => this.hunt(1), this.btn_one, this.btn_oneagain0);
        this.addAutoEventListener(() => this.hunt(10), this.btn_ten, this.btn_tenagain);
        this.addAutoEventListener(() => uim.show(UIType.XunBaoPopWarehouse), this.btn_ku);
        this.addAutoEventListener(this.showHelp, this.btn_tips);
        this.addAutoEventListener(this.closeResult, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.bag, gd.angler);
        // The answers arrive later as notifications, so `showAll` below first draws with what is
        // already known.
        this.asks(this.ask);
        this.showTimeLeft(this.text_time);
        this.showAll();
        // A page that is shown again starts without the result of an earlier hunt.
        this.closeResult();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.huntResultShown) this.showResult(data as In<11012>);
        else if (id === Notif.redDotsChanged || NEWS.includes(id)) this.redraw(this.showAll);
    }

    /** How often the player has hunted here. */
    protected abstract get counted(): number;

    /** Tells that a hunt can't be paid. */
    protected abstract showLack(): void;

    /** What else the page shows; `cycle`: of so many, from 1. */
    protected abstract showMore(cycle: number, cycles: number): void;

    /**
     * The cost table holds two rows for an activity, the first for one hunt and the second for
     * ten.
     */
    protected costOf(times: 1 | 10): string {
        return cm.fortreasureCost[this.actMsg.id]?.[times === 1 ? 0 : 1]?.cost ?? '';
    }

    /** The prizes that the player may win now. */
    protected get prizes(): GridData[] {
        // Prizes whose conditions fail are left out, and so are those for which `BoxUtil` finds
        // nothing.
        return Object.values(cm.treasuryReward[this.actMsg.id] ?? {})
            .filter(({ conditions }) => Logic.checkCondition(conditions))
            .flatMap(({ itemId }) => BoxUtil.getOne(itemId) ?? []);
    }

    private ask(): void {
        ActivityModel.ins().send211(this.actMsg.id);
        HuntModel.ins().send33(this.actMsg.id);
    }

    private showAll(): void {
        const { id } = this.actMsg;
        this.item_list.items = this.prizes;
        const rewards = Object.values(cm.countTreasure).filter(({ activityId }) => activityId === id);
        const taken = gd.activity.huntPointRewardMessage[id]?.rewardList ?? [];
        const cycles = Math.ceil(rewards.length / CYCLE);
        // Moves on when eight more are taken: with 9 rewards there are 2 cycles, 7 taken give
        // cycle 1, and 8 give cycle 2, which holds the ninth alone. The upper limit keeps the last
        // cycle on show when all are taken (16 of 16 would give 3, but stays at 2). The lower
        // limit gives 1 when an activity has no rewards.
        const cycle = Math.max(1, Math.min(cycles, Math.floor(taken.length / CYCLE) + 1));
        this.list_reward.items = rewards
            .slice(CYCLE * (cycle - 1), CYCLE * cycle)
            .map(reward => ({ reward, isReached: this.counted >= reward.count, isTaken: taken.includes(reward.id) }));
        // The number of hunts also serves as the key of each cost display, so the two don't
        // replace each other.
        for (const [group, times] of [
            [this.grp_one, 1],
            [this.grp_ten, 10],
        ] as const)
            this.addUseConsumptionDic(new UseConsumptionOb(this.costOf(times), ' '), group, `${times}`);
        // Only the button for ten hunts gets a hint; being able to pay for a single one shows
        // none.
        this.updateHint(this.btn_ten, checkCostItems(this.costOf(10)));
        this.updateHint(this.btn_ku, gd.xunbao.xunbaoRecycleFlag);
        this.showMore(cycle, cycles);
    }

    /**
     * Checks the cost before sending, so a hunt that can't be paid never reaches the server from
     * here.
     */
    private hunt(times: 1 | 10): void {
        if (checkCostItems(this.costOf(times))) HuntModel.ins().send11(this.actMsg.id, times);
        else this.showLack();
    }

    private showResult({ activityId, item }: In<11012>): void {
        // Results of every activity hunt arrive here, so those of others are ignored.
        if (activityId !== this.actMsg.id) return;
        const won = present(item);
        this.list_getrewards.items = won.map(({ itemId, count }) => GridFactory.createItemGridVo(itemId, null, count));
        // Which button is offered depends on how many things were won, not on which button was
        // pressed. One thing offers a single hunt, several offer ten, and none hides both.
        this.btn_oneagain0.visible = won.length === 1;
        this.btn_tenagain.visible = won.length > 1;
        this.group_tip.visible = true;
    }

    /**
     * Empties the list too, so old winnings don't show when the panel opens next.
     */
    private closeResult(): void {
        this.group_tip.visible = false;
        this.list_getrewards.items = [];
    }
}

/** A reward for so many hunts, and whether it can be claimed. */
export interface CountReward {
    reward: Row<'countTreasure'>;
    isReached: boolean;
    isTaken: boolean;
}

/**
 * The cycle is put after the translated text, so the text needs no placeholder.
 */
export const cycleText = (text: string, cycle: number): string => `${Lang.get(text)}${cycle}`;
