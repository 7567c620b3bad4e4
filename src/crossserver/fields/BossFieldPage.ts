import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, TASK_NEWS } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { MapModel } from '#net/messages/groups/MapModel';
import { travelFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { FieldBossCard } from './FieldBossCard';
import type { FieldBoss } from './fieldBosses';

const HAS_GUILD_TASKS = 43000;
const NEWS: readonly number[] = [...TASK_NEWS, Notif.mapBossesArrived];

/** A battlefield with bosses. `data`: its row of `kuafuzhanchang`. */
export abstract class BossFieldPage extends skinned(UIBase, 'BossFieldSkin') {
    /** The tab of the guild's tasks that its button opens; nothing: the page has no such button. */
    protected readonly taskTab: number | undefined = undefined;

    protected get row(): Row<'kuafuzhanchang'> | undefined {
        return cm.kuafuzhanchang[Number(this.opd.data ?? 0)];
    }

    /** Which bosses there are now. */
    protected abstract bosses(row: Row<'kuafuzhanchang'>): FieldBoss[];

    protected hasTaskReward(): boolean {
        return gd.task.getUnionTaskRed() || gd.task.getXingGuanTaskRed();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_boss.itemRenderer = FieldBossCard;
        this.addAutoEventListener(() => this.row && travelFrom(this, this.row.deliverid), this.btn_go);
        this.addAutoEventListener(() => {
            if (gd.union.haveUnion) uim.showOrHide(UIType.UnionTaskPop, new UIData(undefined, this.taskTab));
            else ncm.err(Lang.get('您还未加入行会'));
        }, this.btn_task);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst, gd.task);
        this.head_face.title = this.row?.namebtn ?? '';
        for (const map of new Set(this.maps)) MapModel.ins().send79(map);
        this.showBosses();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showBosses);
    }

    protected get maps(): readonly number[] {
        return readNumbers(String(this.row?.mapid ?? ''));
    }

    private showBosses(): void {
        const { row } = this;
        if (!row) return;
        this.list_boss.items = this.bosses(row);
        this.txt_tips.runs = Html.toEle(row.tips);
        this.btn_task.visible = this.taskTab !== undefined && Logic.checkCondition(globalText(HAS_GUILD_TASKS));
        this.updateHint(this.btn_task, this.btn_task.visible && this.hasTaskReward());
    }
}

/** The hour of the day on the server's clock. */
export const hourNow = (now: number): number => new Date(now).getHours();
