import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { DuplicateModel } from '#net/messages/groups/DuplicateModel';
import { NpcDialogItem } from '#ui/npc/NpcDialogItem';
import { closeTalk, FunctionTalk } from './FunctionTalk';

type Entry = Row<'duplicate'> | Row<'mapPlay'>;

const LINK = 57;
/** Two stand beside each other. */
const HALF = 194;

/** An instance, or a map that many enter; grey while the player may not. */
class EntryLine extends NpcDialogItem<Entry> {
    override createChildren(): void {
        super.createChildren();
        this.width = HALF;
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const name = 'showName' in data ? data.showName || data.tips : (cm.map[data.id]?.name ?? '');
        this.txt1.runs = Html.getHTML(name, getCol(LINK), true);
        this.filters = Logic.checkCondition(data.condition) ? null : [FilterUtil.FILTER_GRAY];
    }

    override touchevt(): void {
        const { data } = this;
        if (!data || !Logic.checkCondition(data.condition, true)) return;
        if ('showName' in data) DuplicateModel.ins().send2(data.id);
        else gd.inst.sendReqEnterArpgMapMessaged(data.id);
        closeTalk();
    }
}

/** The talk before instances: their list, and two further texts of the NPC (`button` has their labels). */
export class NpcDuplicateDialog1 extends skinned(FunctionTalk, 'NpcDuplicateDialog1Skin') {
    /** Whether the list shows, or one of the texts. */
    checkbol = true;
    /** Whether the NPC has instances. */
    showbg1 = false;

    protected override myCreated(): void {
        super.myCreated();
        this.list0.itemRenderer = EntryLine;
        this.addAutoEventListener(() => (this.checkbol ? closeTalk() : this.checkvisible(true)), this.gro_close);
        this.addAutoEventListener(() => this.tell(1), this.gro_btn1);
        this.addAutoEventListener(() => this.tell(2), this.gro_btn2);
    }

    protected override refresh(npc: Row<'npc'>): void {
        this.bindSubject(gd.bag);
        this.showbg1 = npc.duplicateId !== '';
        const [first = '', second = ''] = String(npc.button).split('&');
        this.txt_btn1.runs = Html.getHTML(first, getCol(LINK), true);
        this.txt_btn2.runs = Html.getHTML(second, getCol(LINK), true);
        this.gro_btn1.visible = first !== '';
        this.gro_btn2.visible = second !== '';
        this.showEntries();
        this.checkvisible(true);
    }

    override update(id: number): void {
        if (id === Notif.instanceEntryRefresh) this.checkvisible(true);
        else if (id === Notif.bagChanged) this.showEntries();
    }

    override clear(): void {
        super.clear();
        if (this.isCreated) this.list0.items = [];
    }

    checkvisible(onList: boolean): void {
        this.checkbol = onList;
        this.txt_close.runs = Html.getHTML(Lang.get(onList ? '退出' : '返回'), getCol(LINK), true);
        this.bg1.visible = this.showbg1 && onList;
        this.list0.visible = onList;
        if (onList && this.data) this.present(this.data, this.data.depiction.split('&')[0] ?? '');
    }

    /** One of the further texts. */
    private tell(text: number): void {
        if (!this.data) return;
        this.checkvisible(false);
        this.present(this.data, this.data.depiction.split('&')[text] ?? '');
    }

    private showEntries(): void {
        const ids = this.showbg1 ? (this.data?.duplicateId ?? '').split('#') : [];
        this.list0.items = ids.flatMap((id): Entry[] => {
            const entry = cm.duplicate[id] ?? cm.mapPlay[id];
            return entry ? [entry] : [];
        });
    }
}
