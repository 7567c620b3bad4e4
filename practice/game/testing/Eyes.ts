import type { In } from '#net/messages/catalogue';
import type { BagItem } from '#net/messages/records/BagItem';
import type { Spot } from '../data';
import type { Heard } from './Client';

export interface Seen extends Spot {
    readonly lid: number;
    /** Of monsters. */
    readonly breed: number;
    hp: number;
    x: number;
    y: number;
}

/** Tasks of the main line have lower numbers, those of the chapters higher ones; between them lie those of events. */
const [MAIN_LINE, CHAPTERS] = [50_000, 200_000];

/** What a client knows: all of it from messages. */
export class Eyes {
    uid = 0;
    map = 0;
    x = 0;
    y = 0;
    hp = 1;
    maxHp = 1;
    mp = 0;
    level = 1;
    deaths = 0;
    kills = 0;
    readonly monsters = new Map<number, Seen>();
    /** Townsfolk and others who stand in the way. */
    readonly npcs = new Map<number, Spot>();
    readonly drops = new Map<number, Spot & { readonly owner: number }>();
    readonly bag = new Map<number, BagItem>();
    readonly coins = new Map<number, number>();
    /** Position -> thing. */
    readonly worn = new Map<number, number>();
    readonly skills = new Set<number>();
    /** Skill, and group of things -> the server's date from which it is ready. */
    readonly skillsReady = new Map<number, number>();
    readonly thingsReady = new Map<number, number>();
    readonly tasks = new Map<number, In<102001>>();
    /** A step has been refused, or the player was put somewhere. */
    wasMoved = false;
    readonly refusals: string[] = [];

    take({ id, data }: Heard): void {
        switch (id) {
            case 1006:
                this.uid = data.uid.toNumber();
                break;
            case 7002:
                this.refusals.push(data);
                break;
            case 8002:
                this.level = data.level;
                break;
            case 8004:
                this.level = data.curLevel;
                break;
            case 8068:
                for (const rest of data) if (rest) this.thingsReady.set(rest.key.toNumber(), rest.endTime.toNumber());
                break;
            case 9002:
                for (const skill of data.skillInfo) if (skill?.level) this.skills.add(skill.skillId);
                break;
            case 9004:
                if (data.skillBean) this.skills.add(data.skillBean.skillId);
                break;
            case 10002:
                this.bag.clear();
                this.takeThings(data.itemList, data.coinList);
                break;
            case 10003:
                for (const lid of data.removedIdList) this.bag.delete(lid.toNumber());
                this.takeThings(data.itemList, data.coinList);
                break;
            case 13005:
                for (const change of data.equipChange) {
                    if (change?.changeEquip) this.worn.set(change.equipIndex, change.changeEquip.itemId);
                    else if (change) this.worn.delete(change.equipIndex);
                }
                break;
            case 102001:
                if (data.taskId < MAIN_LINE) this.tasks.set(1, data);
                else if (data.taskId > CHAPTERS) this.tasks.set(202, data);
                break;
            case 102003:
                if (data.mainTaskData) this.tasks.set(1, data.mainTaskData);
                for (const other of data.otherTaskDataList)
                    if (other?.taskDataBean) this.tasks.set(other.taskType, other.taskDataBean);
                break;
            case 69005:
                this.skillsReady.set(data.skillId, data.endTime.toNumber());
                break;
            case 69009:
                this.mp = data.inner.toNumber();
                break;
            default:
                this.takeMap({ id, data } as Heard);
        }
    }

    private takeMap({ id, data }: Heard): void {
        switch (id) {
            case 67101:
                Object.assign(this, { map: data.mapId, x: data.x, y: data.y, wasMoved: true });
                for (const all of [this.monsters, this.npcs, this.drops]) all.clear();
                break;
            case 67102:
                this.takeView(data);
                break;
            case 67103: {
                const monster = this.monsters.get(data.lid.toNumber());
                if (monster) Object.assign(monster, { x: data.x, y: data.y });
                break;
            }
            case 67104:
            case 67105:
                if (data.lid.toNumber() !== this.uid) break;
                Object.assign(this, { x: data.x, y: data.y, wasMoved: true });
                if ('hp' in data) this.hp = data.hp.toNumber();
                break;
            case 67114:
                if (data.lid.toNumber() !== this.uid) break;
                for (const update of data.updateList) {
                    if (update?.updateType === 1) this.maxHp = update.value.toNumber();
                    if (update?.updateType === 2) this.hp = update.value.toNumber();
                }
                break;
            case 69004: {
                const lid = data.lid.toNumber();
                const monster = this.monsters.get(lid);
                if (monster) monster.hp = data.hp.toNumber();
                if (lid === this.uid)
                    Object.assign(this, {
                        hp: data.hp.toNumber(),
                        maxHp: data.maxHp.toNumber(),
                        mp: data.mp.toNumber(),
                    });
                break;
            }
            case 69006:
                if (data.lid.toNumber() === this.uid) this.deaths++;
                else if (data.killerId.toNumber() === this.uid) this.kills++;
                break;
        }
    }

    private takeView(view: In<67102>): void {
        for (const lid of view.exitIdList)
            for (const all of [this.monsters, this.npcs, this.drops]) all.delete(lid.toNumber());
        for (const player of view.addPlayers)
            if (player?.lid.toNumber() === this.uid)
                Object.assign(this, {
                    hp: player.hp.toNumber(),
                    maxHp: player.maxHp.toNumber(),
                    mp: player.inner.toNumber(),
                });
        for (const npc of view.addNpcs) if (npc) this.npcs.set(npc.lid.toNumber(), { x: npc.x, y: npc.y });
        for (const drop of view.addItems)
            if (drop) this.drops.set(drop.lid.toNumber(), { x: drop.x, y: drop.y, owner: drop.ownerId.toNumber() });
        for (const monster of view.addMonsters) {
            if (!monster) continue;
            const { x, y, mid } = monster;
            const lid = monster.lid.toNumber();
            this.monsters.set(lid, { lid, breed: mid, x, y, hp: monster.hp.toNumber() });
        }
    }

    private takeThings(things: In<10003>['itemList'], coins: In<10003>['coinList']): void {
        for (const thing of things) if (thing) this.bag.set(thing.lid.toNumber(), thing);
        for (const coin of coins) if (coin) this.coins.set(coin.itemId, coin.count.toNumber());
    }
}
