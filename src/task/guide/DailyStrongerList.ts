import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { DailyStrongerRender } from './DailyStrongerRender';

/** The recommendations of one kind. */
export class DailyStrongerList extends skinned(UIBase, 'DailyStrongerListSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_stronger.itemRenderer = DailyStrongerRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.list();
    }

    override update(id: number): void {
        if (id === Notif.levelChanged) this.redraw(this.list);
    }

    private list(): void {
        this.list_stronger.items = Object.values(cm.stronger).filter(
            ({ type, condition }) => type === this.opd.data && Logic.checkCondition(condition),
        );
    }
}
