import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import type { Group } from '#kit/Group';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { LinggenxilianModel } from '#net/messages/groups/LinggenxilianModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { careerOrFirst, careerPart } from '#ui/tips/careerPart';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { hdItemCell, missingFor, SOULS } from './hdItemCell';

const [RULES, BETTER, EFFECT] = [2697, 228, 92992];
const LOCK_PRICES = 42871;
const MOST_LOCKED = 2;
const [OPEN, LOCKED] = ['zbxl_icon_lock_1', 'zbxl_icon_lock_2'];
const [REACHED, AHEAD] = [TextStyle.good, 40071];
const NOTED = 2;
const [AGREED, FOR_GOOD] = [1, 2];
const NEWS: readonly number[] = [
    Notif.spiritRootRerolled,
    Notif.equipChanged,
    Notif.bagChanged,
    Notif.levelChanged, // opens positions
];

/** Gives worn pieces new lines of attributes, which wait beside the old ones until the player takes them. */
export class HunDunXilianView extends skinned(UIBase, 'HundunXilianSkin') {
    private index = -1;
    private piece: EquipGridData | null = null;
    /** Lines, from 1 on, that stay as they are. */
    private locked = new Set<number>();
    /** The lines of the piece as they were last shown. */
    private lines: number[] = [];
    private readonly glow = new UISceneEffectAnimation();
    private scores = { now: 0, next: 0 };

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = hdItemCell;
        const slots = this.list_item as List<EquipGridData>;
        this.hold(slots.onItemTap((slot, { index }) => this.choose(slot, index)));
        for (const [at, lock] of this.locks.entries()) this.addAutoEventListener(() => this.toggle(at + 1), lock);
        this.addAutoEventListener(() => this.reroll(1), this.btn_tl);
        this.addAutoEventListener(() => this.reroll(2), this.btn_tlHigh);
        this.addAutoEventListener(() => {
            if (this.piece) LinggenxilianModel.ins().send2(this.piece.index);
        }, this.btn_change);
        this.addAutoEventListener(() => this.showTiers(!this.scoreGp.visible), this.btn_info);
        this.addAutoEventListener(() => this.showTiers(false), this.scoreGp, this.bg);
        this.addHelp(this.btn_lang, RULES);
        this.onDispose(() => this.glow.dispose());
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag);
        this.index = -1;
        this.piece = null;
        this.locked.clear();
        this.showTiers(false);
        this.showAll();
        LinggenxilianModel.ins().send4();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showAll);
    }

    private get locks() {
        return [this.img_suo_1, this.img_suo_2, this.img_suo_3];
    }

    choose(slot: EquipGridData, index: number): void {
        this.showTiers(false);
        if (index !== this.index && !missingFor(slot)) {
            this.index = index;
            this.locked.clear();
        }
        this.showAll();
    }

    private showAll(): void {
        const slots = gd.bag.getHundunEquipPosList(SOULS);
        const chosen = slots[this.index];
        if (!chosen || missingFor(chosen)) this.index = -1; // it was taken off
        this.piece = slots[this.index] ?? null;
        this.list_item.items = slots;
        this.list_item.selectedIndex = this.index;
        this.viewgp.visible = this.piece !== null;
        this.grp_none.visible = !this.piece;
        if (this.scoreGp.visible) this.showTiers(true);
        if (!this.piece) return this.glow.dispose();
        this.followLocked(this.piece.index);
        this.item.data = this.piece;
        this.txt_equipname.text = this.piece.config?.[ITEM.plainName] ?? '';
        this.showSets(this.piece.index);
        this.showCosts();
    }

    /** Among new lines a locked one may stand in another place: its lock goes with it. */
    private followLocked(position: number): void {
        const lines = (gd.player.oldLingGenXiLianBean[position] ?? []).map(({ cfgId }) => cfgId);
        this.locked = new Set([...this.locked].map(line => lines.indexOf(this.lines[line - 1] ?? 0) + 1 || line));
        this.lines = lines;
    }

    private showSets(position: number): void {
        const { player } = gd;
        const { attr_o_box, attr_o_1, attr_o_2, attr_o_3, attr_o_note, attr_o_score } = this;
        const { attr_n_box, attr_n_1, attr_n_2, attr_n_3, attr_n_note, attr_n_score } = this;
        const sets = [
            [player.oldLingGenXiLianBean, attr_o_box, [attr_o_1, attr_o_2, attr_o_3], attr_o_note, attr_o_score],
            [player.newLingGenXiLianBean, attr_n_box, [attr_n_1, attr_n_2, attr_n_3], attr_n_note, attr_n_score],
        ] as const;
        const [now = 0, next = 0] = sets.map(([known, box, labels, note, total]) => {
            const rows = (known[position] ?? []).map(({ cfgId }) => cm.lingGenXiLian2[SOULS]?.[cfgId]);
            const score = rows.reduce((sum, row) => sum + Number(row?.pingfen ?? 0), 0);
            box.visible = rows.length > 0;
            for (const [at, label] of labels.entries()) label.text = careerPart(rows[at]?.tips ?? '', player.career);
            note.runs = Html.toEle(rows.find(row => row?.type2 === NOTED)?.tips2 ?? '');
            total.text = `${Lang.get('评分:')}${score}`;
            return score;
        });
        this.scores = { now, next };
        const isPending = this.attr_n_box.visible;
        this.btn_change.enabled = isPending;
        this.btn_change.filters = isPending ? null : [FilterUtil.FILTER_GRAY];
        if (next > now) this.glow.init(this.grp_effect, EFFECT);
        else this.glow.dispose();
        for (const [at, lock] of this.locks.entries()) {
            lock.visible = this.attr_o_box.visible;
            lock.source = this.locked.has(at + 1) ? LOCKED : OPEN;
        }
    }

    private get lockPrice(): string {
        return this.locked.size ? (globalText(LOCK_PRICES).split('&')[this.locked.size - 1] ?? '') : '';
    }

    private showCosts(): void {
        const [usual, better] = gd.bag.getXilianCostByType(SOULS) ?? [];
        this.showCost(this.costgp, 'usual', usual, '铸魂消耗：');
        this.showCost(this.costgp2, 'better', better, '高级消耗：');
        this.showCost(this.moneygp, 'lock', this.lockPrice, '锁定消耗：');
    }

    private showCost(group: Group, key: string, cost: string | undefined, label: string): void {
        group.visible = Boolean(cost);
        const shown = cost ? new UseConsumptionOb(cost, Lang.get(label), null, true, true) : null;
        this.addUseConsumptionDic(shown, group, key);
    }

    private toggle(line: number): void {
        const { piece, locked } = this;
        if (!piece) return;
        if (gd.player.newLingGenXiLianBean[piece.index]?.length) return ncm.err(Lang.get('请先替换当前属性!'));
        if (!locked.delete(line) && locked.size < MOST_LOCKED) locked.add(line);
        this.showAll();
    }

    private reroll(grade: 1 | 2): void {
        const { piece, scores } = this;
        if (!piece) return ncm.err(Lang.get('请选择要铸魂的装备'));
        const isHeld = ({ id, count }: { id: number; count: number }): boolean => gd.bag.getCount(id, true) >= count;
        const [lock] = readCost(this.lockPrice);
        if (lock && !isHeld(lock)) return ncm.err(`${cm.item[lock.id]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
        const [price] = readCost(gd.bag.getXilianCostByType(SOULS)?.[grade - 1] ?? '');
        if (!price) return ncm.err(Lang.get('配置错误'));
        if (!isHeld(price)) {
            if (cm.item[price.id]?.[ITEM.ways]) quickGetItem(price.id);
            else ncm.err(Lang.get('道具不足'));
            return;
        }
        const lines = [...this.locked].sort();
        const send = (): void => LinggenxilianModel.ins().send1(piece.index, grade, lines);
        if (!Logic.isshowAlert || scores.next <= scores.now) return send();
        late.AlertDialog.showAlertById(
            BETTER,
            new CallBack3((answer: number) => {
                if (answer === FOR_GOOD) Logic.isshowAlert = false;
                if (answer === AGREED || answer === FOR_GOOD) send();
            }),
        );
    }

    /** What the scores of all pieces together bring. */
    showTiers(show: boolean): void {
        this.scoreGp.visible = show;
        if (!show) return;
        const total = gd.player.getLinggenXiLianAllPInfen(SOULS);
        const tiers = Object.values(cm.lingGenScore[SOULS] ?? {});
        const reached = tiers.filter(({ pingfen }) => total >= Number(pingfen)).at(-1);
        const next = tiers.find(({ id }) => id === (reached?.id ?? 0) + 1);
        const asked = (tier: typeof next): string =>
            tier ? `${Lang.get('全身评分之和达到：')}(${total}/${tier.pingfen})` : '';
        const gain = (tier: typeof next, style: number) =>
            Html.toEle(tier ? attributesIn(careerOrFirst(tier.param, '&', gd.player.career), style) : '');
        this.txt_now_lv.text = reached?.name ?? '';
        this.txt_nowScore.text = asked(reached);
        this.att1.runs = gain(reached, REACHED);
        this.txt_active.visible = reached !== undefined;
        this.txt_next_lv.text = next?.name ?? '';
        this.txt_nextScore.text = asked(next);
        this.att2.runs = gain(next, AHEAD);
        this.nextAttgp.visible = this.txt_noactive.visible = next !== undefined;
    }
}
