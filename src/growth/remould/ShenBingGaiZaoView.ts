/*
 * Lists the worn weapons that have a remould row and shows, for the chosen one, its level, the
 * next level, the cost and the chance. `relist` builds the entries from the server's record and
 * the player's equipment, then calls `showChosen`, which ends in `showCost`. The chosen index is
 * shared by all of these and by `remould`, which sends the request. Changes of equipment or bag
 * and a finished remould run the same path again.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ShenbingremouldModel } from '#net/messages/groups/ShenbingremouldModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { canRemould, remouldCost } from './ShenBinGaiZaoData';
import { type Remoulded, ShenbingGaizaoRender } from './ShenbingGaizaoRender';

const EFFECT = 92992;
const RULES = 2806;
const [NOTHING_HERE, NOTHING_NOW] = [40071, 4428];
const WORN = 7;

/** Remoulds the divine weapons that the player wears. */
export class ShenBingGaiZaoView extends skinned(UIBase, 'ShenBingGaiZaoSkin') {
    private index = 0;
    private entries: Remoulded[] = [];

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ShenbingGaizaoRender;
        this.hold(
            this.list_item.onItemTap((_, { index }) => {
                this.index = index;
                this.showChosen();
            }),
        );
        this.addAutoEventListener(this.remould, this.btn_up);
        this.addHelp(this.btn_help, RULES);
        new UISceneEffectAnimation().init(this.grp_effect, EFFECT);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shenbinggaizao, gd.player, gd.bag);
        // Opening the page starts at the first weapon and draws what is already known; the server
        // is asked afterwards.
        this.index = 0;
        this.relist();
        ShenbingremouldModel.ins().send2();
    }

    override update(id: number): void {
        if (id === Notif.equipChanged || id === Notif.remouldFinished || id === Notif.bagChanged)
            this.redraw(this.relist);
    }

    private relist(): void {
        // A weapon needs both a worn piece and a row for its position and level; any other bean is
        // left out, so an index into `entries` isn't an index into `remouldBeanList`.
        this.entries = (gd.shenbinggaizao.data?.remouldBeanList ?? []).flatMap(bean => {
            const worn = bean && gd.player.getEquipByPos(bean.pos);
            const row = bean && cm.shenbinggaizao[bean.pos]?.[bean.level];
            return worn && row ? [{ piece: Object.assign(gd.forge.cloneEquip(worn), { from: WORN }), row }] : [];
        });
        this.list_item.items = this.entries;
        // Keeps the choice when the list shrinks: with index 2 and two entries left it becomes 1.
        // An empty list gives 0 here and no selection below.
        this.index = Math.min(this.index, Math.max(0, this.entries.length - 1));
        this.list_item.selectedIndex = this.entries.length ? this.index : -1;
        this.showChosen();
    }

    private showChosen(): void {
        const chosen = this.entries[this.index];
        this.txt_none.visible = !chosen;
        // Everything that a former choice filled in is reset when there is none, as the last
        // weapon may have been taken off.
        this.item.data = chosen?.piece ?? null;
        this.txt_name.visible = chosen !== undefined;
        this.txt_name.text = chosen?.piece.config?.[ITEM.plainName] ?? '';
        if (!chosen) {
            this.txt_lv.text = this.txt_lv2.text = '';
            this.cur_attr.runs = this.next_attr.runs = Html.getHTML(Lang.get('当前暂无属性'), getCol(NOTHING_HERE));
            return this.showCost(undefined);
        }
        const { row } = chosen;
        // Rows are kept by position and then by level, so the next step is one key further.
        const next = cm.shenbinggaizao[row.pos]?.[row.level + 1];
        // A next row without attributes to show counts as none, and the weapon as fully remoulded.
        const hasNext = Boolean(next?.showAttriaute);
        this.txt_lv.text = row.showAttriaute ? Lang.get('改造{0}级', row.level) : '';
        this.cur_attr.runs = row.showAttriaute
            ? Html.toEle(attributesIn(row.showAttriaute, NOW))
            : Html.getHTML(Lang.get('当前等级无属性'), getCol(NOTHING_NOW));
        this.txt_lv2.text = hasNext ? Lang.get('改造{0}级', row.level + 1) : '';
        this.next_attr.runs = hasNext
            ? Html.toEle(attributesIn(next?.showAttriaute, NEXT))
            : Html.getHTML(Lang.get('已满级'), getCol(NEXT));
        // At the top level the cost is asked for as if nothing were chosen, which hides the whole
        // upgrade group.
        this.showCost(hasNext ? chosen : undefined);
    }

    private showCost(chosen: Remoulded | undefined): void {
        this.grp_up.visible = chosen !== undefined;
        const cost = chosen ? remouldCost(chosen.row) : '';
        this.addCost(this.gp_cost, cost);
        // `canRemould` is false for an undefined row, so this also clears the hint when there is
        // nothing to pay for.
        this.updateHint(this.btn_up, canRemould(chosen?.row));
        if (!chosen) return;
        const { extraProbability = 0 } = gd.shenbinggaizao.getInfoByPos(chosen.row.pos) ?? {};
        // Both parts are in hundredths of a percent: 500 from failures and 7400 from the row would
        // show 79%.
        const chance = (extraProbability + chosen.row.probability) / 100;
        this.txt_chance.text = `${Lang.get('改造成功率：')}${chance}%`;
    }

    private remould(): void {
        const row = this.entries[this.index]?.row;
        if (!row?.needItem) return;
        // Paying is checked again at the tap; if it falls short, the player gets a message and
        // nothing is sent.
        if (canRemould(row)) ShenbingremouldModel.ins().send3(row.pos);
        else ncm.err(Lang.get('道具不足'));
    }
}
