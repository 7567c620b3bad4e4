import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GameEvent, GameEventCenter, type GameEventHandler } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '../ItemRendererBase';
import { limitOf, RISING } from '../purchases/offers';

const MOST = 999;
/** Kinds of limits that begin anew each day. */
const DAILY: readonly number[] = [1, RISING];

/** A row of a store: the item, how many, what they cost, and the button that buys them. */
export class ZWayGetOfBuyItemRender
    extends skinned(ItemRendererBase<Row<'store'>>, 'ZWayGetDialogSkin.list_buy')
    implements GameEventHandler
{
    storeId = 0;
    /** How many are bought at once. */
    buyNum = 1;

    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.onClickHandler());
        this.input_buy.onChange(() => this.onFocus());
        this.input_buy.onFocus(() => this.updateCostNum());
        GameEventCenter.Instance.addListener(GameEvent.storeLimit, this);
    }

    protected override destroy(): void {
        GameEventCenter.Instance.removeListener(GameEvent.storeLimit, this);
    }

    /** How many were bought today decides how many are left, and the price. */
    centerEventHandler(_id: number, { storeId }: { storeId: number }): void {
        if (storeId === this.storeId) this.updateCostNum();
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        if (this.storeId !== data.id) {
            this.storeId = data.id;
            this.buyNum = data.count || 1;
            this.askForLimit(data);
        }
        const cell = BoxUtil.getOne(data.itemId);
        this.item.data = cell;
        this.txt_name.text = cell?.config?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(cell?.config?.[ITEM.nameStyle] ?? 0);
        this.img_costIcon.source = CommonUtils.getMoneyIcon(data.moneyType);
        this.updateCostNum();
    }

    /** A row alone tells only of today, its store's list of all that was bought. */
    private askForLimit({ id, sellId, singleLimit }: Row<'store'>): void {
        const [kind] = readNumbers(singleLimit);
        if (kind && !DAILY.includes(kind) && !gd.store.storeInfoDic[id]) StoreModel.ins().send2(sellId);
        StoreModel.ins().send5(id); // answered by `storeLimit`
    }

    /** Takes what is typed; an empty field is left alone until the player has finished. */
    private onFocus(): void {
        this.buyNum = Number(this.input_buy.text) || 1;
        if (this.input_buy.text) this.updateCostNum();
    }

    /** How many are left for the player. */
    private get stock(): number {
        const left = this.data ? limitOf(this.data).left : 0;
        return left < 0 ? MOST : left;
    }

    private updateCostNum(): void {
        const isRising = readNumbers(this.data?.singleLimit ?? '')[0] === RISING; // the next one has another price
        this.buyNum = Math.max(1, Math.min(this.buyNum, isRising ? 1 : this.stock));
        this.input_buy.text = this.buyNum;
        this.txt_cost.text = this.cost;
        this.txt_cost.style = this.isAffordable ? TextStyle.plain : TextStyle.bad;
    }

    private get cost(): number {
        return this.data ? gd.store.getNextPrice(this.data) * this.buyNum : 0;
    }

    private get isAffordable(): boolean {
        return gd.bag.getCount(this.data?.moneyType ?? 0, true) >= this.cost;
    }

    private onClickHandler(): void {
        const { data } = this;
        if (!data) return;
        if (!this.stock) ncm.err(Lang.get('购买次数不足！'));
        else if (this.isAffordable) gd.store.commonBuy(data, this.buyNum);
        else ncm.err(`${cm.item[data.moneyType]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
    }
}
