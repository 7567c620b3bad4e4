/*
 * Draws luck as a bar towards its target, together with the prizes, one chosen treasure and a log
 * of finds. Opening the page sends a request and draws the log already held; news of the log later
 * redraws that part alone. The counts come by way of MapHuntPage, which calls showForTreasures
 * when they change.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { ActivityXunBaoNewRender } from './ActivityXunBaoNewRender';
import { logRender } from './logRender';
import { MapHuntPage } from './MapHuntPage';

/** A hunt on a map with a prize that is certain once luck is full. */
export class ActivityXunBaoNew extends skinned(MapHuntPage, 'ActivityXunBaoNewSkin') {
    private readonly certain = new BagEquipRender();

    override myCreated(): void {
        super.myCreated();
        this.list_reward.itemRenderer = ActivityXunBaoNewRender;
        this.list_log.itemRenderer = logRender;
        this.itemGroup.addChild(Object.assign(this.certain, { x: 5 }));
    }

    override refr(): void {
        super.refr();
        HuntModel.ins().send18(this.actMsg.id);
        // A prize without a treasure row drops out here. The result is a new array, so sorting it
        // below doesn't disturb the table.
        const treasures = this.prizes.flatMap(({ fortreasureId }) => cm.fortreasures[fortreasureId] ?? []);
        const best = treasures.sort((a, b) => b.num - a.num)[0];
        const grid = best ? GridFactory.createItemGridVo(best.boxid, null, 1) : null;
        // Without any treasure, grid is null and the slot gets null rather than a frame with
        // nothing to show.
        this.certain.data = grid && Object.assign(grid, { iconBg: 'common_grid_1' });
        this.showLog();
    }

    override update(id: number): void {
        super.update(id);
        if (id === Notif.mapHuntLogChanged) this.redraw(this.showLog);
    }

    protected override showForTreasures(): void {
        const { summary, target = 0 } = this;
        this.list_reward.items = this.prizes.map(prize => ({ ...prize }));
        this.xunbaocount.text = '';
        this.txt_info.text = `${Lang.get('幸运值: ')}${summary}/${target}`;
        // Luck of 50 with a target of 100 gives 0.5, and 150 stops at 1. No target gives 0, which
        // avoids a division by zero.
        this.bargp.scaleX = target ? Math.min(1, summary / target) : 0;
    }

    private showLog(): void {
        this.list_log.items = gd.xunbao.records;
        this.txt_none.visible = !gd.xunbao.records.length;
    }
}
