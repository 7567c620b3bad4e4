import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PrivilegeModel } from '#net/messages/groups/PrivilegeModel';
import { UIBase } from '#ui/UIBase';
import { isActive, MengZhuLingRender } from './MengZhuLingRender';

const STEP = 290;
const GLIDE = 300;

/** The perks, a card each; those that the player owns come last. */
export class MengZhuLing extends skinned(UIBase, 'MengZhuLingSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_vip.itemRenderer = MengZhuLingRender;
        this.addAutoEventListener(() => this.setScrollH(-STEP), this.btn_l);
        this.addAutoEventListener(() => this.setScrollH(STEP), this.btn_r);
        this.hold(this.scro.onScroll(() => this.updateArrow()));
        this.hold(this.scro.onLayout(() => this.updateArrow()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge, gd.privilege, gd.bag);
        PrivilegeModel.ins().send1();
        this.updateView();
    }

    override update(id: number): void {
        if (id === Notif.privilegesChanged || id === Notif.dailyRechargeChanged || id === Notif.bagChanged)
            this.redraw(this.updateView);
    }

    private updateView(): void {
        this.txt_recharge.text = Lang.get('当前充值金额：{0}', gd.recharge.allChargeState);
        this.list_vip.items = this.sotrs();
    }

    private sotrs() {
        const rows = Object.values(cm.mengzhuling);
        return [...rows.filter(({ id }) => !isActive(id)), ...rows.filter(({ id }) => isActive(id))];
    }

    private setScrollH(by: number): void {
        const { scro } = this;
        scro.scrollTo({ x: Math.min(scro.endX, Math.max(0, scro.scrollX + by)) }, GLIDE);
    }

    private updateArrow(): void {
        this.btn_l.visible = this.scro.scrollX > 0;
        this.btn_r.visible = this.scro.scrollX < this.scro.endX;
    }
}
