import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ShengjieModel } from '#net/messages/groups/ShengjieModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { careerOrFirst } from '#ui/tips/careerPart';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { ShiZhuangStarItem } from './ShiZhuangStarItem';

const GAINS = 50;
/** Without hair, clothes would hang on a bald head. */
const HEAD = 3;

/** Raises fashion or the shield, star by star. */
export abstract class LookRankPage extends skinned(UIBase, 'ShiZhuangDunPaiUpSkin') {
    /** Which of them: their number in the table. */
    protected abstract readonly type: number;
    protected readonly scale: number = 1.44;
    private figure: UIPlayerAnimation | null = null;

    private get row(): Row<'shengjie'> | undefined {
        return cm.shengjie[gd.shizhuangdunpaiup.curInfoDic[this.type] ?? 0];
    }

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        this.list_star.itemRenderer = ShiZhuangStarItem;
        this.addAutoEventListener(this.upgrade, this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shizhuangdunpaiup, gd.bag);
        gd.shizhuangdunpaiup.initCfg();
        this.showRank();
        ShengjieModel.ins().send2();
    }

    override update(id: number): void {
        if (id === Notif.lookRankChanged) this.redraw(this.showRank);
        else if (id === Notif.bagChanged) this.redraw(this.showCost);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showRank(): void {
        const { row } = this;
        if (!row) return;
        const next = cm.shengjie[row.nextId];
        const { career, sex } = gd.player;
        const own = (text: string | undefined) =>
            Html.toEle(attributesIn(careerOrFirst(text ?? '', '&', career), GAINS));
        this.txt_name.text = Lang.get('{0}{1}阶{2}星', row.name, row.level, row.star);
        this.txt_desc.text = row.desc;
        this.cur_attr.runs = own(row.attribute);
        this.txt_none.visible = !row.attribute;
        this.next_attr.runs = own(next?.attribute);
        this.txt_max.visible = !next;
        this.grp_up.visible = next !== undefined;
        this.showCost();
        const level = row.level || 1; // before the first rank its stars wait already
        this.list_star.items = gd.shizhuangdunpaiup.shengjieDicByType[`${this.type}${level}`] ?? [];
        this.img_look.visible = !row.model;
        if (row.model) this.figure?.init3(sex, Logic.getEquipId(sex, 0, HEAD), row.model, 0, this.scale);
    }

    /** Two things stand side by side; more are not shown. */
    private showCost(): void {
        const { nextId = 0, cost = '' } = this.row ?? {};
        const [first = '', second = ''] = cm.shengjie[nextId] ? cost.split('&') : [];
        const shown = (part: string) => (part ? new UseConsumptionOb(part, ' ', null, true, true) : null);
        this.addUseConsumption1(shown(first), this.gp_cost);
        this.gp_cost1.includeInLayout = this.gp_cost1.visible = second !== '';
        this.addUseConsumptionDic(shown(second), this.gp_cost1, 'second');
        this.updateHint(this.btn_up, first !== '' && Logic.checkCostItems(cost));
    }

    private upgrade(): void {
        const { row } = this;
        if (!row?.cost) return;
        if (Logic.checkCostItems(row.cost)) return ShengjieModel.ins().send1(this.type);
        for (const { id, count } of readCost(row.cost)) {
            const lack = count - gd.bag.getCount(id, true);
            if (lack > 0) ncm.err(Lang.get('{0}还需要{1}个', cm.item[id]?.[ITEM.name] ?? '', lack));
        }
    }
}
