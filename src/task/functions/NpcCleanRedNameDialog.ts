import { ListTalk } from './ListTalk';
import { NpcCleanRedNameItem } from './NpcCleanRedNameItem';

/** The talk with somebody who takes the guilt from those who have slain others. */
export class NpcCleanRedNameDialog extends ListTalk {
    protected override readonly renderer = NpcCleanRedNameItem;

    protected override myCreated(): void {
        super.myCreated();
        this.btn_leave.visible = false; // the last line says it
    }

    protected override offersOf(): { index: number }[] {
        return [1, 2, 0].map(index => ({ index }));
    }
}
