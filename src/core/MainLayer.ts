import { Group } from '#kit/Group';
import type { Container } from '#platform/display';

/** The layers of the screen from the bottom up. Offers and talks stay below the windows that the player opens. */
const LAYERS = ['scene', 'main', 'special', 'npc', 'pop', 'gains', 'tips', 'cover', 'errors', 'alerts'] as const;
type LayerName = (typeof LAYERS)[number];

/** The layer of ui types by number; all others belong to the main screen. */
const BY_TYPE: readonly (readonly [first: number, last: number, layer: LayerName])[] = [
    [11, 11, 'cover'], // the loading view
    [198, 198, 'pop'],
    [228, 228, 'pop'], // the list of targets
    [237, 799, 'pop'],
    [800, 800, 'npc'],
    [803, 803, 'tips'],
    [818, 818, 'npc'],
    [801, 849, 'pop'], // dialogs that windows open
    [850, 858, 'special'],
    [859, 860, 'gains'],
    [861, 994, 'pop'],
    [995, 995, 'errors'],
    [1403, 1403, 'special'], // the event that has begun
    [996, 1499, 'pop'],
    [2000, 2000, 'cover'],
    [2001, 2001, 'alerts'],
];

/** Holds every view, layer by layer. */
export class MainLayer {
    private readonly layers = new Map<LayerName, Group>(LAYERS.map(name => [name, named(name)]));

    /** Below all views: the map. */
    get sceneLayer(): Group {
        return this.layer('scene');
    }

    get mainLayer(): Group {
        return this.layer('main');
    }

    get popLayer(): Group {
        return this.layer('pop');
    }

    /** Builds the layers inside `parent`. */
    initContainer(parent: Container): void {
        parent.addChild(...[...this.layers.values()].map(layer => layer.view));
    }

    getLayerByUIType(uiType: number): Group {
        return this.layer(BY_TYPE.find(([first, last]) => uiType >= first && uiType <= last)?.[2] ?? 'main');
    }

    /** Hides or shows a layer; a name without one is skipped. */
    setVisible(name: string, visible: boolean): void {
        const layer = this.layers.get(name as LayerName);
        if (layer) layer.visible = visible;
    }

    resize(width: number, height: number): void {
        for (const layer of this.layers.values()) Object.assign(layer, { width, height });
    }

    private layer(name: LayerName): Group {
        return this.layers.get(name) ?? named(name);
    }
}

function named(name: string): Group {
    const layer = new Group();
    layer.name = name;
    return layer;
}

/** The one that the stage shows. */
export const baseLayer = new MainLayer();
