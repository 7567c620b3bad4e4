/*
 * Lists the pictures to load for the first view of the world, keyed by file.
 */
import type { ResourceConfig } from '#platform/loader';
import { GameDefine } from '#world/map/GameDefine';
import { plans } from '../maps/plans';
import { addressOf } from './cache';

const VIEW = { width: 1280, height: 720 };
const { MAP_TILE_WIDTH: WIDTH, MAP_TILE_HEIGHT: HEIGHT, MAP_GRID_WIDTH, MAP_GRID_HEIGHT } = GameDefine;

/** What a new player sees first of the world: the small picture of the first map, then the ground around him, nearest first. */
export function birthplace(): ResourceConfig['resources'] {
    const [{ id, columns, start }] = plans;
    const [x, y] = [start[0] * MAP_GRID_WIDTH, start[1] * MAP_GRID_HEIGHT];
    // Tiles are numbered row by row, so a partly filled last column still counts as a whole one.
    const inRow = Math.ceil((columns * MAP_GRID_WIDTH) / WIDTH);
    const tiles: { index: number; distance: number }[] = [];
    // Starts with the row that holds the view's upper edge, so tiles cut by an edge are included.
    for (let row = Math.floor((y - VIEW.height / 2) / HEIGHT); row * HEIGHT < y + VIEW.height / 2; row++)
        for (let column = Math.floor((x - VIEW.width / 2) / WIDTH); column * WIDTH < x + VIEW.width / 2; column++) {
            // Measured to the middle of the tile, hence the halves.
            const distance = Math.hypot((column + 0.5) * WIDTH - x, (row + 0.5) * HEIGHT - y);
            tiles.push({ index: row * inRow + column, distance });
        }
    // The order survives into the result, since `Object.fromEntries` keeps such text keys as they
    // were inserted.
    tiles.sort((a, b) => a.distance - b.distance);
    const files = [`mapimg/${id}.jpg`, ...tiles.map(({ index }) => `map/${id}/${index}.jpg`)];
    return Object.fromEntries(files.map(file => [file, { type: 'image', url: addressOf(`assets/${file}`) }]));
}
