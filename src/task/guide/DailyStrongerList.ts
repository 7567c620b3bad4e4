import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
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
        this.list_stronger.items = Object.values(cm.stronger).filter(
            ({ type, condition }) => type === this.opd.data && Logic.checkCondition(condition),
        );
    }
}
