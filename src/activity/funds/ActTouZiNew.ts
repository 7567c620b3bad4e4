/*
 * Shows one fund: the sum of its rewards, its days, and either the button that buys it or the mark
 * that it is active. `refr` binds the subjects, sends a request and draws everything from what is
 * known so far. Later news comes in through `update`, which redraws just the button and the list
 * of days. Both depend on `isActivated`.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { grid } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { RechargeModel } from '#net/messages/groups/RechargeModel';
import { ActivityPage } from '../ActivityPage';
import { buyFund, FUND_NEWS } from './fundDays';
import { listedState, TouziNewItem } from './TouziNewItem';

const [RULES, TIME] = [2682, TextStyle.good];
/** Bound and free ones. */
const TALISMANS: readonly number[] = [6, 2];
/** Kinds of funds that show as activated once they are bought. */
const KINDS = [1, 2];
/** Claimable days first, then those to come, then claimed ones. */
const ORDER = [1, 0, 2];

/** A fund for money. */
export class ActTouZiNew extends skinned(ActivityPage, 'ActTouZiNewSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = TouziNewItem;
        this.addAutoEventListener(() => buyFund(this.actMsg.id), this.btn_buy);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_desc);
    }

    override refr(): void {
        super.refr();
        // Bound before the request goes out, so that news that follows it reaches `update`.
        this.bindSubject(gd.store, gd.recharge);
        RechargeModel.ins().send1();
        this.refreshBuyBtnState();
        this.refreshAllReward();
        this.refreshList();
        this.showTimeLeft(this.txt_time, { prefixStyle: null, style: TIME, ended: ' ' });
    }

    override update(id: number): void {
        if (!FUND_NEWS.includes(id)) return;
        this.redraw(this.refreshBuyBtnState);
        this.redraw(this.refreshList);
    }

    /**
     * Needs a purchase and a kind of 1 or 2. As long as there is no list the kind counts as 0, so
     * the buy button stays.
     */
    private get isActivated(): boolean {
        const { id } = this.actMsg;
        return KINDS.includes(gd.activity.getTzList(id)?.[0]?.activityType ?? 0) && gd.activity.checkIsTouZi(id);
    }

    private refreshBuyBtnState(): void {
        this.btn_buy.visible = !this.isActivated;
        this.btn_buy.label = Lang.get('￥{0}元激活', gd.activity.getrechargeCfg(this.actMsg.id)?.rmb ?? 0);
        this.img_yjh.visible = this.isActivated;
    }

    /**
     * An active fund is grouped by state, and days of one state keep their order: 2, 0, 1, 0
     * becomes 1, 0, 0, 2. A state missing from `ORDER` would drop its day. Before activation the
     * days stay as they come.
     */
    private refreshList(): void {
        const days = gd.activity.getTouZiList(this.actMsg.id);
        this.list_item.items = this.isActivated
            ? ORDER.flatMap(state => days.filter(day => listedState(day) === state))
            : days;
    }

    private refreshAllReward(): void {
        const all = gd.activity.getAllRewardById(this.actMsg.id);
        // Two rewards get two columns, five get three. With none it is still one, so the grid is
        // not asked for zero columns.
        this.list_all.layout = grid({ columns: Math.max(1, Math.min(3, all.length)), gapX: 14, gapY: 14 });
        this.list_all.items = all;
        const talismans = all.filter(({ itemId }) => TALISMANS.includes(itemId));
        this.txt_num.text = talismans.reduce((sum, { count }) => sum + count, 0);
    }
}
