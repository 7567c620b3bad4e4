/*
 * Shows the eggs of one activity, the hammers left, the payment that earns the next hammer and the
 * prizes. `refr` requests the state and draws what is already known; the answer lands in
 * `gd.activity.zjdData` and its notice runs `showEggs` again. The blow itself is handled by the
 * egg's own renderer, which gets its activity, row and place from here.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../ActivityPage';
import { ActivityZaJinDanRender, type GoldenEgg } from './ActivityZaJinDanRender';
import { ActivityZaJinDanRewardRender } from './ActivityZaJinDanRewardRender';

/** What is paid earns golden hammers, each of which breaks an egg. */
export class ActivityZaJinDan extends skinned(ActivityPage, 'ActivityZaJinDanSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_egg.itemRenderer = ActivityZaJinDanRender;
        this.list_reward.itemRenderer = ActivityZaJinDanRewardRender;
        this.addAutoEventListener(() => Logic.openPay(), this.txt_desc);
    }

    override refr(): void {
        super.refr();
        ActivityModel.ins().send245(this.actMsg.id); // answered by `goldenEggChanged`
        this.showPictures({ title: this.img_title, bg: this.img_bg });
        this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' });
        this.showEggs();
    }

    override update(id: number): void {
        if (id === Notif.goldenEggChanged) this.redraw(this.showEggs);
    }

    private get eggs(): In<4247> | undefined {
        return gd.activity.zjdData[this.actMsg.id];
    }

    private showEggs(): void {
        const { eggs } = this;
        if (!eggs) return;
        const { count, rechargeCount, zaJinDanRewardBean: broken } = eggs;
        // The first sum above what was paid, so the sums must ascend. With 100, 300 and 500, a
        // payment of 120 finds 300 and 180 are missing; exactly 100 also finds 300.
        const next = readNumbers(String(this.actMsg.param)).find(sum => sum > rechargeCount);
        const missing = Math.floor((next ?? 0) - rechargeCount);
        const text = next
            ? `<u>${Lang.get('再充值{0}元，可获得一个金锤', missing)}</u>`
            : Lang.get('您已经获得全部金锤！');
        this.txt_desc.runs = Html.toEle(text);
        this.txt_zjd.runs = Html.toEle(Html.str(count, getCol(count > 0 ? TextStyle.good : TextStyle.bad)));
        const { id: activityId } = this.actMsg;
        const rows = cm.zajindan[activityId] ?? [];
        // The row goes by how many eggs are broken, not by which one is hit: after two blows,
        // every egg carries the id of `rows[2]`. When none is left it is 0.
        const row = rows[broken.length]?.id ?? 0;
        this.list_egg.items = rows.map((_, place): GoldenEgg => ({ activityId, row, place }));
        const won = broken.flatMap(egg => egg?.reward[0] ?? []);
        this.list_reward.items = readCost(rows[0]?.rewardShow ?? '').map(prize => ({
            entry: `${prize.id}#${prize.count}`,
            isWon: won.some(({ itemId, itemCount }) => itemId === prize.id && itemCount === prize.count),
        }));
    }
}
