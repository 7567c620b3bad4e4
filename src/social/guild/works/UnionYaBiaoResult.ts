import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** How the escort of the guild's treasure has ended. */
export class UnionYaBiaoResult extends skinned(PopUpBase, 'UnionYaBiaoResultSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.closeUI(), this.btn_ok);
    }

    override refr(): void {
        super.refr();
        const { unionYaBiaoResult: result, unionYaBiaoInfo: info, unionList } = gd.union;
        const treasure = cm.unionYaBiao[result?.cfgId ?? 0];
        const name = treasure?.name ?? '';
        const isRobbed = result !== null && !result.robEscortUnionId.isZero();
        const robber = unionList.find(guild => result?.robEscortUnionId.equals(guild.unionId))?.unionName;
        const arrived = info?.arrive === 1;
        this.txt_result.text = arrived
            ? Lang.get('{0}已平安抵达终点', name)
            : isRobbed
              ? Lang.get('{0}被{1}劫走', name, robber ?? Lang.get('其他行会'))
              : Lang.get('{0}在途中被毁', name);
        this.list_reward.items = arrived ? BoxUtil.getItemOrBox(treasure?.showreward ?? '') : [];
        this.txt_none.visible = !arrived;
    }
}
