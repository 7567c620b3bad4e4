/*
 * Runs a board of 28 cells on which dice move a marker, with prizes for finished laps. A tap goes
 * through `roll`, which may ask about buying a die before it sends the request; the answer comes
 * back as a notification and reaches `took`. That method either lets the die tumble and the marker
 * walk, or calls `place` to put it there at once. The server's board is the truth throughout, and
 * `currentIdx` only remembers where the marker stands, so that the steps can be worked out.
 */
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { ActivityPage } from '../ActivityPage';
import { square } from '../draws/square';
import { walk } from '../draws/walk';
import { baokuRender } from './baokuRender';
import { baokuReward, LAP } from './baokuReward';
import { rollDie } from './rollDie';

/**
 * The edge of a 9 by 7 grid has 2 * (9 + 7) - 4 = 28 cells. `CELLS` has to change along with these
 * sizes, or the marker leaves the board.
 */
const [ACROSS, DOWN, CELL] = [9, 7, 62];
const [CELLS, FACES, STEP] = [28, 6, 500];
/** Where the marker stands before the first roll, and on a cell. */
const [START, OFFSET] = [
    { x: 18, y: 10 },
    { x: 6, y: 3 },
];
/** Parts of the board's table. */
const [BOARD, LAPS] = [1, 2];
/**
 * These numbers go to the server as they are, and less `PLAIN` they index the dice in `param`, the
 * prices and `RISES`. All three lists therefore keep the plain die first.
 */
const [PLAIN, GOLDEN] = [1, 2];
/** Rows of `global`: what dice cost, and by how much they get dearer. */
const [PRICES, RISES] = [42924, [43252, 43253]];
const [HELD, TIME] = [TextStyle.good, 46];

/** A board on which dice lead from prize to prize. */
export class LuckyBaoKu extends skinned(ActivityPage, 'LuckyBaoKuSkin') {
    /**
     * The kind of the last roll that was sent; it decides which pictures the tumbling die uses.
     */
    private chooseType = PLAIN;
    /** The cell on which the marker stands; 0: before the first one. */
    private currentIdx = 0;
    /**
     * True until `place` has shown a board from the server, so that the first one moves the marker
     * without a walk.
     */
    private isOpen = true;
    /**
     * Set by a claim and cleared by the next answer, which is then shown without a walk.
     */
    private clickquan = false;
    /** Whether to buy a die. It leaves the player free to do other things, so a second one replaces it. */
    private question: AlertDialog | null = null;
    /**
     * Ends the walk under way; it does nothing until the first one, so `took` may call it without
     * asking.
     */
    private finish = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.list_cell.itemRenderer = baokuRender;
        this.list_cell.layout = square(ACROSS, DOWN, CELL);
        this.lists.itemRenderer = baokuReward;
        this.lists.onItemTap(row => this.claim(row as Row<'actLuckyhouseCfgs'>));
        this.addAutoEventListener(() => this.roll(PLAIN, 0), this.btn_get);
        this.addAutoEventListener(() => {
            this.high_gp.visible = true;
        }, this.btn_get1);
        this.addAutoEventListener(() => {
            this.high_gp.visible = false;
        }, this.btn_close0);
        // `entries()` counts from 0, so the face is one more: `g_3` rolls a 3.
        for (const [at, face] of [this.g_1, this.g_2, this.g_3, this.g_4, this.g_5, this.g_6].entries())
            this.addAutoEventListener(() => this.roll(GOLDEN, at + 1), face);
        this.addAutoEventListener(this.showHelp, this.btn_desc);
        this.addAutoEventListener(() => uim.show(UIType.XunBaoPopWarehouse), this.btn_warehouse);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao, gd.bag);
        this.hold(() => this.question?.preDis());
        this.head_face.figure = '';
        this.high_gp.visible = this.gp_result.visible = false;
        this.isOpen = true;
        ActivityModel.ins().send179(this.actMsg.id); // answered by `treasureHouseChanged`
        // `sort` works in place, so it is given a copy; sorting the table itself would reorder the
        // shared config.
        const cells = [...(cm.actLuckyhouseCfgs[BOARD]?.[this.actMsg.id] ?? [])];
        this.list_cell.items = cells.sort((a, b) => a.index - b.index);
        this.showTimeLeft(this.txt_time, { prefixStyle: TIME });
        this.place();
        this.showCounts();
    }

    override update(id: number): void {
        if (id === Notif.treasureHouseChanged) this.took();
        else if (id === Notif.huntWarehouseChanged || id === Notif.bagChanged) this.redraw(this.showCounts);
    }

    private get board(): In<4177> | null {
        return gd.activity.getdataByAct(this.actMsg.id);
    }

    /** The things that are dice. */
    private diceOf(kind: number): number {
        return gd.bag.getCount(readNumbers(String(this.actMsg.param))[kind - PLAIN] ?? 0);
    }

    /**
     * The base price rises by `more` after every `every` uses: at 100, with a rise of 20 per 10
     * uses, 25 uses give 100 + 2 * 20 = 140. The rise applies only if `remarks` is '1', and an
     * `every` of 0 leaves the price alone instead of dividing by it.
     */
    private priceOf(kind: number): { id: number; count: number } {
        const { id, count } = readCost(String(cm.global[PRICES]?.value ?? ''))[kind - PLAIN] ?? { id: 0, count: 0 };
        if (String(this.actMsg.remarks) !== '1') return { id, count };
        const [every = 0, more = 0] = readNumbers(String(cm.global[RISES[kind - PLAIN] ?? 0]?.value ?? ''));
        const used = (kind === PLAIN ? this.board?.count : this.board?.usedCount) ?? 0;
        return { id, count: count + (every ? Math.floor(used / every) * more : 0) };
    }

    private showCounts(): void {
        for (const [kind, label, group] of [
            [PLAIN, this.txt_auto, this.cost_gp1],
            [GOLDEN, this.txt_hith, this.cost_gp2],
        ] as const) {
            const count = this.diceOf(kind);
            label.text = count;
            label.color = getCol(count > 0 ? HELD : TextStyle.bad);
            const { id, count: price } = this.priceOf(kind);
            this.addUseConsumptionDic(new UseConsumptionOb(`${id}#${price}`, ' '), group, `${kind}`);
        }
        this.hintImg_1.visible = Object.keys(gd.xunbao.warehouses).length > 0;
    }

    private showLaps(): void {
        this.lists.items = cm.actLuckyhouseCfgs[LAPS]?.[this.actMsg.id] ?? [];
    }

    /** Rolls, or first asks whether a die that lacks may be bought. */
    private roll(kind: number, chosen: number): void {
        this.high_gp.visible = false;
        // The kind is stored only when the request goes out, so a question that is declined leaves
        // the pictures as they were.
        const send = (): void => {
            this.chooseType = kind;
            ActivityModel.ins().send176(this.actMsg.id, kind, chosen);
        };
        if (this.diceOf(kind) > 0 || !gd.activity.showAlert) return send();
        const { id, count } = this.priceOf(kind);
        const answered = (answer: number): void => {
            // The flag is shared through `gd`, so this choice also holds when the page is opened
            // again.
            if (answer === AlertDialog.AGREE_SELECT) gd.activity.showAlert = false;
            if (AlertDialog.isAgreed(answer)) send();
        };
        const text = Lang.get('道具不足，是否花费{0}{1}购买道具?', count, cm.item[id]?.[ITEM.name] ?? '');
        const labels = [Lang.get('取消'), Lang.get('确定')];
        // The old dialog must go before its reference is overwritten, or nothing could close it
        // when the page is left.
        this.question?.preDis();
        this.question = AlertDialog.showAlert(text, '', labels, new CallBack3(answered), true, false, true);
    }

    private claim({ activityid, index }: Row<'actLuckyhouseCfgs'>): void {
        if (gd.activity.getBaokuRewardState(activityid, index) !== LAP.ready) return;
        this.clickquan = true;
        ActivityModel.ins().send178(activityid, index);
    }

    private took(): void {
        const { board } = this;
        if (!board) return;
        // This has to come before the steps are counted, because ending a walk moves `currentIdx`.
        this.finish(); // a walk that is under way ends first
        // Adding `CELLS` keeps the difference positive across the start of a lap: from 26 to 3 it
        // is (3 - 26 + 28) % 28 = 5. The same cell gives 0, and more than six cannot come from one
        // die; both are simply placed.
        const steps = (board.index - this.currentIdx + CELLS) % CELLS;
        const isRoll = board.index > 0 && steps > 0 && steps <= FACES;
        if (isRoll && !this.isOpen && !this.check_skip.selected && !this.clickquan) this.animate(steps);
        else this.place();
        this.clickquan = false;
        this.showCounts();
    }

    /** The marker stands where the server says. */
    private place(): void {
        const { index = 0, count = 0 } = this.board ?? {};
        if (this.board) this.isOpen = false;
        this.stand(index);
        this.lbround.text = count;
        this.showLaps();
    }

    private stand(index: number): void {
        this.currentIdx = index;
        const { x, y } = this.list_cell;
        const [column, line] = placeOf(index);
        Object.assign(
            this.gp_gt,
            index > 0 ? { x: x + column * CELL + OFFSET.x, y: y + line * CELL + OFFSET.y } : START,
        );
    }

    /** The die tumbles, then the marker walks; it ends where the server said, also when the page closes on the way. */
    private animate(steps: number): void {
        const from = this.currentIdx;
        this.btn_get.enabled = this.btn_get1.enabled = false;
        this.gp_result.visible = true;
        const pictures = this.chooseType === GOLDEN ? 'dice_gold_result_' : 'dice_result_';
        // The cells to visit, counted from 1 and wrapping after 28: five steps from 26 give 27,
        // 28, 1, 2, 3.
        const path = Array.from({ length: steps }, (_, step) => ((from + step) % CELLS) + 1);
        // `stop` belongs to the stage that is running, first the die and then the walk. `finish`
        // reads it only when called, so it halts the right one.
        let stop = rollDie(this, this.img_result, pictures, steps, () => {
            this.gp_result.visible = false;
            stop = walk(
                this,
                path,
                () => STEP,
                cell => this.stand(cell),
                () => this.finish(),
            );
        });
        this.finish = this.hold(() => {
            stop();
            this.gp_result.visible = false;
            this.btn_get.enabled = this.btn_get1.enabled = true;
            this.place();
        });
    }
}

/** Column and line of a cell on the board's edge. */
function placeOf(index: number): readonly [column: number, line: number] {
    // Goes clockwise from the top left: cells 1 to 9 along the top, 10 to 15 down the right, 16 to
    // 23 back along the bottom and 24 to 28 up the left. Cell 23 is thus [0, 6], and cell 28 ends
    // at [0, 1], just below cell 1.
    const [right, bottom] = [ACROSS - 1, DOWN - 1];
    const at = index - 1;
    if (at <= right) return [at, 0];
    if (at <= right + bottom) return [right, at - right];
    if (at <= 2 * right + bottom) return [2 * right + bottom - at, bottom];
    return [0, CELLS - at];
}
