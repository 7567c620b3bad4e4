import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { UIBase } from '#ui/UIBase';
import { FirstDropCell } from './FirstDropCell';

/** The activity that rewards what each player finds for the first time. */
const OWN_DROPS = 455;
const RULES = 2723;
const DropState = { open: 0, ready: 1, taken: 2 } as const;
/** What can be taken comes first, what was taken last. */
const ORDER = [DropState.ready, DropState.open, DropState.taken];

interface Drop {
    cfg: Row<'huishouQuanFu'>;
    state: number;
}

/** A piece, and whether its reward waits. */
export class ZanZhuGeRenShouBaoRender extends skinned(FirstDropCell<Drop>, 'ZanZhuGeRenShouBaoRenderSkin') {
    protected override toInitUIInfo(): void {
        super.toInitUIInfo();
        this.btn_get.onTap(() => {
            const { entry } = this;
            if (entry?.state === DropState.ready) ActivityModel.ins().send193(OWN_DROPS, entry.cfg.id);
        });
    }

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        const state = this.entry?.state;
        this.img_weiBaoChu.visible = state === DropState.open;
        this.btn_get.visible = state === DropState.ready;
        this.img_yiLingQu.visible = state === DropState.taken;
        this.updateHint(this.btn_get, state === DropState.ready);
    }
}

/** What the player has found for the first time, and what that brings. */
export class ZanZhuGeRenShouBao extends skinned(UIBase, 'ZanZhuGeRenShouBaoSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ZanZhuGeRenShouBaoRender;
        this.addAutoEventListener(() => ActivityModel.ins().send194(OWN_DROPS), this.btn_getAll);
        this.addAutoEventListener(() => this.closeUI(), this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zanZhu);
        this.label_tips.runs = Html.toEle(Lang.getId(RULES));
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.personalFirstDropsChanged) this.redraw(this.fill);
    }

    private fill(): void {
        const drops = Object.values(cm.huishouQuanFu)
            .filter(({ activityId, condition }) => activityId === OWN_DROPS && Logic.checkCondition(condition))
            .map((cfg): Drop => ({ cfg, state: gd.zanZhu.getGeRenShouBaoState(OWN_DROPS, cfg.id) }));
        this.list_item.items = ORDER.flatMap(state => drops.filter(drop => drop.state === state));
        this.updateHint(
            this.btn_getAll,
            drops.some(({ state }) => state === DropState.ready),
        );
    }
}
