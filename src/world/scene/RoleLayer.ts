import { MapLayer } from './MapLayer';

/** The figures: whoever stands lower on the screen covers those behind. */
export class RoleLayer extends MapLayer {
    /** For every frame, after the figures have moved. Only a changed order costs the renderer anything. */
    sort(): void {
        const { children } = this;
        let changed = false;
        for (let at = 1; at < children.length; at++) {
            const child = children[at];
            if (!child) break;
            let place = at;
            for (let before = children[place - 1]; before && before.y > child.y; before = children[place - 1]) {
                children[place--] = before;
            }
            if (place === at) continue;
            children[place] = child;
            changed = true;
        }
        if (changed && this.renderGroup) this.renderGroup.structureDidChange = true;
    }
}
