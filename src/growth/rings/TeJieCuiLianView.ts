/*
 * Shows the worn rings of sufficient rank, with the present and the next level of the chosen one,
 * and sends attempts to temper it. `relist` gathers the rings and calls `showRing`, both on
 * opening and after each change. `temper` remembers the position it asked for in `sendSubType`,
 * and `update` uses it to tell the answer to that attempt from other tempering news. `showOutcome`
 * then forgets it and plays the clip.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif, type NotifArgs } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { canTemper, levelOfRing, rowOfRing, TeJieCuiLianItem } from './TeJieCuiLianItem';

/**
 * Compared with the rank in the item table. `WORN` below happens to have the same value but is
 * written into `from`; the two must be changed separately.
 */
const LEAST_RANK = 7;
const WORN = 7;
const [CURRENT, COMING] = [31, 50];
const RULES = 2775;
/** Activities that count tempering. */
const ACTIVITIES = 7;

/** Tempers the special rings that the player wears. */
export class TeJieCuiLianView extends skinned(UIBase, 'TejieCuiLianSkin') {
    private index = 0;
    private rings: BagEquipGridData[] = [];
    /** The position whose attempt is under way; 0: none. */
    private sendSubType = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = TeJieCuiLianItem;
        this.hold(
            this.list_item.onItemTap((_, { index }) => {
                this.index = index;
                this.showRing();
            }),
        );
        this.addAutoEventListener(this.temper, this.btn_up);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag);
        // Forgets an attempt from an earlier visit too, so its late answer plays no clip.
        this.index = this.sendSubType = 0;
        this.relist();
        EquipModel.ins().send77();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged || id === Notif.levelChanged) this.redraw(this.relist);
        else if (id === Notif.ringTemperingChanged) {
            // The record may hold several rings and null entries; only the one asked for matters.
            const attempt = data.find(record => record?.subType === this.sendSubType);
            // With 0 no attempt is waiting, and the news only refreshes the page.
            if (this.sendSubType && attempt) this.showOutcome(attempt.result > 0);
            this.redraw(this.relist);
            ActivityModel.ins().send3(ACTIVITIES);
        }
    }

    private relist(): void {
        // Positions can be null or bare, and a piece without a rank counts as 0; all these drop
        // out, so list index and position differ.
        this.rings = gd.player.tejieEquipIndex_6.flatMap(position => {
            const worn = position === null ? undefined : gd.player.getEquipByPos(position);
            if (!worn || (worn.config?.[ITEM.rank] ?? 0) < LEAST_RANK) return [];
            return [Object.assign(gd.forge.cloneEquip(worn), { from: WORN })];
        });
        this.list_item.items = this.rings;
        // If the last of three rings goes, index 2 becomes 1; without rings it is 0 and nothing is
        // selected.
        this.index = Math.min(this.index, Math.max(0, this.rings.length - 1));
        this.list_item.selectedIndex = this.rings.length ? this.index : -1;
        this.showRing();
    }

    private showRing(): void {
        const ring = this.rings[this.index];
        this.txt_none.visible = !ring;
        this.item.data = ring ?? null;
        this.txt_name.text = ring?.config?.[ITEM.name] ?? '';
        // Without a ring both are undefined, and the texts below fall back to their empty forms.
        const [now, next] = ring ? [rowOfRing(ring.index), rowOfRing(ring.index, 1)] : [];
        const level = ring ? levelOfRing(ring.index) : 0;
        this.txt_lv.text = ring ? Lang.get('淬炼{0}级', level) : '';
        this.txt_lv2.text = next ? Lang.get('淬炼{0}级', level + 1) : '';
        this.cur_attr.runs = Html.toEle(describe(now, CURRENT) || Lang.get('暂无属性'));
        // An unmet condition takes the place of the next level's attributes. It is read from the
        // present row, as that row guards the step upwards.
        this.next_attr.runs = Html.toEle(
            next ? whatLacks(now) || describe(next, COMING) : Lang.get(ring ? '已满级' : '暂无属性'),
        );
        // The group needs a ring and a next level; a ring at the top shows its attributes without
        // cost or button.
        this.grp_up.visible = ring !== undefined && next !== undefined;
        const cost = now?.needItem;
        this.addCost(this.gp_cost, cost);
        // The chance and the hint need a position, and their group is already hidden without a
        // ring.
        if (!ring) return;
        const { rate = 0 } = gd.player.getCurCuiLianInfo(ring.index) ?? {};
        // Both values are in hundredths of a percent: a rate of 500 and a probability of 6800 make
        // 73%.
        this.txt_chance.text = `${Lang.get('淬炼成功率')}${(rate + (now?.probability ?? 0)) / 100}%`;
        this.updateHint(this.btn_up, canTemper(ring.index));
    }

    private temper(): void {
        const ring = this.rings[this.index];
        if (!ring) return;
        // Noted before sending, as the answer is recognised by it.
        this.sendSubType = ring.index;
        EquipModel.ins().send75(ring.index);
    }

    private showOutcome(isSuccess: boolean): void {
        // One attempt plays one clip: a second record for the same ring finds nothing waiting.
        this.sendSubType = 0;
        const [clip, x] = isSuccess ? ['success', 90] : ['lose', 200];
        CommonUtils.showonceEffect(`resource/assets/eff/tejiecuilian/${clip}`, this, x, -50);
    }
}

/** Attributes of a level, and the words for its effect. */
const describe = (row: Row<'tejiecuilian'> | undefined, style: number): string =>
    [attributesIn(row?.attr, style), row?.showbuff].filter(Boolean).join('<br>');

/** The condition that keeps the player from the next level, if there is one. */
function whatLacks(row: Row<'tejiecuilian'> | undefined): string {
    const condition = row?.condition ?? '';
    // A missing condition is passed on as an empty text. One that fails but has no named row also
    // yields '', and the caller then shows the attributes.
    if (Logic.checkCondition(condition)) return '';
    return Logic.getConditionRow(condition)?.name ?? '';
}
