import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { ActivityPage } from '../../ActivityPage';
import { OwnMoney } from '../OwnMoney';

const HELP = 2869;
const NEWS: readonly number[] = [Notif.bagChanged, Notif.storeListArrived, Notif.storePurchased];
/** Kind of a limit -> when it begins anew; any other: never. */
const SPANS: Readonly<Record<number, string>> = { 1: '今日', 4: '每周', 5: '今日', 6: '每月' };

class ActivityLieshashangchengRender extends skinned(
    ItemRendererBase<Row<'store'>>,
    'ActivityLieshashangchengRenderSkin',
) {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.data && this.buy(this.data));
        moneyTipOn(this.icon_money, () => this.data?.moneyType ?? 0);
    }

    protected override toInitDataBase(): void {
        const { data: row } = this;
        if (!row) return;
        const thing = BoxUtil.getOne(row.itemId);
        this.item.data = thing;
        this.txt_name.runs = Html.toEle(thing?.config?.[ITEM.name] ?? '');
        const left = gd.store.getLimitCount(row);
        const [kind = 0, most = 0] = readNumbers(row.singleLimit);
        const span = Lang.get(SPANS[kind] ?? '永久');
        this.txt_limit.text = left < 0 ? '' : Lang.get('{0}限购 : {1}/{2}', span, left, most);
        const price = gd.store.getNextPrice(row);
        this.txt_cost.text = Html.numToWan5(price);
        this.txt_cost.style = gd.bag.getCount(row.moneyType, true) >= price ? TextStyle.good : TextStyle.bad;
        this.icon_money.source = CommonUtils.getMoneyIcon(row.moneyType);
        this.btn_buy.enabled = left !== 0;
    }

    private buy(row: Row<'store'>): void {
        if (!Logic.checkCondition(row.buyCondition)) return ncm.err(Logic.getDiscontentCondition(row.buyCondition));
        const limitNum = Math.max(0, gd.store.getLimitCount(row));
        uim.show(UIType.StoreBuyItemAlert, new UIData({ storeId: row.id, initNum: row.count || 1, limitNum }));
    }
}

/** Sells what those who hunt monsters need. */
export class ActivityLieshashangcheng extends skinned(ActivityPage, 'ActivityLieshashangchengSkin') {
    private money: OwnMoney | null = null;

    override myCreated(): void {
        super.myCreated();
        this.money = new OwnMoney(this);
        this.list.itemRenderer = ActivityLieshashangchengRender;
        this.addHelp(this.btn_help, HELP);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        StoreModel.ins().send2(this.storeType); // answered by `storeListArrived`
        this.updateInfo();
        gd.activity.firstOpenlieshashangcheng = false;
        gd.angler.updateAnglerChange();
        this.showTimeLeft(this.txt_time);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const rows = Object.values(cm.store).filter(
            ({ sellId, showCondition }) => sellId === this.storeType && Logic.checkCondition(showCondition),
        );
        this.list.items = rows;
        this.money?.show(rows.at(-1)?.moneyType ?? 0);
    }

    private get storeType(): number {
        return readNumbers(String(this.actMsg.param))[0] || StoreConst.Store_lieshashangcheng;
    }
}
