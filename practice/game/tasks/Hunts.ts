import { dayNumber } from '../activities/calendar';
import type { HuntData, HuntTask, Share } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Hunt, TaskProgress } from '../Role';
import { REASON } from '../role/Bag';
import { HUNT, STATE, taskBean } from './progress';

/** Tasks this many levels below the hardest that a player can do are not dealt any more. */
const TOO_EASY = 5;

interface Dealt {
    type: number;
    data: HuntData;
    hunt: Hunt;
    progress: TaskProgress;
    task: HuntTask;
}

const isUnderWay = ({ state }: TaskProgress): boolean => state === STATE.accepted || state === STATE.done;

/** Daily tasks, dealt by chance: for the sect, against demons, and against those who lead the monsters. */
export class Hunts {
    constructor(private readonly server: GameServer) {}

    /** Nobody asks for the demon hunt: clients hear of it when they enter and when it changes. */
    welcome(player: Player): void {
        this.show(player, HUNT.demon);
    }

    show(player: Player, type: number): void {
        const hunt = this.today(player, type);
        if (!hunt) return;
        const { session } = player;
        const taskList = hunt.tasks.map(progress => taskBean(player, progress, this.taskOf(type, progress.id)));
        if (type === HUNT.demon)
            return session.send(102016, { taskBean: taskList[0] ?? null, leftAcceptCount: hunt.left });
        session.send(102007, { leftFreeRefreshCount: hunt.freeDeals, leftAcceptCount: hunt.left, taskList });
        if (type !== HUNT.sect) this.remindOfSect(player);
    }

    /** Everything that was dealt and is not handed in. */
    *current(player: Player): Generator<Dealt> {
        for (const [key, hunt] of Object.entries(player.role.hunts)) {
            const type = Number(key);
            const data = this.server.data.hunts.get(type);
            for (const progress of hunt.tasks) {
                const task = this.taskOf(type, progress.id);
                if (data && task && progress.state !== STATE.handedIn) yield { type, data, hunt, progress, task };
            }
        }
    }

    /** False: it is no daily task. */
    accept(player: Player, id: number): boolean {
        return this.handle(player, id, dealt => {
            const { hunt, progress, type } = dealt;
            if (progress.state !== STATE.offered) return '当前不能接取该任务';
            if (hunt.left <= 0) return '今日任务次数已用完';
            if (hunt.tasks.some(isUnderWay)) return '请先完成进行中的任务';
            Object.assign(progress, { state: STATE.accepted, counts: {} });
            this.tell(player, dealt);
            this.show(player, type);
        });
    }

    /** Gives the reward, or several for a price. */
    claim(player: Player, id: number, times: number): boolean {
        return this.handle(player, id, dealt => {
            const { type, hunt, progress, task } = dealt;
            if (progress.state !== STATE.done) return '任务尚未完成';
            if (times !== 1 && times !== task.multiple?.times) return '不能多倍领取';
            const rewards = task.rewards.map(({ itemId, count }) => ({ itemId, count: count * times }));
            if (!player.bag.takes(rewards, true)) return '背包空间不足';
            if (times > 1 && !this.pay(player, task.multiple?.price)) return;
            for (const { itemId, count } of rewards) player.bag.give(itemId, count, true);
            progress.state = STATE.handedIn;
            hunt.left--;
            this.server.bagChanged(player, REASON.plain);
            this.server.growth.gain(player, task.experience * times);
            this.tell(player, dealt);
            this.show(player, type);
        });
    }

    /** Does a task at once, for a price. */
    finish(player: Player, id: number): void {
        this.handle(player, id, dealt => {
            const { data, progress, task, type } = dealt;
            if (progress.state !== STATE.accepted) return '请先接取任务';
            if (!data.shortcut || player.role.level < data.shortcut.level) return '当前不能立即完成';
            if (!this.pay(player, data.shortcut)) return;
            for (const goal of task.goals) progress.counts[goal.id] = goal.count;
            progress.state = STATE.done;
            this.tell(player, dealt);
            this.show(player, type);
        });
    }

    /** What is under way is given up. */
    dealAnew(player: Player, type: number): void {
        const hunt = this.today(player, type);
        const data = this.server.data.hunts.get(type);
        if (!hunt || !data) return;
        if (hunt.left <= 0) return player.session.refuse('今日任务次数已用完');
        if (hunt.freeDeals > 0) hunt.freeDeals--;
        else if (!this.pay(player, data.deal)) return;
        if (hunt.tasks.some(isUnderWay)) player.session.send(102027, type);
        hunt.tasks = this.deal(player, data);
        this.show(player, type);
    }

    /** Something has been counted towards a task. */
    counted(player: Player, progress: TaskProgress): void {
        if (player.role.hunts[HUNT.demon]?.tasks.includes(progress)) this.show(player, HUNT.demon);
    }

    /** Runs `act` for a task that was dealt; it answers why that can't be done. False: it is no daily task. */
    private handle(player: Player, id: number, act: (dealt: Dealt) => string | undefined): boolean {
        const isDaily = [...this.server.data.hunts.values()].some(({ tasks }) => tasks.some(task => task.id === id));
        if (!isDaily) return false;
        const dealt = [...this.current(player)].find(({ task }) => task.id === id);
        const refusal = dealt ? act(dealt) : '该任务已刷新';
        if (refusal) player.session.refuse(refusal);
        return true;
    }

    private pay(player: Player, price: Share | null | undefined): boolean {
        return Boolean(price && this.server.charge(player, price.itemId, price.count));
    }

    private tell(player: Player, { progress, task }: Dealt): void {
        player.session.send(102001, taskBean(player, progress, task));
    }

    /** Clients take what a list has under way for the sect's task. */
    private remindOfSect(player: Player): void {
        const sect = [...this.current(player)].find(({ type, progress }) => type === HUNT.sect && isUnderWay(progress));
        if (sect) this.tell(player, sect);
        else player.session.send(102027, HUNT.sect);
    }

    private taskOf(type: number, id: number): HuntTask | undefined {
        return this.server.data.hunts.get(type)?.tasks.find(task => task.id === id);
    }

    /** The counts begin anew each day; what is under way goes on. */
    private today(player: Player, type: number): Hunt | undefined {
        const data = this.server.data.hunts.get(type);
        if (!data) return undefined;
        const day = dayNumber(this.server.date);
        const known = player.role.hunts[type];
        const hunt = known?.day === day ? known : { day, left: data.perDay, freeDeals: data.freeDeals, tasks: [] };
        if (known && known !== hunt && known.tasks.some(isUnderWay)) hunt.tasks = known.tasks;
        player.role.hunts[type] = hunt;
        if (hunt.left > 0 && hunt.tasks.every(({ state }) => state === STATE.handedIn))
            hunt.tasks = this.deal(player, data);
        return hunt;
    }

    private deal({ role }: Player, { tasks, offered }: HuntData): TaskProgress[] {
        const open = tasks.filter(({ level }) => level <= role.level);
        const hardest = Math.max(...open.map(({ level }) => level));
        const left = open.filter(({ level }) => level > hardest - TOO_EASY);
        return Array.from({ length: Math.min(offered, left.length) }, () => {
            const at = this.draw(left);
            const [task] = left.splice(at, 1);
            return { id: task?.id ?? 0, state: STATE.offered, counts: {} };
        });
    }

    /** The place of one of them, by their weights. */
    private draw(tasks: readonly HuntTask[]): number {
        let luck = this.server.random() * tasks.reduce((sum, { weight }) => sum + weight, 0);
        const found = tasks.findIndex(({ weight }) => {
            luck -= weight;
            return luck < 0;
        });
        return Math.max(0, found);
    }
}
