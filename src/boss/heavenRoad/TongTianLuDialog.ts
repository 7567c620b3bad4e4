/*
 * Lists road rewards in one of two modes, set by the openType it is opened with: floors from
 * milestones, or days from dailyGroups. Both become FloorReward rows for the list. It draws at
 * once from what gd holds, and again when the road changes.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { TongtianroadModel } from '#net/messages/groups/TongtianroadModel';
import { PopUpBase } from '#ui/PopUpBase';
import { dailyGroups, milestones } from './floors';
import type { FloorReward } from './TongTianLuRender';

const DAILY = 1;
const ROW = 65;

/** What floors bring once, or what they pay each day. */
export class TongTianLuDialog extends skinned(PopUpBase, 'ToangTianLuPop') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.tongtianroad);
        TongtianroadModel.ins().send1();
        this.updateList();
        if (!this.isDaily) return;
        // The first group that reaches yestConfigId is the player's own: with tops 100005 and
        // 100010, 100008 gives index 1 and scrolls to 65. No match gives -1, which stays at the
        // start.
        const own = dailyGroups().findIndex(({ top }) => top >= gd.tongtianroad.yestConfigId);
        this.scro.scrollTo({ y: ROW * Math.max(0, own) });
    }

    override update(id: number): void {
        if (id === Notif.heavenRoadChanged) this.redraw(this.updateList);
    }

    private get isDaily(): boolean {
        return (this.opd.data as { openType?: number } | undefined)?.openType === DAILY;
    }

    private updateList(): void {
        const { isDaily } = this;
        this.image_boss.visible = !isDaily;
        this.image_day.visible = isDaily;
        this.list_item.items = isDaily
            ? dailyGroups().map((group): FloorReward => ({ isDay: 1, ...group }))
            : milestones().map((cfg): FloorReward => ({ isDay: 0, cfg, top: cfg.id }));
    }
}
