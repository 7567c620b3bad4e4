import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { readCost } from '#core/text/lists';
import type { Control } from '#kit/Control';
import { skinned } from '#kit/skins/skinned';
import { Long } from '#net/messages/Long';
import { DialPage } from './DialPage';
import { MoneyDialItem, type MoneyPrize } from './MoneyDialItem';

const BOUND_TALISMANS = 6;
const CENTS = 100;

/** Each turn of this wheel costs money, and brings a multiple of it. */
export class ActivityMoneyDial extends skinned(DialPage, 'ActivityMoneyDialSkin') {
    protected override readonly cell = MoneyDialItem;
    protected override readonly sectors = { sectors: 10, middle: 22.5, glowAt: 0 };

    /** How much of it the page has told. */
    private won = 0;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => Logic.openPay(), this.btn_recharge);
    }

    protected override get buttons(): readonly Control[] {
        return [this.gro_go];
    }

    protected override get prizes(): GridData[] {
        const [money] = this.costs;
        if (!money) return [];
        return Object.entries(cm.fuliwheel[this.actMsg.id] ?? {}).map(([key, { remake, returncost: double }]) => {
            const isWon = !remake && this.wheel?.alreadyExtractIndex.includes(Number(key));
            const param: MoneyPrize = { state: isWon ? 1 : 0, double };
            return Object.assign(GridFactory.createItemGridVo(money.id, Long.Zero, money.count), { param });
        });
    }

    protected override updataLabel(): void {
        if (!this.wheel) return;
        const { canDrawCount, extraRechargeCount, roundTimes } = this.wheel;
        this.txt_num.runs = Html.toEle(Lang.get('剩余次数：') + Html.str(canDrawCount, Html.New165));
        this.txt_money.text = Math.floor(extraRechargeCount / CENTS);
        this.txt_money.visible = this.img_desc.visible = extraRechargeCount !== 0;
        if (!this.isTurning) this.txt_getMoney.text = this.won = this.sum; // the pointer tells it first
        const cost = this.costs[roundTimes];
        this.gro_cost.visible = cost !== undefined;
        this.updateHint(this.gro_go, canDrawCount > 0, 4, -4);
        if (!cost) return;
        this.img_icon.source = CommonUtils.getMoneyIcon(cost.id);
        const isHeld = gd.bag.getCount(cost.id, true) >= cost.count;
        this.txt_cost.runs = Html.toEle(Html.str(cost.count, isHeld ? Html.New101 : Html.New106));
    }

    protected override wonAt(): GridData {
        return GridFactory.createItemGridVo(BOUND_TALISMANS, null, this.sum - this.won);
    }

    /** How much the wheel has paid so far. */
    private get sum(): number {
        const rewards = this.wheel?.reward ?? [];
        return rewards.reduce((sum, won) => sum + (won?.itemId === BOUND_TALISMANS ? won.count : 0), 0);
    }

    /** What one turn after the other costs. */
    private get costs(): ReturnType<typeof readCost> {
        return readCost(String(cm.global[Number(this.actMsg.remarks)]?.value ?? ''));
    }
}
