/*
 * Fills in what `CountHuntPage` leaves open for a hunt that shows no cycles but a promise of a
 * great prize, and a button named after the item it costs. The count is looked up by activity, so
 * several such hunts can run side by side.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { followLink } from '../../goals/followLink';
import { ActZhongYuanXunBaoRewardNewItem } from './ActZhongYuanXunBaoRewardNewItem';
import { CountHuntPage } from './CountHuntPage';

const WEAPONS = 103708;

/** A hunt that brings something great within a hundred times. */
export class ActivityZhongYuanXunBaoNew extends skinned(CountHuntPage, 'ActivityZhongYuanXunbaoNewSkin') {
    override myCreated(): void {
        super.myCreated();
        // Has to follow the base method, which sets the plain renderer on the same list.
        this.list_reward.itemRenderer = ActZhongYuanXunBaoRewardNewItem;
        this.addAutoEventListener(() => followLink(this.actMsg.link), this.btn_Item);
    }

    protected override get counted(): number {
        return gd.xunbao.teJieXunBaoCountDic[this.actMsg.id] ?? 0;
    }

    protected override showLack(): void {
        ncm.err(Lang.get('道具不足'));
    }

    protected override showMore(): void {
        const [cost] = readCost(this.costOf(1));
        const isOfWeapons = this.actMsg.showType === WEAPONS;
        // The number in the text is that of the prizes whose conditions the player meets now, so
        // it can change between draws.
        const some = Lang.get('100次内必出豪礼（以上{0}个物品随机一个）', this.prizes.length);
        this.txt_info.text = isOfWeapons ? Lang.get('100次内必出豪礼') : some;
        this.btn_Item.label = Lang.get('获取{0}', cm.item[cost?.id ?? 0]?.[ITEM.name] ?? '');
    }
}
