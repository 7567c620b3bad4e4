/*
 * Shows the player's own score against the next personal reward and lets it be claimed once the
 * score suffices. `showReward` picks the row and keeps it in `curCfg`, which the claim listener
 * reads at the click, so the listener need not change with the reward. It runs from `refr` and
 * again on `occupationStateChanged`.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { CrossunionoccupyModel } from '#net/messages/groups/CrossunionoccupyModel';
import { filters } from '#platform/filters';
import { UIBase } from '#ui/UIBase';

/** Rewards for what one player has reached; the first of them is known by its row. */
const [PERSONAL, FIRST] = [2, 500];

/** Follows the player's own score in the guilds' fight for land, and what it brings next. */
export abstract class OccupationReward extends skinned(UIBase, 'H5HomeDuoQiSkin2') {
    /** The reward that is shown. */
    curCfg: Row<'kuafuduoqiJiangli'> | null = null;

    override myCreated(): void {
        super.myCreated();
        this.txt_get.runs = [{ text: Lang.get('可领取'), underline: true }];
        this.addAutoEventListener(() => this.curCfg && CrossunionoccupyModel.ins().send1(this.curCfg.id), this.txt_get);
        this.addAutoEventListener(() => uim.showOrHide(UIType.DuoQiJuDianDialog), this.img_judian);
        this.addAutoEventListener(() => uim.showOrHide(UIType.DuoQiYuLanPop), this.img_yulan);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.crossunionoccupy);
        this.showReward();
    }

    override update(id: number): void {
        if (id === Notif.occupationStateChanged) this.redraw(this.showReward);
    }

    private showReward(): void {
        const info = gd.crossunionoccupy.crossunionoccupyInfo;
        // Until the info is there the panel stays as it is.
        if (!info) return;
        const rows = cm.kuafuduoqiJiangli[PERSONAL] ?? {};
        const ordered = Object.values(rows);
        const taken = info.hasReward ?? [];
        // With nothing taken yet, row 500 goes first wherever it stands, and the first row stands
        // in if it is missing. Afterwards it is the first row not yet taken, in table order.
        const next = taken.length ? ordered.find(({ id }) => !taken.includes(id)) : (rows[FIRST] ?? ordered[0]);
        // Once all are taken the last reward stays on show, but `next` is undefined and so it
        // cannot be claimed.
        this.curCfg = next ?? ordered.at(-1) ?? null;
        const { id = 0, giftid = '' } = this.curCfg ?? {};
        // The row's id doubles as the score it asks for: at row 500 a score of 620 shows 620/500
        // and can be claimed, while 300 leaves the link gray and deaf to touches.
        const canTake = next !== undefined && info.selfScore >= id;
        this.txt_get.touchEnabled = canTake;
        this.txt_get.filters = canTake ? null : [filters.gray];
        this.list_item.items = BoxUtil.getItemOrBox(giftid);
        this.txt_jifen.text = `${info.selfScore}/${id}`;
    }
}
