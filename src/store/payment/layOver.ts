import type { Control } from '#kit/Control';
import { stage } from '#platform/stage';
import type { WebView } from '#platform/web-view';

/** Lays a web page over the middle of a part of a window. Windows grow when they open: only where they will stand counts. */
export function layOver(page: WebView, area: Control, width = area.width, height = area.height): void {
    let [x, y] = [(area.width - width) / 2, (area.height - height) / 2];
    for (let control: Control | null = area; control; control = control.parent) [x, y] = [x + control.x, y + control.y];
    const { scale } = stage;
    Object.assign(page, stage.toPage({ x, y }), { width: width * scale, height: height * scale });
    page.show();
}
