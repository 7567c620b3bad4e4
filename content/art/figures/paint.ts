import type { Drawing, Wearer } from '../data/catalog';
import type { Monster } from '../data/monsters';
import { draw, type Picture, type View } from '../render/draw';
import { Model } from '../render/Model';
import { ACTIONS, type ActionName, type Direction } from './actions';
import { banner } from './banner';
import { bat } from './bat';
import { beast, type Creature, motionOf } from './beast';
import { bones } from './bones';
import { chest } from './chest';
import { hair } from './hair';
import { headgear } from './headgear';
import { buildOf, dressed, person, together } from './person';
import { POSES } from './pose';
import { type Build, MALE, type Part, Skeleton } from './Skeleton';
import { snake } from './snake';
import { tombstone } from './tombstone';
import { weapon } from './weapons';
import { wings } from './wings';

/** Draws one frame of a model. */
export type Painter = (action: ActionName, index: number, direction: Direction) => Picture;

const SCALE = 1.08;
/** Windows show figures large and more from the front. */
const PREVIEW: View = { pitch: 20, scale: 2.7, samples: 2 };
/** Giants have broad shoulders and small heads. */
const GIANT: Build = { ...MALE, head: 11.8, shoulders: 15 };

/** The memory that all models are built in, one after the other. */
const model = new Model();

const isInWindow = (action: ActionName): action is 'preview' | 'alone' => action === 'preview' || action === 'alone';

function viewOf(action: ActionName, index: number, direction: Direction, size = 1): View {
    if (isInWindow(action)) return PREVIEW;
    // who falls away from the viewer turns, or one would see soles
    const turned = action === 'die' ? Math.min(1, index / 3) * 55 : 0;
    return { yaw: (4 - direction) * 45 + turned, scale: SCALE * size, samples: size > 1.3 ? 2 : 3 };
}

interface Layer {
    part: Part;
    /** What stands before or in it and is left out, and from which directions it is not. */
    hider?: Part;
    freeFrom?: Direction;
    hiderLead?: number;
    build: Build;
    size?: number;
}

function body({ part, hider, freeFrom, hiderLead = 0, build, size }: Layer): Painter {
    return (action, index, direction) => {
        const phase = index / ACTIONS[action].frames;
        const pose = POSES[isInWindow(action) ? 'stand' : action](phase);
        const skeleton = new Skeleton({ ...pose, phase }, build, direction);
        model.clear();
        if (hider && direction !== freeFrom && action !== 'alone') model.holdOut(() => hider(model, skeleton));
        part(model, skeleton);
        return draw(model, { ...viewOf(action, index, direction, size), hiderLead });
    };
}

function creature(build: Creature): Painter {
    return (action, index, direction) => {
        model.clear();
        build(model, motionOf(action, index, ACTIONS[action].frames, direction));
        return draw(model, viewOf(action, index, direction, 1.02));
    };
}

/** What stands there is seen from its front, and does not move. */
const still =
    (build: (model: Model) => void): Painter =>
    () => {
        model.clear();
        build(model);
        return draw(model, { scale: 1.2 * SCALE, pitch: 24 });
    };

const THINGS = { tombstone, chest };

function monster(entry: Monster): Painter {
    if ('beast' in entry) return creature(beast(entry.beast));
    if ('snake' in entry) return creature(snake(entry.snake));
    if ('bat' in entry) return creature(bat(entry.bat));
    if ('banner' in entry) return still(banner);
    if ('person' in entry) {
        const { size = 1 } = entry;
        return body({ part: person(entry.person), build: size > 1 ? GIANT : buildOf(entry.person.face), size });
    }
    const parts = [bones(entry.bones)];
    if (entry.headgear) parts.push(headgear(entry.headgear));
    if (entry.weapon) parts.push(weapon(entry.weapon));
    return body({ part: together(parts), build: MALE });
}

const whole = (wearer: Wearer): Part =>
    wearer.hair ? together([dressed(wearer), hair(wearer.hair)]) : dressed(wearer);

/** The painter of a model that is built of solids. */
export function painter(drawing: Exclude<Drawing, { effect: unknown }>): Painter {
    if ('body' in drawing) return body({ part: dressed(drawing.body), build: buildOf(drawing.body.face) });
    if ('monster' in drawing) return monster(drawing.monster);
    if ('thing' in drawing) return still(THINGS[drawing.thing]);
    if ('person' in drawing) return body({ part: person(drawing.person), build: buildOf(drawing.person.face) });
    const { on } = drawing;
    const build = buildOf(on.face);
    if ('hair' in drawing) return body({ part: hair(drawing.hair), hider: dressed(on), build });
    if ('headgear' in drawing) return body({ part: headgear(drawing.headgear), hider: dressed(on), build });
    // seen from behind, the client draws weapons below the body
    if ('weapon' in drawing) return body({ part: weapon(drawing.weapon), hider: whole(on), freeFrom: 0, build });
    // the client adds wings to what lies below: they must never touch the body
    return body({ part: wings(drawing.wings), hider: whole(on), hiderLead: 500, build });
}
