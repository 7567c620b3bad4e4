import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { closeByOutsideTap } from '#ui/manager/outside';
import { PopUpBase } from '#ui/PopUpBase';

const GREY_SLOT = 'common_grid_gray';
/** So many of the rare rewards stand in the first list. */
const FIRST = 10;

/** What the treasure hunt of the moment may give. A tap beside it closes it. */
export class H5HuangLingMiJingAlert extends skinned(PopUpBase, 'H5HuangLingMiJingAlertSkin') {
    override refr(): void {
        super.refr();
        this.hold(closeByOutsideTap(this));
        this.setinfo();
    }

    setinfo(): void {
        const rows = Object.values(cm.treasuryReward[gd.xunbao.xunbaoWaAct?.id ?? 0] ?? {});
        const open = rows.filter(({ conditions }) => Logic.checkCondition(conditions));
        const [rare, usual] = [1, 2].map(group => open.filter(({ showGroup }) => showGroup === group)) as [
            Group,
            Group,
        ];
        this.txt_chance.text = `${chanceOf(rare)}%`;
        this.txt_chance1.text = `${chanceOf(usual)}%`;
        const cells = cellsOf(rare);
        this.list_reward.items = cells.slice(0, FIRST);
        this.list_reward2.items = cells.slice(FIRST);
        this.list_reward1.items = cellsOf(usual);
    }
}

type Group = Row<'treasuryReward'>[];

/** Of several chances the last one counts. */
const chanceOf = (rows: Group): number => rows.filter(({ chance }) => chance).pop()?.chance ?? 0;

const cellsOf = (rows: Group): ItemGridData[] =>
    [...rows]
        .sort((a, b) => a.showId - b.showId)
        .flatMap(({ itemId }) => {
            const cell = BoxUtil.getOne(itemId);
            const count = Number(itemId.split('#')[1]) || 1;
            return cell ? Object.assign(cell, { count, iconBg: GREY_SLOT }) : [];
        });
