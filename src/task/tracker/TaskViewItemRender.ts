import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import type { TextRun } from '#platform/text/TextRun';

/** One thing that is left to do for a task. */
export class TaskViewItemRender extends skinned(ItemRenderer<readonly TextRun[]>, 'MobileTaskViewItemSkin.event_list') {
    protected override dataChanged(): void {
        this.txt_line.runs = this.data;
    }
}
