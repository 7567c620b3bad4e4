import { Html } from '#core/Html';
import { getCol } from '#core/text/getCol';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';

const LINK = 194;

/** A button of words; its talk decides what it does. */
export class NpcTrainRoomRender extends NpcDialogItem<string> {
    override createChildren(): void {
        super.createChildren();
        Object.assign(this, { width: 194, height: 46 });
    }

    protected override toInitDataBase(): void {
        this.txt1.runs = Html.getHTML(this.data ?? '', getCol(LINK), true);
    }
}
