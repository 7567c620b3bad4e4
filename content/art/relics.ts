/*
 * Draws a weapon by itself as a film of one full turn and writes its sheet and picture. The weapon
 * is built once, in the hand of a skeleton that is never added to the model; then only the camera
 * moves around it.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { ACTIONS, DOWN } from './figures/actions';
import { POSES } from './figures/pose';
import { MALE, Skeleton } from './figures/Skeleton';
import { type Weapon, weapon } from './figures/weapons';
import { bounds, draw, type Picture } from './render/draw';
import { Model } from './render/Model';
import { encode, pack } from './sheet';

const FRAMES = 16;
const RATE = 8;
const PITCH = 12;
/** The room for a weapon, in pixels. */
const [WIDEST, HIGHEST] = [150, 176];

/** Draws a weapon upright and slowly turning. */
export async function makeRelic(id: number, look: Weapon, out: string): Promise<void> {
    const folder = path.join(out, 'assets/anim', String(id));
    await mkdir(folder, { recursive: true });
    const { sheet, picture } = pack(turning(look), RATE);
    const file = path.join(folder, `${id}_${ACTIONS.preview.id}_${DOWN}`);
    await writeFile(`${file}.png`, await encode(picture));
    await writeFile(`${file}.json`, JSON.stringify(sheet));
}

function turning(look: Weapon): Picture[] {
    const model = new Model();
    const body = new Skeleton({ ...POSES.stand(0), lean: 0, weapon: [0, 1, 0] }, MALE, DOWN);
    weapon(look)(model, body);
    const { left, right, top, bottom } = bounds(model, { pitch: PITCH });
    // One scale for the whole turn, taken from the view at yaw 0, so the weapon doesn't change its
    // size between frames.
    const scale = Math.min(WIDEST / (right - left), HIGHEST / (bottom - top));
    const [x, , z] = body.sides[0].hand;
    return Array.from({ length: FRAMES }, (_, frame) => {
        const yaw = (360 / FRAMES) * frame;
        const angle = (yaw * Math.PI) / 180;
        const picture = draw(model, { yaw, pitch: PITCH, scale, samples: 2 });
        // it turns around its own grip, and stands on its lower end
        const grip = Math.round((x * Math.cos(angle) + z * Math.sin(angle)) * scale);
        // `picture.x` belongs to the axis of the model, so the distance of the hand from it is
        // added. At frame 4 the yaw is 90 degrees and that distance is z * scale.
        return { ...picture, x: picture.x + grip, y: picture.height };
    });
}
