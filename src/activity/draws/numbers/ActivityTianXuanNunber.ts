/*
 * Lists the numbers the player holds in rising order, with the winning ones first on the evening
 * of a win. The page and its renderer both read the winners from `gd.activity.tianXuanInfo`, so
 * one notification, `luckyNumbersChanged`, is enough to redraw order and marks. A player without
 * numbers gets a button that leads back to the sale.
 */
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';

/** The evening on which the winners come first, in minutes. */
const [DRAWN, OVER] = [1200, 1440];
/** Which prize each winning number has won. */
const RANKS = [1, 2, 2, 3, 3, 3];

const winners = () => gd.activity.tianXuanInfo?.bigRewardNums ?? [];

class ActivityTianXuanNunberRender extends skinned(ItemRendererBase<number>, 'ActivityTianXuanNunberRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_num.text = this.data ?? '';
        // A winner's place in the list decides the prize: place 0 is rank 1, place 2 rank 2, place
        // 4 rank 3. A number that has not won gives -1, finds no rank and hides the icon.
        const rank = RANKS[winners().findIndex(winner => winner?.num === this.data)];
        this.img_reward_icon.visible = rank !== undefined;
        if (rank) this.img_reward_icon.source = `bg_tx_my_ranking_${rank}`;
    }
}

/** The numbers that the player holds. */
export class ActivityTianXuanNunber extends skinned(UIBase, 'ActivityTianXuanNunberSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = ActivityTianXuanNunberRender;
        this.addAutoEventListener(this.goBuy, this.btn_buy);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity);
        this.showNumbers();
    }

    override update(id: number): void {
        if (id === Notif.luckyNumbersChanged) this.redraw(this.showNumbers);
    }

    private showNumbers(): void {
        // Sorts a copy, as `sort` would otherwise reorder the shared list in place.
        const own = [...(gd.activity.tianXuanInfo?.selfNums ?? [])].sort((a, b) => a - b);
        const hasWon =
            DateUtil.judgeBetweenTwoTimes(DRAWN, OVER) && winners().some(winner => winner?.name === gd.player.roleName);
        const isWinner = (num: number): boolean => winners().some(winner => winner?.num === num);
        // With 3, 8 and 15 held and 8 drawn, a winner sees 8, 3, 15; both parts keep their rising
        // order.
        this.list_render.items = hasWon ? [...own.filter(isWinner), ...own.filter(num => !isWinner(num))] : own;
        this.grp_tobuy.visible = own.length === 0;
    }

    private goBuy(): void {
        // Set by the sale page in its `refr`; without it the window closes and no link is
        // followed.
        const { group, id } = gd.activity.tianXuanActCfg ?? {};
        uim.hide(UIType.ActivityTianXuanZhiRenPop);
        if (id) Logic.checkLinkOpen2(`1#${UIType.ActivityPop}#${group}#${id}`);
    }
}
