import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { VipModel } from '#net/messages/groups/VipModel';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import { closeTalk } from './FunctionTalk';

const LABELS = ['告辞', '洗清罪恶', '查看罪恶'];
const CLEAN = 1;

export class NpcCleanRedNameItem extends NpcDialogItem<{ index: number }> {
    protected override toInitDataBase(): void {
        this.txt1.runs = Html.getHTML(Lang.get(LABELS[this.data?.index ?? 0] ?? ''), Html.New126, true);
    }

    override touchevt(): void {
        const { index = 0 } = this.data ?? {};
        if (!index) closeTalk();
        else if (index === CLEAN && gd.player.punishmentNum <= 0) ncm.err(Lang.get('罪恶值为0!'));
        else VipModel.ins().send69(index);
    }
}
