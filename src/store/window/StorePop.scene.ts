import { cm } from '#core/cm';
import type { StoreBuyRecord } from '#core/contracts/messages';
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { StoreRadio } from './StorePop';

/** What the server sends of a store; `bought`: row -> how many today and ever. */
export function list(storeClassId: number, bought: Readonly<Record<number, number>> = {}): void {
    const storeInfo = Object.values(cm.store).flatMap(({ id, sellId }): StoreBuyRecord[] => {
        if (sellId !== storeClassId) return [];
        const count = bought[id] ?? 0;
        const [dayBuyNum, weekBuyNum, lifeBuyNum, serverMonthNum] = [count, count, count, count];
        const other = { serverDayBuyNum: 0, serverLifeBuyNum: 0, buyState: 0, isDiscount: 0 };
        return [{ storeId: id, dayBuyNum, weekBuyNum, lifeBuyNum, serverMonthNum, ...other }];
    });
    receive(16003, { state: 0, nextFreshTime: 0, storeClassId, storeInfo });
}

const open =
    (tab: number, store: number, coins: Record<number, number>, bought?: Record<number, number>): SceneState =>
    () => {
        becomeSmith(coins);
        gd.player.level = 9;
        uim.show(UIType.StorePop, new UIData(null, tab));
        list(store, bought);
    };

const purse = { 1: 12_000, 2: 60, 20: 150 };

export default windowScene('StorePop', {
    ingots: open(StoreRadio.sc, StoreConst.Store_Prop, purse, { 102: 1, 105: 2, 106: 1, 108: 1 }),
    talismans: open(StoreRadio.bs, StoreConst.Store_Gem, purse),
    wishes: open(StoreRadio.xuyuan, StoreConst.Store_XuYuan, purse),
    materials() {
        becomeSmith({});
        gd.bag.itemCount[3022812] = 4;
        uim.show(UIType.StoreCailiaoPop);
        list(StoreConst.Store_Limit);
    },
    'for fate stones'() {
        becomeSmith(purse);
        uim.show(UIType.MingGeStoreLog);
        list(StoreConst.MingGe_ShangDian);
    },
    'before the list comes': () => void uim.show(UIType.StorePop),
});
