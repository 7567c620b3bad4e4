import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import type { Button } from '#kit/Button';
import { skinned } from '#kit/skins/skinned';
import { GuajisystemModel } from '#net/messages/groups/GuajisystemModel';
import { Long } from '#net/messages/Long';
import { hasView } from '#ui/hasView';
import { Shown } from '#ui/life/Shown';
import { UIBase } from '#ui/UIBase';
import { askById } from '../bars/questions';
import { OPENS_ITSELF } from './GuajiData';
import { tiersAbove } from './tiers';

const [RULES, TIME, NOTHING_YET, HOW_TO] = [2790, 2789, 2791, 2795];
const [REBIRTH, TITLES] = [3020, 3021];
const UNLOCKING = 43174;
const EXTEND = 227;
const OFFLINE_WAREHOUSE = 3;
/** Kinds of entries. */
const [SPENT, EARNED] = [1, 2];
/** More rewards than these scroll. */
const IN_VIEW = 10;
const [SLOT, GAP, WIDEST] = [60, 6, 700];
const TIER_HEIGHT = 34;

type Rewards = readonly ({ itemId: number; count: number } | null)[];

/** What the role has earned while its player was away. */
export class GuajiPanel extends skinned(UIBase, 'GuajiPanelSkin') {
    private readonly log = new Shown<number>();

    override myCreated(): void {
        super.myCreated();
        const guaji = GuajisystemModel.ins();
        const taps: [button: Button, act: () => void][] = [
            [this.btn_help, () => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES))],
            [this.btn_log1, () => this.updateLogInfo(SPENT)],
            [this.btn_log2, () => this.updateLogInfo(EARNED)],
            [this.btn_unlock, () => Logic.toPay(Number(globalText(UNLOCKING)))],
            [this.btn_get, () => guaji.send3(0)],
            [this.btn_double, () => guaji.send3(1)],
            [this.btn_task, () => guaji.send5()],
            [this.btn_extend, () => askById(EXTEND, () => guaji.send6())],
            [this.btn_cangku, () => uim.show(UIType.XunBaoPopWarehouse, new UIData(OFFLINE_WAREHOUSE))],
        ];
        for (const [button, act] of taps) this.addAutoEventListener(act, button);
        for (const [box, setting] of this.switches())
            this.hold(box.onChange(state => writeSetting(setting, { state })));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.guaji, gd.player, gd.xunbao);
        this.ask();
        this.log.forget();
        this.btn_log1.selected = false;
        this.showReport();
        this.initTaskInfo();
        this.updateSettingInfo();
    }

    override update(id: number): void {
        if (id === Notif.offlineReportArrived) this.redraw(this.showReport);
        else if (id === Notif.settingChanged) this.redraw(this.updateSettingInfo);
        else if (id === Notif.levelChanged) this.rise();
        else if (id === Notif.offlineHuntWarehouseChanged) this.redraw(this.showWarehouse);
    }

    override closed(): void {
        super.closed();
        GuajisystemModel.ins().send5();
    }

    showReport(): void {
        const { liXianGuaJiInfo: report } = gd.guaji;
        this.grp_reward.visible = report !== null;
        this.grp_lock.visible = report === null;
        this.btn_extend.visible = report !== null && !report.activited;
        this.txt_extend.visible = Boolean(report?.activited);
        const kind = this.btn_log1.selected ? SPENT : EARNED; // a new report leaves the entries that the player reads
        this.updateLogInfo(report ? kind : 0);
        if (!report) {
            this.txt_title.text = '';
            this.txt_desc.runs = [];
            this.txt_tip.text = Lang.getId(NOTHING_YET);
            this.txt_tip0.text = Lang.getId(HOW_TO);
            return;
        }
        const { rewardList, taskRewards, rewardMultiple, offLineTime } = report;
        this.txt_title.text = `${Lang.get('当前挂机元宝收益')}${rewardMultiple}${Lang.get('倍')}`;
        const minutes = Html.str(offLineTime + Lang.get('分钟'), getCol(TextStyle.good));
        this.txt_desc.runs = Html.toEle(Lang.getId(TIME).replaceAll('{0}', minutes));
        this.showRewards(rewardList);
        this.grp_task.visible = taskRewards.length > 0;
        this.list_task.items = cellsOf(taskRewards);
    }

    /** Answered by `offlineReportArrived`. */
    private ask(): void {
        GuajisystemModel.ins().send1();
    }

    /** A higher level earns more. */
    private rise(): void {
        this.ask();
        this.redraw(this.initTaskInfo);
    }

    /** The tiers, from a little above the current one. */
    initTaskInfo(): void {
        const tiers = Object.values(cm.hosting);
        this.list_tier.items = tiers;
        this.scroller_task.scrollTo({ y: TIER_HEIGHT * tiersAbove(tiers) });
        this.showWarehouse();
    }

    /** `kind` 0: no entries. */
    updateLogInfo(kind: number): void {
        this.list_log.items = kind ? (gd.guaji.liXianGuaJiInfo?.logs.filter(entry => entry?.type === kind) ?? []) : [];
        if (this.log.isNew(kind)) this.scroller_log.scrollTo({ y: 0 });
        this.btn_log1.selected = kind === SPENT;
        this.btn_log2.selected = kind === EARNED;
    }

    updateSettingInfo(): void {
        for (const [box, setting] of this.switches())
            box.selected = gd.player.getSetState(setting) ?? setting === OPENS_ITSELF;
    }

    private showRewards(rewards: Rewards): void {
        const { length } = rewards;
        this.scroller_reward.width = length > IN_VIEW ? WIDEST : Math.max(0, (SLOT + GAP) * length - GAP);
        this.list_reward.items = cellsOf(rewards);
        this.txt_empty.visible = !length;
        this.updateHint(this.btn_get, length > 0);
    }

    private showWarehouse(): void {
        this.btn_cangku.visible = hasView(UIType.XunBaoPopWarehouse);
        this.updateHint(this.btn_cangku, Object.keys(gd.xunbao.lixianWarehouses).length > 0);
    }

    private switches() {
        return [
            [this.btn_zhuansheng, REBIRTH],
            [this.btn_chenghao, TITLES],
            [this.btn_tips, OPENS_ITSELF],
        ] as const;
    }
}

const cellsOf = (rewards: Rewards): ItemGridData[] =>
    rewards.flatMap(reward => (reward ? GridFactory.createItemGridVo(reward.itemId, Long.Zero, reward.count) : []));
