import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';

const SHOWN = 4000;
/** Below the middle, where it covers neither the player nor his state. */
const LOW = 142;

/** How many somebody has felled in a row, for a moment. `data`: the server's record. */
export class SkillCountCtrl extends skinned(UIBase, 'SkillCountCtrlSkin') {
    private stopWaiting = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        this.showCount(this.opd.data as In<21005> | In<79015>);
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.skillCountChanged) this.showCount(data as In<21005> | In<79015>);
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { x: Math.round((width - this.width) / 2), y: Math.round(height / 2) + LOW });
    }

    private showCount(record: In<21005> | In<79015>): void {
        const { killCount, name } = typeof record === 'number' ? { killCount: record, name: '' } : record;
        this.txt_count.text = Lang.get('{0}连斩', killCount);
        this.txt_name.text = name || gd.player.roleName;
        this.stopWaiting();
        this.stopWaiting = this.later(SHOWN, () => this.closeUI());
    }
}
