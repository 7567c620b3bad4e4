/*
 * Shows one kind of donation with its reward, the material it takes and how often it can still be
 * made today. The button appears only when the daily limit and the bag both allow it; tapping it
 * hands the table row to the callback in the row's data, which does the rest.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A kind of donation, and who asks how many. */
interface DonationEntry {
    row: Row<'unionJuanXianCfgs'>;
    /**
     * Supplied by the owner of the list; the cell itself sends nothing.
     */
    choose(row: Row<'unionJuanXianCfgs'>): void;
}

/** Something that the guild needs. */
export class UnionJuanxianCell extends skinned(ItemRendererBase<DonationEntry>, 'UnionJuanxianCellSkin') {
    protected override toInitUIInfo(): void {
        this.btn_donate.onTap(() => this.data?.choose(this.data.row));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { id, itemid, unionexp, reward, times } = data.row;
        // Only the first material of the cost is checked and named.
        const [unit] = readCost(itemid);
        this.txt_exp.text = unionexp;
        this.list_reward.items = BoxUtil.getEach(reward);
        this.material.data = BoxUtil.getOne(itemid);
        this.txt_name.text = cm.item[unit?.id ?? 0]?.[ITEM.name] ?? '';
        const made = gd.union.getJuanXianNumById(id);
        // A limit of 0 means there is none. With a limit of 5 and 2 made it shows 3, and it does
        // not drop below 0.
        this.txt_left.text = times ? Math.max(0, times - made) : Lang.get('无限制');
        const isOver = times > 0 && made >= times;
        const isThere = unit !== undefined && gd.bag.getCount(unit.id) >= unit.count;
        this.btn_donate.visible = !isOver && isThere;
        // A reached limit is named before a lack of material, so only one reason shows when both
        // apply.
        this.txt_notice.text = isOver ? Lang.get('今日已达上限') : isThere ? '' : Lang.get('材料不足');
    }
}
