/*
 * Shows the imperial order held in gd.huangbangling, either as a running hunt with a countdown or
 * as a finished one with rewards to claim. The window keeps no copy of the order: its getters read
 * the model at each access, and a change there redraws everything or closes the window. Buttons
 * send requests to the server, or lead the player to the hunting place.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ImperialedictchallengeModel } from '#net/messages/groups/ImperialedictchallengeModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { followFrom } from '#ui/travelFrom';
import { standIn } from '../lists/monsterStage';

const RULES = 2737;
/**
 * The highest state that still counts as under way; anything above it is done, so 3 shows the
 * claim buttons. Without an order the state reads as 0.
 */
const RUNNING = 2;
/**
 * The kind that brings the row's reward; every other kind brings its aidReward.
 */
const OWN = 1;

/** The emperor's order that the player has taken: where to hunt, and what it brings. */
export class HuangBangPop extends skinned(PopUpBase, 'HuangBangPopSkin') {
    private readonly animation = new UIMonsterAnimation();
    /**
     * Stops the current countdown. It starts as an empty function, so showOrder can call it before
     * any countdown exists.
     */
    private endClock: () => void = () => {};

    override myCreated(): void {
        super.myCreated();
        // Switching the kind refills only the reward list, leaving the countdown and the model
        // alone.
        this.hold(this.rg_kind.onChange(() => this.showRewards()));
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.img_desc);
        this.addAutoEventListener(() => this.claim(true), this.btn_doubleGet);
        this.addAutoEventListener(() => this.claim(false), this.btn_get);
        this.addAutoEventListener(this.fight, this.btn_fight);
        this.addAutoEventListener(() => this.row && ImperialedictchallengeModel.ins().send2(), this.btn_giveup);
    }

    override refr(): void {
        super.refr();
        // Must come before showOrder, which fills the rewards from this choice while the order
        // runs.
        this.rg_kind.selectedValue = OWN;
        this.bindSubject(gd.huangbangling);
        this.showOrder();
    }

    override update(id: number): void {
        if (id !== Notif.imperialOrderChanged) return;
        // A missing or zero configId means that the order is gone, so there is nothing left to
        // show.
        if (gd.huangbangling.data?.configId) this.redraw(this.showOrder);
        else this.closeUI();
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
    }

    /**
     * Can be undefined, when no order is held or the table lacks its row; the methods that use it
     * check for that first.
     */
    private get row() {
        return cm.huangbanglingCfg[gd.huangbangling.data?.configId ?? 0];
    }

    private get isDone(): boolean {
        return (gd.huangbangling.data?.state ?? 0) > RUNNING;
    }

    private showOrder(): void {
        const { data: order } = gd.huangbangling;
        const { row, isDone } = this;
        if (!order || !row) return;
        standIn(this.model_gro, this.animation, order.monsterConfigId);
        // These two groups of parts are exact opposites: one is visible when the order is done,
        // the other while it runs.
        for (const part of [this.img_cost, this.txt_cost, this.btn_doubleGet, this.btn_get]) part.visible = isDone;
        for (const part of [this.txt_lastTime, this.gro, this.btn_fight, this.btn_giveup]) part.visible = !isDone;
        // The window has room for one price, so the first entry of the cost is shown, red or green
        // by what the bag holds.
        const [cost] = readCost(row.cost);
        if (isDone && cost) {
            this.img_cost.source = CommonUtils.getMoneyIcon(cost.id);
            this.txt_cost.text = cost.count;
            this.txt_cost.color = getCol(gd.bag.getCount(cost.id, true) < cost.count ? TextStyle.bad : TextStyle.good);
        }
        this.txt_name.text = cm.monster[order.monsterConfigId]?.name ?? '';
        this.txt_finishTime.text = Lang.get('剩余奖励次数:{0}', order.killCount);
        // showOrder runs again on every change of the order. Without this call, the earlier
        // countdown would go on writing into the same label beside the new one.
        this.endClock();
        if (!isDone)
            this.endClock = this.countDown(
                order.time,
                left => {
                    this.txt_lastTime.text = Lang.get('剩余时间：{0}', DateUtil.getLeftTimeStr3(left));
                },
                () => {
                    this.txt_lastTime.visible = false;
                },
            );
        this.showRewards();
    }

    private showRewards(): void {
        const { row, isDone } = this;
        if (!row) return;
        // While the order runs, the radio buttons let the player compare both kinds; once it is
        // done, the kind stored in the order decides. Type 1 lists reward, type 2 aidReward.
        const kind = isDone ? gd.huangbangling.data?.type : Number(this.rg_kind.selectedValue ?? OWN);
        this.list_reward.items = BoxUtil.getItemOrBox(String(kind === OWN ? row.reward : row.aidReward));
    }

    private claim(isDoubled: boolean): void {
        const { row } = this;
        if (!row) return;
        if (isDoubled && !Logic.checkCostItems(row.cost)) ncm.err(Lang.get('道具不足'));
        ImperialedictchallengeModel.ins().send5(isDoubled);
        this.closeUI();
    }

    private fight(): void {
        const link = gd.huangbangling.data?.linkID;
        // Without a link the window stays open, since there is nowhere to go.
        if (!this.row || !link) return;
        followFrom(this, link);
        this.closeUI();
    }
}
