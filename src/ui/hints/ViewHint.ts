import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';

/** How far a marker reaches into its control from the right, and over its upper edge at most. */
const [INWARDS, ABOVE] = [16, 8];

/** The markers on the controls of a view, by the names of their pictures. */
export class ViewHint {
    private readonly markers = new Map<Control, Map<string, Image>>();

    /** Shows or hides a marker. It sits at the upper right corner; `x`, counted from the left, may move it further out. */
    updateHint(control: Control, show: boolean, x = 14, y = -6, name = 'h_hint'): void {
        const own = this.markers.get(control) ?? new Map<string, Image>();
        let marker = own.get(name);
        if (!marker) {
            if (!show) return;
            marker = this.add(control, name);
            this.markers.set(control, own.set(name, marker));
        }
        marker.visible = show;
        if (!show) return;
        const [left, top] = control instanceof Group ? [0, 0] : [control.x, control.y];
        Object.assign(marker, { x: left + Math.max(x, control.width - INWARDS), y: top + Math.max(y, -ABOVE) });
    }

    dispose(): void {
        for (const own of this.markers.values()) for (const marker of own.values()) marker.dispose();
        this.markers.clear();
    }

    /** Pictures and texts can't hold a marker: theirs lies beside them. */
    private add(control: Control, name: string): Image {
        const marker = new Image(name);
        marker.includeInLayout = false;
        if (control instanceof Group) control.addChild(marker);
        else control.parent?.addChild(marker);
        control.onDispose(() => {
            marker.dispose();
            this.markers.delete(control);
        });
        return marker;
    }
}
