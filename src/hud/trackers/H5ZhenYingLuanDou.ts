/*
 * Adds a line with the player's own counts of felled players and guards to the shared camp melee
 * panel, and hides its group of rankings. Each override calls the base class first, so the common
 * drawing and notices keep working, and `meleeCountersChanged` additionally redraws the own line.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { CampMelee } from './CampMelee';

/** What the melee of the camps is about, and whom the player has felled there today. */
export class H5ZhenYingLuanDou extends CampMelee {
    protected readonly text = 2823;

    override myCreated(): void {
        super.myCreated();
        this.grp_ranks.visible = false;
    }

    override refr(): void {
        super.refr();
        this.showOwn();
    }

    override update(id: number): void {
        super.update(id);
        if (id === Notif.meleeCountersChanged) this.redraw(this.showOwn);
    }

    private showOwn(): void {
        const { taskKillMonster: monsters = 0, taskKillPlayer: players = 0 } = gd.zhenYingLuanDou.warInfo ?? {};
        this.label_own.text = `${Lang.get('击败玩家')} ${players}　${Lang.get('守军')} ${monsters}`;
    }
}
