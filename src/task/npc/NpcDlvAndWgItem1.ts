import { cm } from '#core/cm';
import { Html } from '#core/Html';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import type { WayGet } from './teleports';

/** A way to an item, or a further topic of the NPC. What a tap does is up to the talk. */
export class NpcDlvAndWgItem1 extends NpcDialogItem<WayGet> {
    protected override toInitDataBase(): void {
        const [way = 0, label = ''] = this.data ?? [];
        this.txt1.runs = Html.getHTML(way ? (cm.wayGeter[way]?.name ?? '') : label, Html.New126, true);
    }
}
