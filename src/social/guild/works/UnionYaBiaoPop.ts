import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { PopUpBase } from '#ui/PopUpBase';
import { UnionData } from '../model/UnionData';
import { currentTreasure } from './currentTreasure';

const RULES = 2894;
const LEADERS: readonly number[] = [UnionData.UNION_HZ, UnionData.UNION_FHZ];

/** Sends the guild's treasure on its way. */
export class UnionYaBiaoPop extends skinned(PopUpBase, 'UnionYaBiaoPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.start, this.btn_start);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        UnionModel.ins().send135(); // answered by 23134
        this.showTreasure();
    }

    override update(id: number): void {
        if (id === Notif.guildEscortInfo) this.redraw(this.showTreasure);
    }

    private get mayStart(): boolean {
        const own = gd.union.unionMemberList.find(({ id }) => id.equals(gd.player.uid));
        return own !== undefined && LEADERS.includes(own.position);
    }

    private showTreasure(): void {
        this.txt_desc.runs = Html.toEle(Lang.getId(RULES));
        const treasure = currentTreasure();
        if (!gd.union.unionInfo || !treasure) return;
        this.txt_level.text = `${Lang.get('当前至宝等级：')}${treasure.name}`;
        const colour = this.mayStart ? Html.New172 : Html.New118;
        this.txt_state.runs = [{ text: Lang.get('需要会长或者副会长开启护送'), color: colour }];
    }

    private start(): void {
        const { unionInfo, unionYaBiaoInfo: info, biaoCheAllEntityInfo, biaoCheEntityInfo2 } = gd.union;
        const treasure = currentTreasure();
        if (!unionInfo) return ncm.err(Lang.get('您还没有行会，请先加入行会'));
        if (!treasure) return;
        if (info?.arrive === 1 && info.escortUnionId.equals(unionInfo.unionId))
            return ncm.err(Lang.get('您的行会已完成帝陵至宝护送！'));
        if (!this.mayStart) return ncm.err(Lang.get('需要会长或者副会长开启护送!'));
        const told = biaoCheAllEntityInfo[unionInfo.unionId.toString()]?.monster;
        if ([told, biaoCheEntityInfo2].every(cart => cart && !cart.lid.isZero())) {
            if (info?.cfgId) ncm.err(Lang.get('已开启护送帝陵至宝!'));
            return;
        }
        UnionModel.ins().send133(treasure.level);
        this.closeUI();
    }
}
