import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { Long } from '#net/messages/Long';
import { DropEntity } from '#world/entities/DropEntity';
import { GameObjectCreator } from '#world/entities/GameObjectCreator';
import { DirectionUtil } from '#world/map/DirectionUtil';
import { GameDefine } from '#world/map/GameDefine';

type Offset = readonly [x: number, y: number];
type Thing = { itemId: number; count: number };

/** The layer of what lies on the ground. */
const GROUND = 3;

/** Cells around the player from (-k, -k - 1) to (k, k), beginning above, and on to the right. */
function ring(k: number): Offset[] {
    const size = 2 * k;
    const along = (length: number, cell: (at: number) => Offset): Offset[] =>
        Array.from({ length }, (_, at) => cell(at));
    return [
        ...along(size, at => [at - k + 1, -k - 1]),
        ...along(size + 1, at => [k, at - k]),
        ...along(size, at => [k - 1 - at, k]),
        ...along(size + 1, at => [-k, k - 1 - at]),
    ];
}

/** Where so many things lie around the player, ring by ring; the first one lies right behind it. */
export function scatter(count: number): Offset[] {
    const cells: Offset[] = [count > 1 ? [0, -1] : [-1, -1]];
    for (let k = 1; cells.length < count; k++) cells.push(...ring(k));
    return cells.slice(0, count);
}

/** Puts a thing on the ground that is there for the eye only. `flies`: it goes to the player after a moment. */
export function drop(thing: Thing, gridX: number, gridY: number, flies: boolean, isShowBeam = true): DropEntity {
    const { MAP_GRID_WIDTH: width, MAP_GRID_HEIGHT: height } = GameDefine;
    const middle = (x: number, y: number) => [(x + 0.5) * width, (y + 0.5) * height] as const;
    const [x, y] = middle(gridX, gridY);
    const entity = DropEntity.pool.pop();
    entity.reset(Long.Zero);
    entity.createComponents(Object.assign(GameObjectCreator.createDrop(thing), { gridX, gridY, isShowBeam }));
    emIns.enterToMapLayer(entity, GROUND);
    Object.assign(entity, { x, y });
    const { firstPlayer } = emIns;
    if (flies && firstPlayer) {
        const [aheadX, aheadY] = DirectionUtil.addNode(firstPlayer.gridX, firstPlayer.gridY, firstPlayer.dir);
        entity.doTween(x, y, gd.player.uid, ...middle(aheadX, aheadY));
    }
    entity.addToView();
    return entity;
}
