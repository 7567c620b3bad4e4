/*
 * Holds what the pearl pages share: the row of milestones, the reward preview, and the ways to the
 * hunt, the reward window and the store. A subclass supplies the cell class, the countdown and the
 * store to open. `refr` draws at once with the counts at hand and requests new ones, whose arrival
 * redraws the pearls through `update`.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { ActivityPage } from '../../ActivityPage';
import { enterHunt } from '../../hunts/enterHunt';
import { lookAtHunt } from '../../hunts/lookAtHunt';
import { shownRewards } from '../shownRewards';
import type { Pearl, PearlCell } from './ActivityLongZhuCell';

interface Parts {
    txt_time: Label;
    list_pearls: List;
    list_reward: List;
    btn_go: Button;
    btn_help: Button;
    btn_reward: Button;
    btn_store: Button;
}

const SLOT = 'common_grid_gray';

/** Milestones of a hunt as pearls; the hunt itself takes place on a map. */
export abstract class PearlPage extends needs<Parts>()(ActivityPage) {
    /**
     * Read in `myCreated` and not in a constructor, because a subclass sets its fields only after
     * the base constructor has finished.
     */
    protected abstract readonly cell: new () => PearlCell;

    override myCreated(): void {
        super.myCreated();
        this.list_pearls.itemRenderer = this.cell;
        this.addAutoEventListener(this.go, this.btn_go);
        this.addAutoEventListener(
            () => uim.show(UIType.ActLongZhuReward, new UIData({ id: this.actMsg.id })),
            this.btn_reward,
        );
        this.addAutoEventListener(this.openStore, this.btn_store);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao);
        lookAtHunt(this, this.actMsg);
        HuntModel.ins().send33(this.actMsg.id); // answered by `pearlCountsChanged`
        this.showPearls();
        // Rewards for which no grid can be made are left out; the others get the grey slot as
        // background.
        this.list_reward.items = shownRewards(this.actMsg.id).flatMap(({ itemId }) => {
            const grid = BoxUtil.getOne(itemId);
            return grid ? Object.assign(grid, { iconBg: SLOT }) : [];
        });
        this.showTime();
    }

    override update(id: number): void {
        if (id !== Notif.pearlRewardsChanged && id !== Notif.pearlCountsChanged) return;
        this.redraw(this.showPearls);
        // The same news can make a reward claimable or taken, so the red dots are told to follow.
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    protected abstract showTime(): void;
    protected abstract openStore(): void;

    private showPearls(): void {
        const { actMsg: actData } = this;
        // Pairs each milestone with the activity, as the cell needs both; an activity without
        // milestones gives an empty list.
        this.list_pearls.items = (cm.activityLongZhu[actData.id] ?? []).map((cfg): Pearl => ({ cfg, actData }));
    }

    private go(): void {
        // The second number of the link is the place to enter: 5 and 12 lead to 12, and a link
        // with fewer numbers gives 0.
        const [, place = 0] = readNumbers(String(this.actMsg.link));
        enterHunt(this.actMsg, place);
    }
}
