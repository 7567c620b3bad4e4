/*
 * Measures how much script time a crowded scene takes per frame, compared with plain display
 * objects that show the same kind of picture. `benchScene` swaps the content for painted pictures,
 * fills a map with walking and striking figures and runs frames until everything has loaded. A
 * `Replay` then mirrors the stage and notes what changes from frame to frame. Scene and replay are
 * timed in turns, and the graphics card is emptied after each frame so that neither pays for the
 * other's work. Figures derive their behaviour from their seed instead of chance.
 */
import { cm } from '#core/cm';
import type { ARPGInstanceBase } from '#core/contracts/types';
import { GameTime } from '#core/GameTime';
import { emIns, provide } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { row } from '#core/tables/Row';
import { clock } from '#platform/clock';
import { Container, Sprite, type Texture } from '#platform/display';
import { frame } from '#platform/frame';
import { loader } from '#platform/loader';
import { stage } from '#platform/stage';
import { ActionLoader } from './avatar/ActionLoader';
import { AnimationPlayer } from './avatar/AnimationPlayer';
import { Action } from './avatar/actions';
import { SkinConfig } from './avatar/SkinConfig';
import { SkinSorts } from './avatar/SkinSorts';
import { GameSceneManager } from './scene/GameSceneManager';
import { provideControllers } from './scene/mapControllers';

const FRAME = 1000 / 60;
/** Browsers round their clocks: so many frames are measured together, in turns with the bare ones. */
const AT_ONCE = 50;
/**
 * With two turns, `undisturbed` picks index floor(2 / 10) = 0, the quicker of the two averages.
 */
const TURNS = 2;
const SIDE = 2048;
const MAP = 103;
/** Body, weapon and head: 12 outfits. */
const MODELS = Array.from({ length: 12 }, (_, i) => 9003 + i);

/** A figure that walks about, turns and strikes, as in a fight. */
class Fighter {
    readonly figure = AnimationPlayer.create();
    private turnAt = 0;
    private speedX = 0;
    private speedY = 0;

    constructor(
        private readonly seed: number,
        private readonly width: number,
        private readonly height: number,
    ) {
        const sorts = SkinSorts;
        // Three neighbouring outfits per figure: seed 1 wears 9006, 9007 and 9008. With 12 models
        // the outfits repeat after four figures.
        for (const [at, layer] of [1, 2, 5].entries()) {
            this.figure.addType(layer, MODELS[(seed * 3 + at) % MODELS.length] ?? 0);
        }
        this.figure.setSortMethod(
            true,
            sorts.dir_type_sort,
            sorts.attack_dir_type_sort,
            sorts.run_dir_type_sort,
            sorts.attack2_dir_type_sort,
            sorts.dir_type_sort2,
        );
        this.figure.x = (seed * 397) % width;
        this.figure.y = (seed * 211) % height;
        this.figure.addToParent(GameSceneManager.Instance.roleLayer);
    }

    update(time: GameTime): void {
        const { figure } = this;
        if (time.totalGameTime >= this.turnAt) {
            // The pause is fixed per figure and lies between 400 and 1099 ms, 531 for seed 1. This
            // spreads the turns over many frames instead of heaping them on one.
            this.turnAt = time.totalGameTime + 400 + ((this.seed * 131) % 700);
            const direction = (figure.direction + 3 + this.seed) % 8;
            const strikes = (this.seed + Math.floor(this.turnAt / 1000)) % 3 === 0;
            // Direction 2 is angle 0, to the right; 4 points down, as y grows downwards, and 0
            // points up.
            const angle = ((direction - 2) * Math.PI) / 4;
            this.speedX = strikes ? 0 : 3.7 * Math.cos(angle);
            this.speedY = strikes ? 0 : 3.7 * Math.sin(angle);
            figure.setAction(strikes ? Action.attack : Action.move, direction, strikes);
        }
        // The width is added before `%` because a negative number would stay negative: from x = 2
        // with a speed of -3.7, the figure comes back in at width - 1.7.
        figure.x = (figure.x + this.speedX + this.width) % this.width;
        figure.y = (figure.y + this.speedY + this.height) % this.height;
        figure.render(time);
    }
}

/**
 * Has just `init` and `dispose`. The cast in `benchScene` hides this from the compiler, so a call
 * to another controller method would fail only when it runs.
 */
class NoController {
    init(): void {}

    dispose(): void {}
}

/**
 * Holds the values of the moment it was recorded, so it can run many frames later. The changes
 * must run in the order of recording, since each builds on the ones before.
 */
type Change = () => void;

/** A bare copy of everything below a container, and for each frame what changes in it. */
class Replay {
    readonly root: Container;
    private readonly copies = new Map<Container, Container>();

    constructor(private readonly source: Container) {
        this.root = this.copyOf(source);
        // The first record compares with untouched copies and so yields the whole tree. Running it
        // at once brings the copy level with its source.
        for (const change of this.record()) change();
    }

    /** What has changed since the last call. */
    record(): Change[] {
        const changes: Change[] = [];
        this.compare(this.source, changes);
        return changes;
    }

    private copyOf(node: Container): Container {
        let copy = this.copies.get(node);
        if (!copy) {
            copy = node instanceof Sprite ? new Sprite() : new Container({ isRenderGroup: node.isRenderGroup });
            // These four are taken once, when the copy is made. `compare` follows only position,
            // scale, texture and children.
            copy.blendMode = node.blendMode;
            copy.tint = node.tint;
            copy.alpha = node.alpha;
            copy.skew.copyFrom(node.skew);
            this.copies.set(node, copy);
            // Has to match a newly made container, or the first comparison would miss a
            // difference. The `null` differs from every texture, so the first one is always set.
            this.known.set(copy, { x: 0, y: 0, scaleX: 1, scaleY: 1, texture: null, children: [] });
        }
        return copy;
    }

    /**
     * The constructor already needs this map through `copyOf`. That works because field
     * initialisers run before the constructor's body, wherever they stand in the class.
     */
    private readonly known = new Map<Container, Known>();

    private compare(node: Container, changes: Change[]): void {
        const copy = this.copyOf(node);
        const known = this.known.get(copy);
        if (!known) return;
        const { x, y } = node;
        const { x: scaleX, y: scaleY } = node.scale;
        if (x !== known.x || y !== known.y) changes.push(() => copy.position.set(x, y));
        if (scaleX !== known.scaleX || scaleY !== known.scaleY) changes.push(() => copy.scale.set(scaleX, scaleY));
        if (node instanceof Sprite && copy instanceof Sprite && node.texture !== known.texture) {
            const { texture } = node;
            known.texture = texture;
            changes.push(() => {
                copy.texture = texture;
            });
        }
        Object.assign(known, { x, y, scaleX, scaleY });
        const children = node.children.map(child => this.copyOf(child));
        if (children.some((child, index) => child !== known.children[index])) {
            // The same copies in another order, as when [a, b, c] becomes [b, a, c], are only
            // rearranged. A newcomer has the whole list hung up anew.
            if (known.children.every(child => children.includes(child)) && children.length === known.children.length)
                changes.push(() => reorder(copy, children));
            else {
                changes.push(() => {
                    copy.removeChildren();
                    copy.addChild(...children);
                });
            }
            known.children = children;
        }
        for (const child of node.children) this.compare(child, changes);
    }
}

/**
 * The state a copy has once all recorded changes have run, which may be ahead of what it shows
 * now. `children` holds copies, not the source's nodes.
 */
interface Known {
    x: number;
    y: number;
    scaleX: number;
    scaleY: number;
    texture: Texture | null;
    children: Container[];
}

/** The cheapest way to another order. */
function reorder(container: Container, children: Container[]): void {
    // Writes straight into the list and never shortens it, so `children` must be the same members
    // in a new order.
    children.forEach((child, at) => {
        container.children[at] = child;
    });
    // Writing into the list tells the renderer nothing; without this flag it could go on drawing
    // the old order. A container that is no render group itself belongs to the one above it.
    const group = container.renderGroup ?? container.parentRenderGroup;
    if (group) group.structureDidChange = true;
}

/** Serves painted stand-ins for all sheets and ground pictures, so that the bench needs no content. */
function paintContent(): () => void {
    const { version } = loader;
    const paint = (width: number, height: number, colour: string): string => {
        const canvas = document.createElement('canvas');
        Object.assign(canvas, { width, height });
        const context = canvas.getContext('2d');
        if (context) {
            context.fillStyle = colour;
            context.fillRect(0, 0, width, height);
        }
        return canvas.toDataURL();
    };
    // Six frames of 60 side by side fill the 360 by 100 sheet painted below; change both together.
    const frames = Array.from({ length: 6 }, (_, i) => ({
        x: i * 60,
        y: 0,
        w: 60,
        h: 100,
        sx: 30,
        sy: 90,
        ox: 0,
        oy: 0,
    }));
    const models = Object.fromEntries(MODELS.map(model => [model, { actions: [1, 3, 4], directions: 5 }]));
    const json = (data: unknown): string => `data:application/json,${encodeURIComponent(JSON.stringify(data))}`;
    loader.version = {
        getVirtualUrl(name) {
            if (name.endsWith('models.json')) return json(models);
            if (name.includes('/anim/')) {
                // The hue comes from the letters of the name, so it is the same on every run: "a"
                // and "b" would give (97 + 98) * 37 % 360 = 15.
                const colour = `hsl(${[...name].reduce((sum, letter) => sum + letter.charCodeAt(0) * 37, 0) % 360} 60% 50%)`;
                return name.endsWith('.json') ? json({ rate: 12, frames }) : paint(360, 100, colour);
            }
            return name.endsWith('.jpg') ? paint(512, 256, '#4a6a3a') : name;
        },
    };
    return () => {
        loader.version = version;
    };
}

/** What a frame costs while the machine does nothing else: one of the quickest. */
const undisturbed = (times: number[]): number => times.sort((a, b) => a - b)[Math.floor(times.length / 10)] ?? 0;

/** Waits until the graphics card has drawn everything: a full queue would stop whoever is measured next. */
function drain(): void {
    const gl = document.querySelector('canvas')?.getContext('webgl2');
    // Reading a pixel back makes the script wait until the queued drawing is done; the value
    // itself is dropped.
    gl?.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, new Uint8Array(4));
}

/** Script time of a frame, of so many in a row. */
function measure(draw: (at: number) => void): number {
    let spent = 0;
    for (let at = 0; at < AT_ONCE; at++) {
        // Only `draw` lies between the two readings. The drain stays outside, so waiting for the
        // graphics card is not counted as script time.
        const begin = performance.now();
        draw(at);
        spent += performance.now() - begin;
        drain();
    }
    return spent / AT_ONCE;
}

interface SceneBench {
    /** Script time of a frame in ms: the scene, and a bare program that draws the same pictures. */
    scene: number;
    bare: number;
    /**
     * `scene` divided by `bare`: 3 ms against 1.5 ms gives 2.
     */
    ratio: number;
}

/** A fight of `count` figures on the screen against a bare replay of the same picture. Needs a started stage. */
export async function benchScene(count = 200): Promise<SceneBench> {
    const restore = paintContent();
    await SkinConfig.load();
    const scene = GameSceneManager.Instance;
    const firstPlayer = { x: stage.width / 2, y: stage.height / 2 };
    provide({ GameSceneManager: { Instance: scene }, emIns: { ...emIns, firstPlayer } as never });
    provideControllers({ ARPGInstanceBase: NoController as never as new () => ARPGInstanceBase });
    cm.map[MAP] = row('map', { id: MAP, width: SIDE, height: SIDE, img: 'map' });
    baseLayer.initContainer(stage.root);
    scene.initCompnents();
    scene.initMap(MAP);
    const fighters = Array.from({ length: count }, (_, i) => new Fighter(i, stage.width, stage.height));
    const time = new GameTime();
    const stop = frame.add('update', () => {
        time.totalGameTime = clock.now;
        for (const fighter of fighters) fighter.update(time);
    });
    const next = (): void => frame.run(clock.now + FRAME);
    scene.enter();
    // At least 200 frames, about 3.3 s at this pace, and longer while sheets are still loading.
    // The timeout gives the browser a turn; without it the loads could not finish.
    for (let at = 0; at < 200 || ActionLoader.Instance.pending > 0; at++) {
        next();
        await new Promise(resolve => setTimeout(resolve));
    }
    const replay = new Replay(stage.root);
    const [ours, bare]: [number[], number[]] = [[], []];
    for (let turn = 0; turn < TURNS; turn++) {
        ours.push(measure(next));
        // Brings the copy up to date with the 50 frames just measured, so that the recording below
        // starts from the same picture.
        for (const change of replay.record()) change();
        // Runs 50 more frames untimed and keeps the changes of each apart. The replay is then
        // timed on these, without the cost of finding them.
        const recorded = Array.from({ length: AT_ONCE }, () => {
            next();
            return replay.record();
        });
        bare.push(
            measure(at => {
                for (const change of recorded[at] ?? []) change();
                stage.renderer?.render(replay.root);
            }),
        );
    }
    // The update goes first, so that no frame moves a figure that has been disposed of.
    stop();
    for (const { figure } of fighters) figure.dispose();
    scene.destroy();
    // Destroys the copies but not their textures, which they share with the scene's own sprites.
    replay.root.destroy({ children: true });
    restore();
    const [scripted, drawn] = [undisturbed(ours), undisturbed(bare)];
    return { scene: scripted, bare: drawn, ratio: scripted / drawn };
}
