import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';

type Perk = Row<'zhigouCfg'>;

const boughtOf = ({ id }: Perk): number => gd.player.rechargeInfo[id] ?? 0;

/** A perk, and what it costs. */
export class mojietequancell extends skinned(ItemRendererBase<Perk>, 'MjTequanCellSkin') {
    protected override toInitUIInfo(): void {
        this.btn_get.onTap(() => this.data && Logic.toPay(this.data.id));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, name, count, showitem } = this.data;
        const bought = boughtOf(this.data);
        const isSold = bought > 0 && bought >= count;
        this.txt_title.text = name;
        this.list.items = BoxUtil.getItemOrBox(showitem);
        this.btn_get.label = `${cm.recharge[id]?.rmb ?? 0}${Lang.get('元')}`;
        this.btn_get.visible = !isSold;
        this.img_yqm.visible = isSold;
    }
}

/** The perks of one group; those that were bought more often come later. */
export class mojinTequan extends skinned(UIBase, 'MoJinTequanSkin') {
    cfgType = 1;

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = mojietequancell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.reflist();
    }

    override update(id: number): void {
        if (id === Notif.productCountsChanged) this.redraw(this.reflist);
    }

    private reflist(): void {
        const perks = Object.values(cm.zhigouCfg)
            .filter(({ type, condition2 }) => type === this.cfgType && Logic.checkCondition(condition2))
            .sort((a, b) => boughtOf(a) - boughtOf(b) || a.index - b.index);
        this.list.items = perks;
        this.grp_none.visible = !perks.length;
    }
}
