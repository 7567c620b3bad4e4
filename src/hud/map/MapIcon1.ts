import { gd } from '#core/gd';
import { Image } from '#kit/Image';

const DOT = 10;

/** Another player on the large map. */
export class MapIcon1 extends Image {
    constructor() {
        super();
        Object.assign(this, { width: DOT, height: DOT, anchorX: 0.5, anchorY: 0.5 });
    }

    /** `isOurs`: of the own side. In the battle of five against five the others stay unseen. */
    showInfo(isOurs: boolean): void {
        this.source = isOurs ? 'icon_cursor_npc' : 'icon_cursor_monster';
        this.visible = isOurs || !gd.honourbattle.is5v5;
    }
}
