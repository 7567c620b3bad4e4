/*
 * A game master's tool that takes one text and uses it twice: as a list of teleport ids, shown as
 * an npc dialog would show them, and as marked-up text whose links can be tapped. Opening it hides
 * the general master window. Both results change only on submitting, and clearing empties just the
 * input.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { classNamed } from '#ui/classes';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import { showItemTip } from '#ui/tips/itemTips';
import { MasterTool } from './MasterTool';

const ITEM_LINK = 'item_tips';

/** Shows teleports as townsfolk do, and tries links in texts. */
export class GmNpcPop extends skinned(MasterTool, 'GmNpcPopSkin') {
    override myCreated(): void {
        super.myCreated();
        uim.hide(UIType.GmPop);
        // Prefers the renderer registered under this name and falls back to the plain dialog item.
        this.list_deliver.itemRenderer = classNamed('NpcCommonRender', NpcDialogItem) ?? NpcDialogItem;
        this.addAutoEventListener(this.submit, this.btn_submit);
        this.addAutoEventListener(() => {
            this.textInput.text = '';
        }, this.btn_clear);
        this.hold(this.txt_desc.onLink((link, { x, y }) => this.openLink(link, x, y)));
    }

    private submit(): void {
        const { text } = this.textInput;
        if (!text) return;
        // Ids are parted by #. An unknown id, or one whose show condition fails, is left out
        // without a message, so 1#x#2 shows at most two entries.
        this.list_deliver.items = text.split('#').flatMap(id => {
            const row = cm.deliver[id];
            return row && Logic.checkCondition(row.showCondition) ? [row] : [];
        });
        this.txt_desc.runs = Html.toEle(text);
    }

    private openLink(link: string, x: number, y: number): void {
        const [first, kind, id] = link.split('#');
        // A link has three parts, such as 1#item_tips#3003, which shows the tip of item 3003 where
        // it was tapped. Links of another kind, or with an empty first or third part, do nothing.
        if (first && kind === ITEM_LINK && id) showItemTip(GridFactory.createItemGridVo(Number(id), null, 1), x, y, 10);
    }
}
