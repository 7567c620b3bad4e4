/*
 * Shows a manual entry of text and marks it as read on refresh. Text with item tokens is laid out
 * as rows of words and slots in grp_txt; other text goes into one label as rich text.
 */
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { onLink } from '#ui/links/onLink';
import { UIBase } from '#ui/UIBase';
import { markRead } from './manual';
import { hasItems, layOut } from './textWithItems';

/** An entry of words, with items between them. */
export class GuideTextPage extends skinned(UIBase, 'GuideTextPageSkin') {
    override myCreated(): void {
        super.myCreated();
        this.txt_desc.onLink((link, place) => onLink(link, place));
    }

    override refr(): void {
        super.refr();
        const entry = this.opd.data as Row<'zn'>;
        markRead(entry);
        // The label's width also limits the rows, so both forms fill the same breadth.
        if (hasItems(entry.text))
            layOut(this.grp_txt, entry.text, { gap: entry.range, top: 5, width: this.txt_desc.width });
        else this.txt_desc.runs = Html.toEle(entry.text);
    }
}
