/*
 * Follows the camp of the player's guild, the waiting times of the camp's tasks and the calls for
 * help within the camp. Server records set the fields, and observers hear of most changes. A
 * task's news also starts a delayed look into the bag: an item found there is matched with the
 * task table, its daily task is accepted if it isn't yet, and a tip is shown. Calls for help wait
 * in a queue from which one at a time is taken to be shown.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ZhenYingContract } from '#core/contracts/ZhenYingContract';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { LinggenxilianModel } from '#net/messages/groups/LinggenxilianModel';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { ZhenyingModel } from '#net/messages/groups/ZhenyingModel';
import { clock } from '#platform/clock';

type TaskRow = Row<'zhenyingbanzhuan'>;

const [COURT, LAKES] = [1, 2];
/** Tasks of the camps; rows with higher numbers are for spies. */
const [BRICKS, SPYING] = [2, 4];
const LAST_OF_BRICKS = 2;
/**
 * The guild position that may choose the camp.
 */
const LEADER = 20;
const CALL_LIFE = 120_000;
const JOINED: Readonly<Record<number, string>> = { [COURT]: '成功加入朝廷阵营', [LAKES]: '成功加入江湖阵营' };

/**
 * Entries are parted by '|', and each is read into a list of numbers; without text there are none.
 */
const entriesOf = (text: string): (readonly number[])[] => (text ? text.split('|').map(readNumbers) : []);

/** The camp that the player's guild has chosen, and the camp's tasks. */
export class ZhenYingData extends DataBase implements ZhenYingContract {
    /** 0 none, 1 the court, 2 the rivers and lakes. */
    chooseZhenYing = 0;
    /** When the guild has left a camp last. */
    lastExit = 0;
    /**
     * True until the first camp record, which only reports a choice made earlier and so brings no
     * message of success.
     */
    firstTag = true;
    ZYShiLiInfo: In<262004> | null = null;
    ZYShiLiDetailInfo: NonNullable<In<262006>> | null = null;
    banzhuanInfo = 0;
    /** Task kind -> when the next one may begin. */
    banzhuanTime: Dict<number> = {};
    bzCount = 0;
    ctCount = 0;
    bzCfg: TaskRow | null = null;
    /** The camp's calls for help, the oldest first. */
    readonly assistDataArr: { endTime: number; data: In<262014> }[] = [];

    override sendLoginReq(): void {
        ZhenyingModel.ins().send3();
        LinggenxilianModel.ins().send4();
    }

    updateChooseZhenYing({ type, lastExit }: In<262002>): void {
        // Read before the field is overwritten, as the message below needs to know whether the
        // camp has changed.
        const before = this.chooseZhenYing;
        this.chooseZhenYing = type;
        this.lastExit = lastExit.toNumber();
        const joined = JOINED[type];
        if (!this.firstTag && type !== before && joined) ncm.err(Lang.get(joined), getCol(TextStyle.good));
        // The choice is offered only without a camp, with no exit on record, where the guild's
        // page may be shown, and to the leader. The result goes to gd.angler as 0 or 1, before the
        // red dots are told to look again.
        const mayChoose =
            type === 0 &&
            this.lastExit <= 0 &&
            Logic.checkShowPageBtn(UIType.UnionPop, 0) &&
            gd.union.getUnionPosition() === LEADER;
        gd.angler.union_zhenying = Number(mayChoose);
        this.sendNotif(Notif.campChanged);
        gd.angler.sendNotif(Notif.redDotsChanged);
        this.firstTag = false;
    }

    onUnionExit(): void {
        // Without a camp nothing changes, so observers aren't bothered.
        if (this.chooseZhenYing === 0) return;
        this.chooseZhenYing = 0;
        this.sendNotif(Notif.campChanged);
    }

    updateZYShiLiInfo(record: In<262004>): void {
        this.ZYShiLiInfo = record;
        this.sendNotif(Notif.campPowerChanged);
    }

    updateZYShiLiDetailInfo(record: In<262006>): void {
        this.ZYShiLiDetailInfo = record;
        this.sendNotif(Notif.campPowerDetail);
    }

    updateBanZhuanInfo({ cfgId, state }: In<262010>): void {
        this.banzhuanInfo = state;
        const kind = cfgId > LAST_OF_BRICKS ? SPYING : BRICKS;
        // If the table has no row with this id, the row kept in bzCfg supplies the waiting time;
        // without either the former time stays.
        const row = cm.zhenyingbanzhuan[kind]?.find(one => one?.id === cfgId) ?? this.bzCfg;
        // lqcd is in seconds and the server's time in milliseconds: 60 would allow the next task
        // one minute from now.
        if (row) this.banzhuanTime[kind] = DateUtil.serverNow() + row.lqcd * 1000;
        this.sendNotif(Notif.campTaskStateChanged);
        clock.after(1000, () => this.checkBagItemByType()); // its things come after the news
    }

    updateBanZhuanTimeInfo({ ctCount, bzCount }: In<262012>): void {
        this.ctCount = ctCount;
        this.bzCount = bzCount;
    }

    getZhenYingBanZhaunCfg(kind = 0): TaskRow | undefined {
        const rows = cm.zhenyingbanzhuan[kind > LAST_OF_BRICKS ? SPYING : BRICKS];
        // The court has the first row of a kind; any other value, including no camp at all, takes
        // the second.
        return rows?.[this.chooseZhenYing === COURT ? 0 : 1] ?? undefined;
    }

    /** Looks for the thing that a camp task has given, accepts what belongs to it, and shows it. */
    checkBagItemByType(kind = 0): number {
        // 0 means both kinds; otherwise only the given kind is searched.
        const kinds = kind === 0 ? [BRICKS, SPYING] : [kind];
        const rows = kinds.flatMap(one => {
            const row = this.getZhenYingBanZhaunCfg(one);
            return row ? [{ kind: one, row }] : [];
        });
        // The first number of each entry is the id of an item that the task can give.
        const known = new Set(rows.flatMap(({ row }) => entriesOf(row.probability).map(([id]) => id)));
        const found =
            Object.values(gd.bag.bagDic)
                .filter(item => item && known.has(item.itemId))
                .at(-1)?.itemId ?? 0;
        if (!found) {
            // Nothing is left to show, so a tip still open is closed.
            if (uim.getUI(UIType.ZhenYingTips2)) uim.hide(UIType.ZhenYingTips2);
            return 0;
        }
        // Holds if no entry below names the item: the kind asked for, or spying when both were
        // searched.
        let foundKind = kind || SPYING;
        for (const { kind: rowKind, row } of rows)
            for (const [itemId, task = 0] of entriesOf(row.itemtaskid)) {
                // Each entry pairs an item with a task. The search goes on after a hit, so the
                // last fitting row decides the kind.
                if (itemId !== found) continue;
                foundKind = rowKind;
                // A task already among the daily ones isn't accepted a second time.
                if (!Object.values(gd.task.dailyTaskDic).some(info => info?.id === task)) TaskModel.ins().send8(task);
            }
        if (!uim.getUI(UIType.ZhenYingTips2)) uim.show(UIType.ZhenYingTips2, new UIData([found, foundKind]));
        // Sent even if the tip was open already, in which case the window isn't shown again with
        // the new item.
        this.sendNotif(Notif.campTaskItemFound, [found, foundKind]);
        return found;
    }

    addAssistData(record: In<262014>): void {
        this.assistDataArr.push({ endTime: DateUtil.serverNow() + CALL_LIFE, data: record });
        this.nextAssist();
    }

    /** Shows the oldest call that still stands, unless one is open. */
    nextAssist(): void {
        // The queue stays untouched while a tip is open; the calls in it wait for the next time
        // this method runs.
        if (uim.getUI(UIType.AssistTip3)) return;
        // shift takes a call out whether it is shown or not: expired ones are dropped here, and
        // the first valid one ends the search.
        for (let call = this.assistDataArr.shift(); call; call = this.assistDataArr.shift()) {
            if (call.endTime <= DateUtil.serverNow()) continue;
            uim.show(UIType.AssistTip3, new UIData(call));
            return;
        }
    }
}
