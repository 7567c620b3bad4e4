import { Container } from '#platform/display';

/** A layer of the scene. It is drawn as a group of its own: scrolling and changes of other layers cost it nothing. */
export class MapLayer extends Container {
    constructor(label = 'layer') {
        super({ label, isRenderGroup: true, eventMode: 'none', interactiveChildren: false });
    }
}
