import type { Entity } from './Entity';

/** How many go in a frame, by how many wait. */
const QUOTAS = [
    [300, 188],
    [200, 88],
    [100, 58],
] as const;
const USUAL = 18;

/** Takes things apart a few in each frame, so that a map full of loot does not stop the game. */
export class EntityDisposeUtil {
    private static own: EntityDisposeUtil | undefined;
    private readonly _tasks: Entity[] = [];
    private _enabled = false;

    static get Instance(): EntityDisposeUtil {
        EntityDisposeUtil.own ??= new EntityDisposeUtil();
        return EntityDisposeUtil.own;
    }

    /** How many wait. */
    get size(): number {
        return this._tasks.length;
    }

    addTask(entity: Entity): void {
        if (!this._tasks.includes(entity)) this._tasks.push(entity);
        this._enabled = true;
    }

    /** For every frame. */
    update(_time: number): void {
        if (!this._enabled) return;
        const waiting = this._tasks.length;
        const [, quota] = QUOTAS.find(([above]) => waiting > above) ?? [0, USUAL];
        for (let done = 0; done < quota && this._tasks.length; done++) this._tasks.pop()?.dispose();
        this._enabled = this._tasks.length > 0;
    }

    disposeAll(): void {
        while (this._tasks.length) this._tasks.pop()?.dispose();
        this._enabled = false;
    }
}
